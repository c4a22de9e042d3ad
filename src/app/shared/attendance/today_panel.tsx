/*
 * Puts a title with the date above the timeline of a pupil's day, and calls it today only where
 * the date agrees with the current one.
 */
import Today from '@mui/icons-material/Today';
import { isoDay } from '../../../core/rules/days';
import type { Attendance, SchoolDay } from '../../../core/server/endpoints/attendance';
import { object, text } from '../../../core/server/readers';
import { longDay } from '../../format/dates';
import { Panel } from '../../kit/cards';
import { Section } from '../../kit/headings';
import { useNow } from '../../use_now';
import { isOn } from './timeline_rows';
import { TodayTimeline } from './today_timeline';

/** The day of a pupil, under its date. */
export function TodayPanel({ attendance }: { attendance: Attendance }) {
  const today = object<SchoolDay>(attendance.today);
  const day = longDay(text(today.day));
  const now = useNow();
  // A day without a date counts as today. A copy of yesterday keeps its bare date, so nobody takes
  // it for the current day.
  return (
    <Panel>
      <Section icon={Today} title={isOn(isoDay(now), today) ? `Aujourd’hui - ${day}` : day} />
      <TodayTimeline attendance={attendance} />
    </Panel>
  );
}
