/*
 * Shows the lessons of one chosen day, with a row of chips to move between the school days of the
 * week. The choice lives with the caller: a chip only reports its date, and the new `day` must
 * come back as a prop before the list changes. Chips and lessons are matched by the same date
 * string, whose last two characters give the number shown, so "04" reads as 4.
 */
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { hhmm, isoDay, weekdayOf } from '../../../core/rules/days';
import { weekdays } from '../../format/dates';
import { PK, PRIMARY, pfill } from '../../theme/palette';
import { Panel } from '../cards';
import { Nothing } from '../notices';
import { type Lesson, progressAt, schoolDays } from './lessons';
import { SessionRow } from './session_row';

interface DayLessonsProps {
  monday: string;
  lessons: readonly Lesson[];
  /** The chosen day. */
  day: string;
  onDay: (day: string) => void;
  /**
   * Gives both the date and the time, so the two can't disagree around midnight.
   */
  now: Date;
}

/** A week on a phone: one day at a time. */
export function DayLessons({ monday, lessons, day, onDay, now }: DayLessonsProps) {
  // Keeps the order of `lessons`; nothing is sorted here.
  const ofDay = lessons.filter(({ date }) => date === day);
  // On another day rows get null as progress, since the present time says nothing about them.
  const today = day === isoDay(now);
  return (
    <>
      <Chips>
        {schoolDays(monday, lessons).map((one) => (
          <Chip
            key={one}
            data-testid={`edt-day-${one}`}
            aria-pressed={one === day}
            onClick={() => onDay(one)}
          >
            <small>{`${weekdays[weekdayOf(one)]!.slice(0, 3)} `}</small>
            <b>{Number(one.slice(8, 10))}</b>
          </Chip>
        ))}
      </Chips>
      <Panel>
        {ofDay.length === 0 && <Nothing>Pas de cours ce jour-là.</Nothing>}
        <List>
          {ofDay.map((lesson) => (
            <SessionRow
              key={`${lesson.start} ${lesson.subject}`}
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
 * The zero minimum lets equal columns shrink below their content, however many days there are.
 */
const Chips = styled('div')({
  display: 'grid',
  gridAutoFlow: 'column',
  gridAutoColumns: 'minmax(0, 1fr)',
  gap: 6,
  marginBottom: 12,
});

const Chip = styled(ButtonBase)({
  flexDirection: 'column',
  minHeight: 52,
  border: `1px solid ${PK.border}`,
  borderRadius: 12,
  backgroundColor: PK.surface,
  color: PK.ink,
  '& > small': { fontSize: 12 },
  '& > b': { fontSize: 16 },
  '&[aria-pressed=true]': { borderColor: PRIMARY, backgroundColor: pfill(PRIMARY), color: '#FFFFFF' },
});

const List = styled('ul')({
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > :first-of-type': { borderTop: 'none' },
});
