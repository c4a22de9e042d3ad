/*
 * Lays out a team's current question: the step reached on top, a caution if the question carries
 * one, then two columns. One column holds the question with its proposals and the members, the
 * other the student's own role and the progress. `play` goes to the proposal card alone, so that
 * card is where actions start; the rest just reads `team`.
 */
import { styled } from '@mui/material/styles';
import type { GameQuestion } from '../../../../core/server/endpoints/challenges';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { isObject, whole } from '../../../../core/server/readers';
import { IconTile } from '../../../kit/icon_tile';
import { InView } from '../../../kit/in_view';
import { gameBlue } from '../../../shared/game/game_colors';
import { GameCols } from '../../../shared/game/game_cols';
import { CautionBanner, GameCard, GameSteps } from '../../../shared/game/game_pieces';
import { linec } from '../../../theme/palette';
import { MembersCard } from './members_card';
import { ProgressCard } from './progress_card';
import { ProposalCard } from './proposal_card';
import { answersOf, ownMember } from './team';
import { roleOf, teamPink, teamPinkBg } from './team_roles';
import type { TeamPlay } from './use_team_play';

interface PlayViewProps {
  play: TeamPlay;
  team: GameTeam;
  question: GameQuestion;
}

/** A team before a question. */
export function PlayView({ play, team, question }: PlayViewProps) {
  // Null for someone who is not a member, in which case the role card is left out.
  const me = ownMember(team);
  // The key on the position mounts `InView` anew for each question; without it the same instance
  // would stay from one question to the next. The bar counts answers, not the current question: on
  // question 3 of 5 with two answered, the text says 3 and the bar gets 2.
  return (
    <>
      {/* The one before was answered further down. */}
      <InView key={whole(question.position)}>
        <Steps>
          <b data-testid="equipe-etape">{`Question ${whole(question.position)} sur ${whole(team.count)}`}</b>
          <GameSteps done={answersOf(team).length} total={whole(team.count)} />
        </Steps>
      </InView>
      {isObject(question.caution) && <CautionBanner caution={question.caution} />}
      <GameCols
        mirrored
        left={
          <>
            <ProposalCard play={play} team={team} question={question} />
            <MembersCard team={team} />
          </>
        }
        right={
          <>
            {me && <OwnRole code={me.role} />}
            <ProgressCard team={team} />
          </>
        }
      />
    </>
  );
}

/**
 * The code is of unknown type, as it arrives from the server, and `roleOf` turns it into the
 * label, skill and icon shown.
 */
function OwnRole({ code }: { code: unknown }) {
  const { label, skill, icon } = roleOf(code);
  return (
    <GameCard style={{ borderColor: linec('#FBCFE8') }} data-testid="equipe-mon-role">
      <Role>
        <IconTile icon={icon} color={teamPink} background={teamPinkBg} size={42} />
        <span>
          <b>{`Votre rôle : ${label.toLowerCase()}`}</b>
          {`${skill} : regardez la question sous cet angle avant de proposer.`}
        </span>
      </Role>
    </GameCard>
  );
}

/**
 * The bar starts from 140px and grows; where that does not fit beside the text, it wraps below.
 */
const Steps = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '6px 14px',
  color: gameBlue,
  '& > b': { fontWeight: 800 },
  '& > div': { flex: '1 1 140px' },
});

const Role = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  fontSize: 13.5,
  '& > span:last-of-type': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', fontSize: 15.5, fontWeight: 800 },
});
