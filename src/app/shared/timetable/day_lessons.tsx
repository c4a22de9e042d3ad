/*
 * Shows the lessons of one chosen day below the chips of its week. The whole week comes in and is
 * filtered here, while the chosen day belongs to the caller, who gets a new one through `onDay`.
 * Filtering keeps the order given, so the lessons must arrive sorted by hour.
 */
import { styled } from '@mui/material/styles';
import { hhmm, isoDay } from '../../../core/rules/days';
import { Panel } from '../../kit/cards';
import { Nothing } from '../../kit/notices';
import { DayChips } from './day_chips';
import { type Lesson, progressAt, schoolDays } from './lessons';
import { SessionRow } from './session_row';

interface DayLessonsProps {
  monday: string;
  lessons: readonly Lesson[];
  /** The chosen day. */
  day: string;
  onDay: (day: string) => void;
  now: Date;
}

/** A week on a phone: one day at a time. */
export function DayLessons({ monday, lessons, day, onDay, now }: DayLessonsProps) {
  // Days are compared as text, so `day` must be written just as the lessons' dates are.
  const ofDay = lessons.filter(({ date }) => date === day);
  // `progressAt` looks at hours alone. Asked at 15:00 about a lesson of tomorrow from 08:00 to
  // 09:00, it would say 'finished', hence null for other days.
  const today = day === isoDay(now);
  return (
    <>
      <DayChips days={schoolDays(monday, lessons)} day={day} onDay={onDay} />
      <Panel>
        {ofDay.length === 0 && <Nothing>Pas de cours ce jour-là.</Nothing>}
        <List>
          {ofDay.map((lesson, place) => (
            <SessionRow
              // biome-ignore lint/suspicious/noArrayIndexKey: two half-groups may have the same lesson.
              key={place}
              lesson={lesson}
              progress={today ? progressAt(hhmm(now), lesson) : null}
            />
          ))}
        </List>
      </Panel>
    </>
  );
}

/**
 * `data-progress` is set by `SessionRow`; finished lessons are dimmed through it.
 */
const List = styled('ul')({
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > :first-of-type': { borderTop: 'none' },
  '& > [data-progress=finished]': { opacity: 0.5 },
});
