/*
 * Offers ways on when a level has too few fresh questions left for a play. The bank's loosely
 * typed values go through `whole` and `objects`, `playable` keeps the levels that can still fill a
 * play, and each of those becomes a button. These buttons and the revision one share a single
 * `useAction` runner, so a start that is pending disables them all, while choosing another
 * challenge just closes the page and stays possible.
 */
import LibraryBooks from '@mui/icons-material/LibraryBooksOutlined';
import Repeat from '@mui/icons-material/Repeat';
import SignalCellularAlt from '@mui/icons-material/SignalCellularAlt';
import TrackChanges from '@mui/icons-material/TrackChangesOutlined';
import { styled } from '@mui/material/styles';
import { objects, whole } from '../../../../core/server/readers';
import { MBtn } from '../../../kit/buttons';
import { IconTile } from '../../../kit/icon_tile';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import { gameBlue, gameInk } from '../../../shared/game/game_colors';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import { PK } from '../../../theme/palette';
import type { SoloChoice, StartSolo } from './use_start_solo';

interface Bank {
  message: string;
  /** How many questions a play needs, and how many are left. */
  needed?: unknown;
  /**
   * Left undefined, it hides the line of counts; a 0 is still shown, since the screen tests for
   * undefined and not for a falsy value.
   */
  available?: unknown;
  /** Other levels: `level` and `available`. */
  alternatives?: unknown;
}

interface BankShortScreenProps extends SoloChoice {
  bank: Bank;
  /**
   * Called with the choice and with this page, so that the starter knows which page the start came
   * from.
   */
  onStart: StartSolo;
}

/** The levels that have questions enough for a play. */
export function playable({ needed, alternatives }: Omit<Bank, 'message'>): string[] {
  // A need that reads as 0 counts as 1, otherwise a level with nothing left would pass the filter.
  // With `needed` at 5, levels having 8 and 3 questions leave the first one alone; with no need
  // told, both stay.
  const least = whole(needed) || 1;
  // The order of the bank is kept, and it is the order of the buttons. The level's text later
  // serves as React key and in the test id, so a level should come once.
  return objects<{ level?: unknown; available?: unknown }>(alternatives)
    .filter(({ available }) => whole(available) >= least)
    .map(({ level }) => String(level));
}

/** Nearly all questions of a level were seen lately: what can be played instead. */
export function BankShortScreen({ theme, level, title, bank, onStart }: BankShortScreenProps) {
  const page = usePage();
  const starting = useAction();
  // Builds a tap handler instead of starting at once: `start({ level })` is evaluated during
  // render, and the inner function runs on the tap. The choice is spread last and brings the
  // level, either another one or the present one with `revision`. Without `revision` the key is
  // absent altogether, not false.
  const start = (choice: { level: string; revision?: true }) => () =>
    void starting.run(() => onStart({ theme, title, ...choice }, page));
  return (
    <GamePage title={title ?? 'Défi'} subtitle={`Niveau ${levelName(level).toLowerCase()}`} quitting>
      <Middle>
        <IconTile icon={LibraryBooks} color={gameBlue} size={72} />
        <h2 data-testid="defis-banque-titre">Vous avez vu toutes les questions de ce niveau récemment</h2>
        <p>{bank.message}</p>
        {bank.available !== undefined && (
          <small>
            {`Questions disponibles : ${whole(bank.available)} sur ${whole(bank.needed)} nécessaires.`}
          </small>
        )}
        {playable(bank).map((other) => (
          <BigButton
            key={other}
            icon={SignalCellularAlt}
            label={`Essayer le niveau ${levelName(other).toLowerCase()}`}
            data-testid={`banque-alt-${other}`}
            onTap={!starting.busy && start({ level: other })}
          />
        ))}
        <BigButton
          outlined
          icon={TrackChanges}
          label="Choisir un autre défi"
          data-testid="banque-autre"
          onTap={() => page.close()}
        />
        <MBtn
          ghost
          icon={Repeat}
          label="Réviser ces questions, sans points"
          data-testid="banque-reviser"
          onTap={!starting.busy && start({ level, revision: true })}
        />
        <small>De nouvelles questions sont en préparation.</small>
      </Middle>
    </GamePage>
  );
}

/**
 * The margins of headings and paragraphs are zeroed so that `gap` alone sets the distance between
 * the children.
 */
const Middle = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: 14,
  paddingTop: 16,
  color: gameInk,
  textAlign: 'center',
  '& h2': { margin: 0, fontSize: 20, fontWeight: 800, lineHeight: 1.3 },
  '& p': { margin: 0 },
  '& small': { color: PK.sub, fontSize: 13 },
});
