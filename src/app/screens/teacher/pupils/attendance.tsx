/*
 * Shows three yearly counters, for unjustified absences, justified ones and late arrivals, above a
 * list of the recent events. Both parts come from the same attendance record, whose raw values
 * pass through the readers before they are displayed. It asks for nothing itself.
 */
import { styled } from '@mui/material/styles';
import type { AttendanceEvent, AttendanceRecord } from '../../../../core/server/endpoints/taught_pupils';
import { count, objects, text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';
import { Panel } from '../../../kit/cards';
import { Pill } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { attendanceLabel } from './record_texts';

/** How often a pupil was away or late this year, and when last. */
export function Attendance({ attendance }: { attendance: AttendanceRecord }) {
  const { unjustified, justified, lates } = attendance;
  const recent = objects<AttendanceEvent>(attendance.recent);
  // Each entry holds a key, a raw value, a label and a colour, in the order shown on screen. The
  // key doubles as test id, so renaming one breaks the tests that look for it. "as const" keeps
  // the entries as tuples, which gives each destructured part its own type.
  const counters = [
    ['abs-nj', unjustified, 'absences non justifiées', StatusColors.alerteFg],
    ['abs-j', justified, 'absences justifiées', StatusColors.infoFg],
    ['retards', lates, 'retards', StatusColors.surveillerFg],
  ] as const;
  // An event is keyed by day and half day together, since a pupil can have one in the morning and
  // another in the afternoon of the same date. The counters do not depend on this list.
  return (
    <Panel>
      <Counters>
        {counters.map(([key, value, label, color]) => (
          <div key={key} data-testid={key}>
            <b style={{ color }}>{count(value)}</b>
            <span>{label}</span>
          </div>
        ))}
      </Counters>
      {recent.length === 0 && <Nothing>Aucune absence ni aucun retard enregistré depuis la rentrée.</Nothing>}
      {recent.map(({ day, halfDay, status }) => (
        <Event key={`${text(day)} ${text(halfDay)}`}>
          {`${dateFr(text(day))} ${halfDay === 'AM' ? 'matin' : 'après-midi'}`}
          <Pill label={attendanceLabel(status)} status={text(status)} />
        </Event>
      ))}
    </Panel>
  );
}

/**
 * A zero basis with equal growth gives the counters equal widths, while min-content keeps a column
 * from shrinking below its longest word. When they no longer fit, they wrap.
 */
const Counters = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  marginBottom: 10,
  '& > div': { flex: '1 1 0', minWidth: 'min-content', textAlign: 'center' },
  '& b': { display: 'block', fontSize: 22, fontWeight: 800 },
  '& span': { display: 'block', color: PK.body, fontSize: 12, lineHeight: 1.3 },
});

/**
 * The date and the status pill sit at opposite ends of the line. If the pill wraps below, the 4px
 * row gap applies instead of the 12px column gap.
 */
const Event = styled('p')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '4px 12px',
  margin: '8px 0 0',
  color: PK.body,
  fontSize: 14,
});
