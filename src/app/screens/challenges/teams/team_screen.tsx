/*
 * Shows one team through its whole life and picks the view that fits its current state.
 * useTeamPlay supplies the team, the question and the two kinds of message, and the same object
 * goes down to the views so that they can act on the team. Until a first state is there, the page
 * shows a wait or a retry instead.
 */
import WifiOff from '@mui/icons-material/WifiOff';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { RetryButton } from '../../../kit/buttons';
import { InView } from '../../../kit/in_view';
import { EmptyState, Waiting } from '../../../kit/notices';
import { useBackGuard } from '../../../navigation/navigator';
import { GameStack } from '../../../shared/game/game_cols';
import { GamePage } from '../../../shared/game/game_page';
import { levelName } from '../../../shared/game/game_words';
import type { AppState } from '../../../state/app_state';
import { useConfirmLeave } from '../solo/confirm_leave';
import { EndView } from './end_view';
import { FormationView } from './formation_view';
import { PlayView } from './play_view';
import { isForming } from './team';
import { TeamProblem } from './team_problem';
import { useTeamPlay } from './use_team_play';

interface TeamScreenProps {
  app: AppState;
  id: string;
  /** How it stands, where that is known already. */
  team?: GameTeam;
}

/** A team, from its first member to its result. */
export function TeamScreen({ app, id, team: first }: TeamScreenProps) {
  const confirmLeave = useConfirmLeave();
  // With a team passed in, the first render already has content; with null it starts from the
  // waiting page.
  const play = useTeamPlay(app, id, first ?? null);
  const { team, question, refusal, problem } = play;
  const playing = team?.status === 'EN_COURS';
  // Asks before the student leaves a game under way; the confirmation says that the team goes on
  // and can be returned to.
  const leaves = () =>
    confirmLeave({
      title: 'Quitter la partie ?',
      message: 'L’équipe continue sans vous : vous pourrez revenir depuis « En équipe ».',
      stay: 'Rester',
    });
  // Called on each render, before the early return below, because hooks must run in the same
  // order. Null turns the guard off while the team forms and once it is over.
  useBackGuard(playing ? leaves : null);
  // Without a team a problem takes up the page and offers a retry. Once there is a team, the same
  // problem is just a notice above the content that stays.
  if (!team) {
    return (
      <GamePage title="Équipe">
        {problem === null ? (
          <Waiting />
        ) : (
          <EmptyState
            icon={WifiOff}
            title="Équipe indisponible"
            text={problem}
            action={<RetryButton onTap={play.ask} />}
          />
        )}
      </GamePage>
    );
  }
  const theme = ds(team.themeTitle);
  // Used only when there is no question, since a question brings up PlayView. EndView therefore
  // also receives a playing team that has no question at the moment.
  const View = isForming(team) ? FormationView : EndView;
  return (
    <GamePage
      title={ds(team.name)}
      subtitle={
        question
          ? `Question ${whole(question.position)} sur ${whole(team.count)} · ${theme}`
          : `${theme} · ${levelName(team.level).toLowerCase()}`
      }
      quitting={playing}
      maxWidth={1200}
    >
      <GameStack>
        {refusal !== null && (
          // Also above the next question.
          <InView key={question && whole(question.position)}>
            <TeamProblem>{refusal}</TeamProblem>
          </InView>
        )}
        {problem !== null && <TeamProblem>{problem}</TeamProblem>}
        {question ? (
          <PlayView play={play} team={team} question={question} />
        ) : (
          <View play={play} team={team} />
        )}
      </GameStack>
    </GamePage>
  );
}
