/*
 * Shows one week of lessons at a time, with arrows to the week before and the week after. The
 * Monday held in state drives the heading, the request for the timetable and the `choice` given to
 * `Online`. The answer goes through `daysWithSessions`, which yields one `DaySessions` block per
 * day, or a notice takes their place if there are none.
 */
import ChevronLeft from '@mui/icons-material/ChevronLeft';
import ChevronRight from '@mui/icons-material/ChevronRight';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { useState } from 'react';
import { addDaysIso, isoDay, mondayOf } from '../../../../core/rules/days';
import { myTimetable, type TeacherTimetable } from '../../../../core/server/endpoints/teacher';
import { schoolClock } from '../../../../core/server/school_clock';
import { Online } from '../../../exchange/load_frame';
import { dateFr, hdm } from '../../../format/dates';
import { Panel } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { Nothing } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { DaySessions } from './day_sessions';
import { daysWithSessions } from './week_sessions';

interface TeacherWeekViewProps {
  app: AppState;
  /** Of the week to begin with; without it, the one under way. */
  monday?: string;
}

/** The lessons that a teacher gives, week by week. */
export function TeacherWeekView({ app, monday: first }: TeacherWeekViewProps) {
  // The function runs for the first render alone, so a `monday` that changes later doesn't move
  // the week shown. Without one, the week is that of the school's clock.
  const [monday, setMonday] = useState(() => first ?? mondayOf(isoDay(schoolClock.now())));
  // Gives a handler and doesn't move by itself: from 2025-03-03, `turn(7)` leads to 2025-03-10 and
  // `turn(-7)` to 2025-02-24.
  const turn = (days: number) => () => setMonday(addDaysIso(monday, days));
  return (
    <>
      {/* A week that can't be read must not hide the way to the others. */}
      <Weeks>
        <Tooltip title="Semaine précédente">
          <IconButton onClick={turn(-7)}>
            <ChevronLeft />
          </IconButton>
        </Tooltip>
        <h2 aria-live="polite">{`Semaine du ${hdm(monday)} au ${dateFr(addDaysIso(monday, 6))}`}</h2>
        <Tooltip title="Semaine suivante">
          <IconButton onClick={turn(7)}>
            <ChevronRight />
          </IconButton>
        </Tooltip>
      </Weeks>
      <Online app={app} title="Emploi du temps" choice={monday} load={(api) => myTimetable(api, monday)}>
        {(week: TeacherTimetable) => {
          // A day without sessions has no entry here, so an empty list means a week without
          // lessons.
          const days = daysWithSessions(week);
          return (
            <Scroll maxWidth={760}>
              {days.length === 0 && (
                <Panel>
                  <Nothing>Aucun cours à l’emploi du temps publié cette semaine.</Nothing>
                </Panel>
              )}
              {days.map(([day, sessions]) => (
                <DaySessions key={day} day={day} sessions={sessions} />
              ))}
            </Scroll>
          );
        }}
      </Online>
    </>
  );
}

/**
 * The heading takes the width left over, which holds the arrows at both ends whatever the length
 * of the dates. The maximum width is that of the list below.
 */
const Weeks = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 760,
  margin: '0 auto',
  padding: '14px 16px 6px',
  '& > h2': { flex: 1, margin: 0, color: PK.ink, fontSize: 15.5, fontWeight: 700, textAlign: 'center' },
  '& > button': { border: `1px solid ${PK.borderStrong}` },
});
