import History from '@mui/icons-material/History';
import { styled } from '@mui/material/styles';
import type { Attendance } from '../../../core/server/endpoints/attendance';
import { longDay } from '../../format/dates';
import { Panel } from '../../kit/cards';
import { wholeWords } from '../../kit/cut_text';
import { Section } from '../../kit/headings';
import { Pill } from '../../kit/marks';
import { Nothing } from '../../kit/notices';
import { statusLook } from '../../kit/status_look';
import { alpha, PK, PRIMARY } from '../../theme/palette';
import { daysOfMarks } from './days_of_marks';

interface RecentDaysProps {
  /** Attendance as the server answers it for one pupil. */
  attendance: Attendance;
  title: string;
  /** Said when there is nothing to show. */
  none: string;
}

/** The last days of a pupil, with what the establishment confirmed in each of them. */
export function RecentDays({ attendance, title, none }: RecentDaysProps) {
  const days = daysOfMarks(attendance.marks);
  return (
    <Panel>
      <Section icon={History} title={title} />
      {days.length === 0 && <Nothing>{none}</Nothing>}
      {days.map(({ day, marks }) => (
        <Day key={day}>
          <h3>{longDay(day)}</h3>
          <ul>
            {marks.map(({ slot, status, label }, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a lesson may come back in the same day
              <li key={place}>
                <i style={{ backgroundColor: statusLook(status).foreground }} />
                <span>{slot}</span>
                <Pill label={label} status={status} />
              </li>
            ))}
          </ul>
        </Day>
      ))}
    </Panel>
  );
}

const Day = styled('section')({
  marginTop: 8,
  '& > h3': {
    margin: 0,
    padding: '8px 12px',
    borderRadius: 10,
    backgroundColor: alpha(PRIMARY, 0.07),
    color: PK.ink,
    fontSize: 14,
    fontWeight: 700,
  },
  '& > ul': { margin: 0, padding: '0 4px 0 12px', listStyle: 'none' },
  '& li': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: '0 12px',
    minHeight: 44,
    color: PK.ink,
    fontSize: 14,
  },
  '& i': { flex: 'none', width: 11, height: 11, borderRadius: '50%' },
  '& li > span:first-of-type': wholeWords,
});
