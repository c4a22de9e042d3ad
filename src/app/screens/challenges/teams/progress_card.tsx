/*
 * Sums up how far a team has come: answers out of the total, a bar, the score, and a line for each
 * answer. All of it is derived from `team` at each render, so the count, the bar and the lines
 * agree with one another.
 */
import CheckCircle from '@mui/icons-material/CheckCircle';
import Flag from '@mui/icons-material/FlagOutlined';
import RadioButtonUnchecked from '@mui/icons-material/RadioButtonUnchecked';
import { styled } from '@mui/material/styles';
import type { GameTeam } from '../../../../core/server/endpoints/game_teams';
import { whole } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';
import { PartBar } from '../../../kit/figures/part_bar';
import { gameBlue } from '../../../shared/game/game_colors';
import { GameBox } from '../../../shared/game/game_pieces';
import { fgc, tonec } from '../../../theme/palette';
import { answersOf } from './team';

const green = tonec('#15803D');

/** What the team has answered, and won. */
export function ProgressCard({ team }: { team: GameTeam }) {
  const answers = answersOf(team);
  // May be 0, which the bar has to guard against, as 0 / 0 would give it NaN. With 2 answers out
  // of 5 it gets 0.4.
  const count = whole(team.count);
  // An answer counts as right only if `correct` is exactly true; a missing value reads "à revoir"
  // like a wrong one. Points show only above 0.
  return (
    <GameBox icon={Flag} title="Progression de l’équipe" tone={green} data-testid="equipe-progression">
      <Line>
        <span>Questions</span>
        <b>{`${answers.length} / ${count}`}</b>
      </Line>
      <PartBar part={count > 0 ? answers.length / count : 0} />
      <Line>
        <span>Score de l’équipe</span>
        <b data-testid="equipe-score">{`${groupInt(whole(team.score))} XP`}</b>
      </Line>
      {answers.map(({ position, correct, points }) => (
        <Line key={whole(position)}>
          {correct === true ? (
            <CheckCircle style={{ color: green }} />
          ) : (
            <RadioButtonUnchecked style={{ color: gameBlue }} />
          )}
          <span style={correct === true ? { color: green } : undefined}>
            {`Question ${whole(position)} : ${correct === true ? 'juste' : 'à revoir'}`}
          </span>
          {whole(points) > 0 && <Won>{`+${whole(points)} XP`}</Won>}
        </Line>
      ))}
    </GameBox>
  );
}

/**
 * The middle text takes the free width, which pushes figures and points to the right edge.
 */
const Line = styled('p')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '8px 0',
  fontSize: 14.5,
  '& > span': { flex: 1, minWidth: 0 },
  '& svg': { fontSize: 20 },
});

const Won = styled('b')({ color: fgc('#9A5B00') });
