/*
 * Offers the play that was left and leads back into it. A tap first fetches the play from the
 * school, then opens it, and on the way back tells the parent whether anything is left to play.
 * The card keeps showing the `resume` it was given until the parent changes it.
 */
import PlayCircle from '@mui/icons-material/PlayCircleOutlined';
import { styled } from '@mui/material/styles';
import type { GamePlay, GameResume } from '../../../../core/server/endpoints/challenges';
import { whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { PartBar } from '../../../kit/figures/part_bar';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { gameBlue, gameInk } from '../../../shared/game/game_colors';
import { gameFailure } from '../../../shared/game/game_failure';
import { GameCard, GameTitle } from '../../../shared/game/game_pieces';
import { levelName } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { isOver } from '../solo/play';
import { resumedPlay } from '../solo/resumed_play';
import { SoloPlay } from '../solo/solo_play';

interface ResumeCardProps {
  app: AppState;
  resume: GameResume;
  /** Back from it; `over` when nothing of it is left to play. */
  onPlayed: (over: boolean) => void;
}

/** The play that was left, and the way back into it. */
export function ResumeCard({ app, resume, onPlayed }: ResumeCardProps) {
  const navigator = useNavigator();
  // Asked after the fetch, to know whether this page is still the one in front.
  const page = usePage();
  const snack = useSnack();
  const opening = useAction((failure) => snack.show(gameFailure(failure)));
  const { themeTitle, level, position, count, percent } = resume;
  // `position` counts from 0 and the label from 1: position 2 of 5 reads question 3. Position 5 of
  // 5 stays at 5, and a count of 0 still gives 1.
  const question = Math.max(1, Math.min(whole(position) + 1, whole(count)));
  const goOn = () =>
    opening.run(
      async () => app.api && (await resumedPlay(app.api, resume)),
      async (play) => {
        // Without a server there is no play to open. If the student has moved on during the fetch,
        // the play must not cover the page they went to.
        if (!play || !page.inFront) return;
        // The last play in the list tells how things ended. Left without any, it isn't over, yet
        // the parent is still told, so that it can read the home again.
        const last = (await navigator.push<GamePlay[]>(<SoloPlay app={app} play={play} />))?.at(-1);
        onPlayed(last !== undefined && isOver(last));
      },
    );
  return (
    <>
      <GameTitle>Reprendre ma partie</GameTitle>
      <GameCard data-testid="defis-reprise" onTap={() => void goOn()}>
        <Line>
          <PlayCircle sx={{ color: gameBlue, fontSize: 36 }} />
          <span>
            <b>{ds(themeTitle)}</b>
            <small>{`${levelName(level)} · question ${question} sur ${whole(count)}`}</small>
            <PartBar part={whole(percent) / 100} />
          </span>
        </Line>
      </GameCard>
    </>
  );
}

/**
 * The text column may shrink and break long titles anywhere, so a theme's name can't push the bar
 * out of the card.
 */
const Line = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  color: gameInk,
  '& > span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', fontSize: 15.5 },
  '& small': { display: 'block', margin: '2px 0 8px', color: PK.sub, fontSize: 13 },
});
