/*
 * Lays a whole week side by side, with a column for each school day and a cell for each lesson.
 * The days come from `schoolDays`, so a Saturday column appears only with a lesson on it. Lessons
 * are shared out by date and keep the order given, so they must arrive sorted by hour. `now`
 * serves only to mark today's column.
 */
import { styled } from '@mui/material/styles';
import { isoDay, weekdayOf } from '../../../core/rules/days';
import { weekdays } from '../../format/dates';
import { Panel } from '../../kit/cards';
import { oneLine } from '../../kit/cut_text';
import { Tag } from '../../kit/marks';
import { alpha, PK, PRIMARY, pfill } from '../../theme/palette';
import { subjectLook } from '../subject_look';
import { type Lesson, remark, schoolDays, shortSubject } from './lessons';

interface WeekGridProps {
  monday: string;
  lessons: readonly Lesson[];
  now: Date;
}

/** A week on a tablet: a column a day. */
export function WeekGrid({ monday, lessons, now }: WeekGridProps) {
  return (
    <Panel>
      <Columns>
        {schoolDays(monday, lessons).map((day) => {
          // A lesson whose date is not among the columns, such as a Sunday, is not shown.
          const ofDay = lessons.filter(({ date }) => date === day);
          // `aria-current` is set on one heading at most, and on none when another week is shown.
          // '2026-03-02' gives the day number 2, without its zero.
          return (
            <section key={day}>
              <Head aria-current={day === isoDay(now) ? 'date' : undefined}>
                {`${weekdays[weekdayOf(day)]!.slice(0, 3)} ${Number(day.slice(8, 10))}`}
              </Head>
              {ofDay.length === 0 && <None>Pas cours</None>}
              {ofDay.map((lesson, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two half-groups may have the same lesson.
                <Cell key={place} lesson={lesson} />
              ))}
            </section>
          );
        })}
      </Columns>
    </Panel>
  );
}

function Cell({ lesson }: { lesson: Lesson }) {
  const { start, end, subject, room, cancelled } = lesson;
  const { icon: SubjectIcon, color } = subjectLook(subject);
  // No progress is passed, so a cell can say "Annulé" or "Modifié" but not "Maintenant" or "Fini".
  const told = remark(lesson);
  // The column shows the short name and the tooltip keeps the full one: "Mathématiques" reads
  // "Maths".
  const name = shortSubject(subject);
  return (
    <Box sx={{ backgroundColor: alpha(color, 0.1) }}>
      <b>{`${start} – ${end}`}</b>
      <div title={subject}>
        <SubjectIcon sx={{ color, fontSize: 17 }} />
        {cancelled ? <s>{name}</s> : <span>{name}</span>}
      </div>
      {room && <small>{room}</small>}
      {told && <Tag {...told} />}
    </Box>
  );
}

/**
 * The zero minimum keeps the columns equal: a long subject is cut inside its own rather than
 * widening it.
 */
const Columns = styled('div')({
  display: 'grid',
  gridAutoFlow: 'column',
  gridAutoColumns: 'minmax(0, 1fr)',
  gap: 8,
  '& > section': { display: 'flex', flexDirection: 'column', gap: 8 },
});

/**
 * Today's heading is filled through `aria-current`, which the grid sets.
 */
const Head = styled('h3')({
  margin: 0,
  padding: '8px 4px',
  borderRadius: 10,
  backgroundColor: alpha(PRIMARY, 0.08),
  color: PK.ink,
  fontSize: 14,
  fontWeight: 700,
  textAlign: 'center',
  '&[aria-current]': { backgroundColor: pfill(PRIMARY), color: '#FFFFFF' },
});

/**
 * As high as the smallest lesson cell, 74, so an empty day lines up with the first lessons beside
 * it.
 */
const None = styled('p')({
  display: 'grid',
  placeItems: 'center',
  boxSizing: 'border-box',
  height: 74,
  margin: 0,
  border: `1px solid ${PK.border}`,
  borderRadius: 10,
  color: PK.muted,
  fontSize: 12.5,
});

/**
 * The name needs `minWidth: 0` to become narrower than its text and be cut to one line. The icon
 * may not shrink, so the name gives up all the space.
 */
const Box = styled('div')({
  boxSizing: 'border-box',
  minHeight: 74,
  padding: 8,
  borderRadius: 10,
  color: PK.ink,
  '& > b': { fontSize: 11.5 },
  '& > div': {
    display: 'flex',
    alignItems: 'center',
    gap: 4,
    margin: '2px 0',
    fontSize: 13,
    fontWeight: 700,
  },
  '& > div > svg': { flex: 'none' },
  '& > div > :last-child': {
    minWidth: 0,
    ...oneLine,
  },
  '& > small': { display: 'block', color: PK.sub, fontSize: 12 },
});
