/*
 * Presents one theme at one level and starts a play of it. `Online` loads the details and hands
 * them to the render function, where `Presentation` lays out the texts and the button below starts
 * the play with the theme's title taken from the same answer. The page stays mounted under the
 * play, so it keeps the loader's reload function in a ref and calls it when it is uncovered again.
 */
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
import Info from '@mui/icons-material/InfoOutlined';
import PlayArrow from '@mui/icons-material/PlayArrow';
import { styled } from '@mui/material/styles';
import { useEffect, useRef } from 'react';
import { type ChallengeDetails, challengeDetails } from '../../../../core/server/endpoints/challenges';
import { isObject, list, objects, whole } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { AcadInfo } from '../../../kit/notices';
import { useAction } from '../../../kit/use_action';
import { useCovered } from '../../../navigation/navigator';
import { gameBlue, gameInk } from '../../../shared/game/game_colors';
import { GamePage } from '../../../shared/game/game_page';
import { BigButton, CautionBanner, GameChip, GameTitle } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { useStartSolo } from './use_start_solo';

interface ChallengeScreenProps {
  app: AppState;
  /** Its code. */
  theme: string;
  /**
   * Sent as it is to load the details and to start the play; the chip shows the level that the
   * loaded challenge carries.
   */
  level: string;
}

/** One theme at one level, before it is played. */
export function ChallengeScreen({ app, theme, level }: ChallengeScreenProps) {
  const startSolo = useStartSolo(app);
  // While a start is pending `busy` turns the button's `onTap` into false, so a second tap cannot
  // ask for another play.
  const starting = useAction();
  // Filled by `Online` with its reload function. It is null until then, which is why the call
  // below uses `?.`.
  const details = useRef<Reload<ChallengeDetails>>(null);
  // The effect does nothing when the page gets covered; it merely returns a cleanup. React runs
  // that cleanup when `covered` changes back to false, which is the moment of return. On first
  // display `covered` is false and no cleanup is registered, so the first load is not doubled.
  const covered = useCovered();
  // Back from a play: it may have left too few questions for another one.
  useEffect(() => (covered ? () => void details.current?.() : undefined), [covered]);
  return (
    <GamePage title="Défi">
      <Online ref={details} app={app} title="Ce défi" load={(api) => challengeDetails(api, theme, level)}>
        {(challenge) => (
          <Column>
            <Presentation challenge={challenge} />
            <BigButton
              icon={PlayArrow}
              label="Commencer"
              data-testid="defi-commencer"
              onTap={
                !starting.busy &&
                (() => void starting.run(() => startSolo({ theme, level, title: ds(challenge.themeTitle) })))
              }
            />
            {whole(challenge.seenRecently) > 0 && (
              <small>
                {`Questions déjà vues récemment : ${whole(challenge.seenRecently)}. Elles ne sont jamais reproposées pour des points.`}
              </small>
            )}
          </Column>
        )}
      </Online>
    </GamePage>
  );
}

const grey = { background: fillc('#E9EEF6'), foreground: fgc('#475569') };

/**
 * Returns a fragment and not a wrapper, because the spacing and the `>` selectors of `Column`
 * count on these elements being its direct children.
 */
function Presentation({ challenge }: { challenge: ChallengeDetails }) {
  // These come from the server without a guaranteed type. The flags are compared with `=== true`,
  // so a missing value or a text such as 'true' leaves its block out, and `caution` has to be an
  // object to be drawn.
  const { caution, outsideProgram, bankShort, status } = challenge;
  // Turned into text once, since the same string is both what is shown and the React key; two
  // equal rules in one challenge would share a key.
  const rules = list(challenge.rules).map((rule) => ds(rule));
  // Shown under two conditions: the challenge is outside the program and the list is not empty.
  // Prerequisites of a challenge inside the program are therefore left out, and the heading never
  // stands without lines below it. A level whose `done` is anything but true reads as still to do.
  const easier = objects<{ level?: unknown; done?: unknown }>(challenge.prerequisites);
  return (
    <>
      <h2>{ds(challenge.themeTitle)}</h2>
      <Chips>
        <GameChip label={levelName(challenge.level)} />
        <Tag
          label={`${whole(challenge.questions)} questions · ${whole(challenge.minutes)} min`}
          tone={grey}
        />
      </Chips>
      {isObject(caution) && <CautionBanner caution={caution} />}
      {ds(challenge.description) !== '' && <p>{ds(challenge.description)}</p>}
      {rules.length > 0 && <GameTitle>Comment ça marche</GameTitle>}
      {rules.map((rule) => (
        <Rule key={rule}>
          <CheckCircle sx={{ color: gameBlue }} />
          <span>{rule}</span>
        </Rule>
      ))}
      {outsideProgram === true && easier.length > 0 && (
        <>
          <GameTitle>Conseillé avant</GameTitle>
          {easier.map(({ level, done }) => (
            <p key={ds(level)}>{`${levelName(level)} : ${done === true ? 'déjà fait' : 'à faire'}`}</p>
          ))}
        </>
      )}
      {(bankShort === true || status === 'INSUFFISANT') && (
        <AcadInfo icon={Info} data-testid="defi-banque-courte">
          Vous avez vu récemment presque toutes les questions de ce niveau. Un essai vous proposera des
          alternatives.
        </AcadInfo>
      )}
    </>
  );
}

/**
 * `h2:first-of-type` is meant for the theme's title, the first heading that `Presentation` puts
 * out. The `>` before `small` limits that rule to the line about questions already seen, below the
 * button.
 */
const Column = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 10,
  color: gameInk,
  '& > h2:first-of-type': { margin: 0, fontSize: 22, fontWeight: 800, lineHeight: 1.25 },
  '& p': { margin: 0, lineHeight: 1.45 },
  '& > button': { marginTop: 10 },
  '& > small': { color: PK.sub, fontSize: 13, textAlign: 'center' },
});

/**
 * Wraps, so that a long level name pushes the tag to a second row instead of widening the page.
 */
const Chips = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 8 });

/**
 * The icon keeps its size through `flex: 'none'`, and `minWidth: 0` lets a long rule break inside
 * its own column.
 */
const Rule = styled('div')({
  display: 'flex',
  gap: 10,
  '& svg': { flex: 'none', fontSize: 20 },
  '& span': { flex: 1, minWidth: 0 },
});
