import Today from '@mui/icons-material/Today';
import type { Attendance, SchoolDay } from '../../../core/server/endpoints/attendance';
import { object, text } from '../../../core/server/readers';
import { longDay } from '../../format/dates';
import { Panel } from '../../kit/cards';
import { Section } from '../../kit/headings';
import { TodayTimeline } from './today_timeline';

/** The day of a pupil, under its date. */
export function TodayPanel({ attendance }: { attendance: Attendance }) {
  return (
    <Panel>
      <Section
        icon={Today}
        title={`Aujourd’hui - ${longDay(text(object<SchoolDay>(attendance.today).day))}`}
      />
      <TodayTimeline attendance={attendance} />
    </Panel>
  );
}
