/*
 * Shows the current period by name and dates, with a countdown and a bar that both come from
 * progressOf. A board without a period draws nothing, and a period without an end shows just its
 * start.
 */
import LinearProgress from '@mui/material/LinearProgress';
import { styled } from '@mui/material/styles';
import { daysBetween } from '../../../../../core/rules/days';
import { hdm } from '../../../../format/dates';
import { plural } from '../../../../format/texts';
import { Panel } from '../../../../kit/cards';
import { PK } from '../../../../theme/palette';
import type { BoardPeriod, TeacherBoard } from '../board/teacher_board';

/** The period of the school year, and what is left of it where it has an end. */
export function PeriodLine({ board }: { board: TeacherBoard | null }) {
  if (!board?.period) return null;
  const { name, startsOn, endsOn } = board.period;
  // Both results are used only behind `endsOn`; an open period ignores them.
  const { left, share } = progressOf(board.period, board.today);
  return (
    <Panel data-testid="bloc-periode">
      <Line>
        <b>{name}</b>
        <span>{endsOn ? `${hdm(startsOn)} → ${hdm(endsOn)}` : `depuis le ${hdm(startsOn)}`}</span>
        {endsOn && <strong>{left < 1 ? 'dernier jour' : `encore ${left} jour${plural(left)}`}</strong>}
      </Line>
      {endsOn && (
        <LinearProgress
          variant="determinate"
          value={share * 100}
          aria-label={name}
          sx={{ height: 8, borderRadius: 4 }}
        />
      )}
    </Panel>
  );
}

/** The days left, and the share of the period that has gone by. */
export function progressOf({ startsOn, endsOn }: Omit<BoardPeriod, 'name'>, today: string) {
  // From 1 to 31 March, on the 11th: total is 30, share is 10 / 30 and left is 20. The share is
  // held between 0 and 1 for a day outside the period, and a period that starts and ends on one
  // day counts as full, which avoids a division by zero. On the last day left is 0, hence the test
  // for less than 1 in the label.
  const total = daysBetween(startsOn, endsOn);
  const share = total > 0 ? Math.min(1, Math.max(0, daysBetween(startsOn, today) / total)) : 1;
  return { left: daysBetween(today, endsOn), share };
}

const Line = styled('p')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '2px 12px',
  margin: '0 0 10px',
  color: PK.body,
  '& > b': { color: PK.ink },
  '& > strong': { marginLeft: 'auto', fontWeight: 600 },
});
