/*
 * Frames the timeline of a day in a panel headed by its date. The heading reads only the day
 * inside attendance.today, while the timeline is handed the whole attendance object.
 */
import Today from '@mui/icons-material/Today';
import { type JsonObject, object, text } from '../../../core/server/readers';
import { longDay } from '../../format/dates';
import { Panel } from '../cards';
import { Section } from '../headings';
import { TodayTimeline } from './today_timeline';

/** The day of a pupil, under its date. */
export function TodayPanel({ attendance }: { attendance: JsonObject }) {
  return (
    <Panel>
      <Section icon={Today} title={`Aujourd’hui - ${longDay(text(object(attendance.today).day))}`} />
      <TodayTimeline attendance={attendance} />
    </Panel>
  );
}
