/*
 * Lists the lessons of today and marks how far the day has got. The loaded lessons and the current
 * time give the lesson under way and the next one; each row is then compared with these to be
 * shown as current, finished or still to come. The styles below pick up the current row by its
 * data-progress attribute. A loading problem is shown above the list and doesn't hide the rows
 * that are known.
 */
import Today from '@mui/icons-material/Today';
import { styled } from '@mui/material/styles';
import { hhmm } from '../../../../core/rules/days';
import { Unavailable } from '../../../exchange/unavailable';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { nowAndNext, progressAt } from '../../../shared/timetable/lessons';
import { SessionRow } from '../../../shared/timetable/session_row';
import { alpha, PK, PRIMARY } from '../../../theme/palette';
import { todaySessions } from './derived';
import type { PupilDay } from './pupil_day';
import { GREEN, GREEN_WASH } from './tones';

/** The classes of today, the one under way among them. */
export function TodayCard({ day }: { day: PupilDay }) {
  const { lessons, now, open } = day;
  const { current, next } = nowAndNext(lessons.answer ?? [], now);
  // data-today carries the end of the current lesson, else the start of the next one, else just
  // true.
  return (
    <Card2
      icon={Today}
      plainIcon
      title="Mes cours d’aujourd’hui"
      trailing={<SeeAll label="Voir l’emploi du temps →" onTap={() => open('edt')} />}
      data-today={current?.end ?? next?.start ?? true}
    >
      {lessons.problem && <Unavailable problem={lessons.problem} />}
      <List>
        {todaySessions(day).map((lesson, place) => {
          const finished = progressAt(hhmm(now), lesson) === 'finished';
          // The match with current is by identity, so it must use the lesson itself and not the
          // copy made for the row. It is also tested first: the lesson under way is marked as such
          // whatever progressAt says.
          return (
            <SessionRow
              // biome-ignore lint/suspicious/noArrayIndexKey: two half-groups may have the same lesson.
              key={place}
              // Here the hour counts more than what has changed.
              lesson={{ ...lesson, changed: false }}
              progress={lesson === current ? 'now' : finished ? 'finished' : null}
            />
          );
        })}
      </List>
    </Card2>
  );
}

const List = styled('ul')({
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': { margin: '0 -8px', padding: '8px', borderRadius: 10 },
  '& > :first-of-type': { borderTop: 'none' },
  // A dot between the hours and the subject.
  '& > li > :first-of-type': { order: -1 },
  '& > li::before': {
    content: '""',
    flex: 'none',
    width: 8,
    height: 8,
    borderRadius: '50%',
    backgroundColor: PK.faint,
  },
  '& > [data-progress=now]': {
    backgroundColor: alpha(GREEN_WASH, 0.6),
    '&::before': { backgroundColor: PRIMARY },
    '& > span > b': { color: GREEN },
  },
});
