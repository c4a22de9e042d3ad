import ChevronLeft from '@mui/icons-material/ChevronLeft';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useRef, useState } from 'react';
import { addDaysIso, isoDay, mondayOf } from '../../../core/rules/days';
import type { ServerVerbs } from '../../../core/server/api';
import { studentTimetable, type TimetableWeek } from '../../../core/server/endpoints/pupil';
import { Online } from '../../exchange/load_frame';
import { PullToRefresh } from '../../exchange/pull_to_refresh';
import type { Reload } from '../../exchange/use_page_load';
import { dateFr } from '../../format/dates';
import { Scroll } from '../../kit/layout';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { useIsWide } from '../../use_is_wide';
import { useNow } from '../../use_now';
import { DayLessons } from './day_lessons';
import { lessonsOf } from './lessons';
import { WeekGrid } from './week_grid';

interface StudentTimetableProps {
  app: AppState;
  /** When the page was opened: it begins with this week. */
  start: Date;
  /** Reads the week that begins on this Monday; without it, the signed-in pupil's own. */
  loadWeek?: (api: ServerVerbs, monday: string) => Promise<TimetableWeek>;
}

/** The lessons of a pupil, week by week. */
export function StudentTimetable({ app, start, loadWeek = studentTimetable }: StudentTimetableProps) {
  const tablet = useIsWide(600);
  const now = useNow();
  const [day, setDay] = useState(() => isoDay(start));
  const lessons = useRef<Reload<TimetableWeek>>(null);
  const monday = mondayOf(day);
  return (
    <PullToRefresh onRefresh={() => lessons.current?.()}>
      <Scroll>
        <Head>
          <h2>Emploi du temps</h2>
          <p>
            {`Semaine du ${dateFr(monday)} au ${dateFr(addDaysIso(monday, 4))} · un cours annulé ou déplacé est signalé dès sa publication.`}
          </p>
        </Head>
        {/* Only the lessons wait and fail: a week that can't be read must not hide the way back to the others. */}
        <Week>
          <Online
            ref={lessons}
            app={app}
            title="Emploi du temps"
            choice={monday}
            load={(api) => loadWeek(api, monday)}
          >
            {(week) => {
              const shown = { monday, lessons: lessonsOf(week), now };
              return tablet ? <WeekGrid {...shown} /> : <DayLessons {...shown} day={day} onDay={setDay} />;
            }}
          </Online>
        </Week>
        <Weeks>
          <Button
            variant="outlined"
            startIcon={<ChevronLeft />}
            onClick={() => setDay(addDaysIso(monday, -7))}
          >
            Semaine d’avant
          </Button>
          <Button variant="outlined" endIcon={<ChevronRight />} onClick={() => setDay(addDaysIso(monday, 7))}>
            Semaine d’après
          </Button>
        </Weeks>
      </Scroll>
    </PullToRefresh>
  );
}

const Head = styled('header')({
  marginBottom: 12,
  '& > h2': { margin: 0, color: PK.ink, fontSize: 22, fontWeight: 800 },
  '& > p': { margin: '4px 0 0', color: PK.body, fontSize: 14 },
  '@media (min-width: 600px)': { '& > h2': { fontSize: 26 } },
});

/** Keeps some height while a week loads, so that the buttons below stay nearly in place. */
const Week = styled('div')({ display: 'flex', flexDirection: 'column', gap: 10, minHeight: 340 });

const Weeks = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(2, minmax(0, 1fr))',
  gap: 10,
  maxWidth: 520,
  '& > button': { paddingInline: 8 },
});
