/*
 * Sums up one tournament in a card: its status, three steps of its course, the places taken, and
 * the buttons to open it or to change the student's registration. It keeps no state of its own,
 * and passes taps on to `onOpen` and `onToggle`. Registration can be held back from two sides: by
 * the caller, with a null `onToggle`, and by the card itself, from the places and the pause.
 */
import MilitaryTech from '@mui/icons-material/MilitaryTechOutlined';
import { styled } from '@mui/material/styles';
import type { Tournament } from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { shortDateTimeFr } from '../../../format/dates';
import { ds, plural } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { gameBlue, gameMuted } from '../../../shared/game/game_colors';
import { GameBox } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import { tonec } from '../../../theme/palette';
import { Timeline } from './timeline';
import { TournamentChip } from './tournament_chip';

interface TournamentCardProps {
  tournament: Tournament;
  onOpen: () => void;
  /** Null while nobody can register, or withdraw. */
  onToggle: (() => void) | null;
  /** No duels for now: nobody can register, but whoever has can withdraw. */
  paused: boolean;
}

export function TournamentCard({ tournament, onOpen, onToggle, paused }: TournamentCardProps) {
  const { status, themeTitle, level } = tournament;
  const id = ds(tournament.id);
  const name = ds(tournament.name);
  const registered = whole(tournament.registered);
  const most = whole(tournament.maxPlayers);
  const mine = tournament.me === true;
  const open = status === 'INSCRIPTIONS';
  // The steps go by the status, not by the clock: EN_COURS fills « Début », TERMINE fills « Défi »
  // as well, and a cancelled tournament keeps only the first one filled.
  const over = status === 'TERMINE';
  // In the `onTap` of the second button `mine` comes first, as withdrawing needs neither a free
  // place nor running duels. At 16 of 16 places a registered student can still withdraw while the
  // others get null; at 15 of 16 the others get `onToggle` too, unless there is a pause. Outside
  // INSCRIPTIONS the button isn't disabled but absent.
  return (
    <GameBox
      icon={MilitaryTech}
      title={name}
      tone={tonec('#D97706')}
      trailing={<TournamentChip status={status} />}
      data-testid={`tournoi-${id}`}
    >
      <Timeline
        steps={[
          {
            title: 'Inscriptions',
            text: `jusqu’au ${shortDateTimeFr(tournament.registrationClosesAt)}`,
            done: true,
          },
          {
            title: 'Début',
            text: shortDateTimeFr(tournament.startsAt),
            done: over || status === 'EN_COURS',
          },
          { title: 'Défi', text: `${ds(themeTitle)} · ${levelName(level).toLowerCase()}`, done: over },
        ]}
      />
      <Places>
        {`${registered} inscrit${plural(registered)} sur ${most} places${mine ? ' · vous êtes inscrit' : ''}`}
      </Places>
      <Buttons>
        <MBtn
          secondary
          color={gameBlue}
          label={open ? 'Voir le tournoi' : 'Voir le tableau'}
          about={name}
          onTap={onOpen}
          data-testid={`tournoi-voir-${id}`}
        />
        {open && (
          <MBtn
            secondary={mine}
            color={gameBlue}
            label={mine ? 'Me désinscrire' : 'M’inscrire'}
            about={name}
            onTap={mine || (!paused && registered < most) ? onToggle : null}
            data-testid={`tournoi-inscrire-${id}`}
          />
        )}
      </Buttons>
    </GameBox>
  );
}

const Places = styled('p')({ margin: '12px 0', color: gameMuted, fontSize: 14 });

/**
 * Two buttons share a row from 270px on, 130 + 10 + 130, and stack below that; one alone fills the
 * row.
 */
const Buttons = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 10,
  '& > button': { flex: '1 1 130px' },
});
