/*
 * Shows a month grid with coloured markers, and under it a short list of that month's entries. The
 * month is owned by the caller: the arrows only pass the neighbouring month to onMonth. A problem
 * in reading is shown beside the entries that did arrive, not in their place.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Divider from '@mui/material/Divider';
import { styled } from '@mui/material/styles';
import { isoDay } from '../../../core/rules/days';
import { schoolClock } from '../../../core/server/school_clock';
import type { Problem } from '../../exchange/optional_read';
import { Unavailable } from '../../exchange/unavailable';
import { shortDateFr } from '../../format/dates';
import { shiftMonth } from '../../kit/calendar/month';
import { MonthGrid } from '../../kit/calendar/month_grid';
import { Card2 } from '../../kit/cards';
import { oneLine } from '../../kit/cut_text';
import { Nothing } from '../../kit/notices';
import { PK } from '../../theme/palette';
import type { CalendarEntry } from './announcements';

interface EventsCalendarProps {
  entries: readonly CalendarEntry[];
  /** Why some may be missing. */
  problem: Problem | null;
  /**
   * As year and month, such as 2025-03; it must be the beginning of the ISO days in entries.
   */
  month: string;
  onMonth: (month: string) => void;
}

/** A month of appointments and announced events. */
export function EventsCalendar({ entries, problem, month, onMonth }: EventsCalendarProps) {
  // One colour per entry, so a day with two events gets two markers. All entries are gathered,
  // whatever their month.
  const markers = new Map<string, string[]>();
  for (const { day, color } of entries) markers.set(day, [...(markers.get(day) ?? []), color]);
  // Comparing texts is enough: 2025-03-20 starts with 2025-03, and no date is parsed.
  const ofMonth = entries.filter(({ day }) => day.startsWith(month));
  // An empty month is announced only without a problem, since missing entries prove nothing after
  // a failed reading. The grid marks everything, but at most six entries are listed, their year
  // cut off because the month above already gives it.
  return (
    <Card2 icon={CalendarMonth} title="Calendrier des événements">
      <MonthGrid
        month={month}
        today={isoDay(schoolClock.now())}
        markers={markers}
        onPrevious={() => onMonth(shiftMonth(month, -1))}
        onNext={() => onMonth(shiftMonth(month, 1))}
      />
      <Divider sx={{ margin: '10px 0' }} />
      {problem && <Unavailable problem={problem} />}
      {!problem && ofMonth.length === 0 && <Nothing>Aucun événement ce mois-ci.</Nothing>}
      {ofMonth.slice(0, 6).map(({ day, title, color }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two events may have the same day and title.
        <Entry key={`${day} ${title} ${place}`}>
          <i style={{ backgroundColor: color }} />
          <span>{title}</span>
          <time dateTime={day}>{shortDateFr(day).replace(/ \d{4}$/, '')}</time>
        </Entry>
      ))}
    </Card2>
  );
}

/**
 * The dot must not shrink, or it would lose its round shape beside a long title; the title takes
 * the remaining width and is held to one line.
 */
const Entry = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  padding: '4px 0',
  color: PK.ink,
  fontSize: 13.5,
  '& > i': { flex: 'none', width: 8, height: 8, borderRadius: '50%' },
  '& > span': { flex: 1, ...oneLine },
  '& > time': { color: PK.muted, fontSize: 12.5 },
});
