/*
 * Shows attendance, calendar, tasks and timetable as a pupil's pages draw them, from fixed days of
 * March 2025. One attendance record feeds the marks, the figures and the panels, so they agree
 * with each other. The timetable gets its lessons through a sample app that answers by itself.
 * Only the calendar has state: the month on view and the chosen day.
 */
import EditNote from '@mui/icons-material/EditNote';
import PriorityHigh from '@mui/icons-material/PriorityHigh';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { shiftMonth } from '../kit/calendar/month';
import { MonthGrid } from '../kit/calendar/month_grid';
import { Panel } from '../kit/cards';
import { Legend } from '../kit/figures/legend';
import { IconTile } from '../kit/icon_tile';
import { AdaptiveGrid } from '../kit/layout';
import { annLook } from '../shared/ann_look';
import { MonthStats } from '../shared/attendance/month_stats';
import { RecentDays } from '../shared/attendance/recent_days';
import { TodayMark } from '../shared/attendance/today_mark';
import { TodayPanel } from '../shared/attendance/today_panel';
import { TodayTimeline } from '../shared/attendance/today_timeline';
import { StudentTimetable } from '../shared/timetable/student_timetable';
import { todoLook } from '../shared/todo/todo_look';
import { AllDone, TodoHead } from '../shared/todo/todo_marks';
import { TodoRow } from '../shared/todo/todo_row';
import { sampleApp } from './sample_app';

/**
 * One record for several views, so its parts must stay consistent. The 18 present and 2 absent
 * already make the 20 of the total; the late one is not added to them. Today's morning begins at
 * 07:30 and is marked at 07:52, hence late by 22 minutes. The afternoon has no status, which shows
 * a half-day that is not marked yet.
 */
const attendance = {
  month: { total: 20, present: 18, late: 1, absent: 2 },
  justificationsPending: 1,
  marks: [
    { day: '2025-03-11', slot: 'MATIN', status: 'ABSENT', statusLabel: 'Absent' },
    { day: '2025-03-10', slot: 'MATIN', status: 'PRESENT', statusLabel: 'Présent' },
  ],
  today: {
    day: '2025-03-12',
    portalIn: '07:14',
    halfDays: [
      {
        half: 'AM',
        start: '07:30',
        end: '12:00',
        status: 'EN_RETARD',
        statusLabel: 'En retard',
        at: '07:52',
      },
      { half: 'PM', start: '14:00', end: '17:30' },
    ],
  },
};

/**
 * Gives the same three lessons whatever is asked: a plain one with its room and teacher, a
 * cancelled one, and one with a flag. The first two fall on 12 March, the third on the 13th.
 */
const week = sampleApp({
  answer: async () => ({
    sessions: [
      { ...lesson('2025-03-12', '08:00', '10:00', 'Mathématiques'), room: '12', teacher: 'M. Konan' },
      { ...lesson('2025-03-12', '10:15', '11:15', 'Histoire-Géographie'), cancelled: true },
      { ...lesson('2025-03-13', '08:00', '09:00', 'Anglais'), flags: ['SALLE'] },
    ],
  }),
});

/**
 * Holds only what the three lessons have in common; each adds its own fields after the spread.
 */
function lesson(date: string, start: string, end: string, subjectName: string) {
  return { date, start, end, subjectName };
}

/**
 * Colours for the calendar, by ISO day. The 7th has one and the 12th two, to show a day with
 * several.
 */
const marks = new Map([
  ['2025-03-07', [annLook('URGENT').color]],
  ['2025-03-12', [annLook('SORTIE').color, annLook('EVENEMENT').color]],
]);

/** A pupil's day and month, what is to be done, and the colours that announcements and tasks go by. */
export function DaySamples() {
  // Written as year and month, without a day. The arrows move it by one month: from "2025-03" to
  // "2025-04" or "2025-02".
  const [month, setMonth] = useState('2025-03');
  // Kept apart from the month, so turning the pages leaves the chosen day as it is. It differs
  // from the calendar's `today`, the 5th, so that the two marks can be told apart.
  const [day, setDay] = useState('2025-03-12');
  // The two tasks show both forms of a row: the first with the filled button and no tags, the
  // second outlined, with tags and a trailing text. The timetable's start counts months from zero:
  // `2` is March, and nine o'clock falls within the lesson from 08:00 to 10:00.
  return (
    <>
      <TodayMark dated today={attendance.today} />
      <MonthStats attendance={attendance} onPresences={() => {}} />
      <AdaptiveGrid>
        <TodayPanel attendance={attendance} />
        <Panel>
          <TodayTimeline wide attendance={attendance} />
        </Panel>
        <RecentDays attendance={attendance} title="Derniers jours" none="Rien à signaler." />
        <Panel>
          <MonthGrid
            month={month}
            today="2025-03-05"
            markers={marks}
            selectedDay={day}
            onDay={setDay}
            onPrevious={() => setMonth(shiftMonth(month, -1))}
            onNext={() => setMonth(shiftMonth(month, 1))}
          />
        </Panel>
        <Panel>
          <TodoRow
            first
            icon={PriorityHigh}
            tone="danger"
            title="Alerte urgente"
            subtitle="Deux élèves absents sans motif."
            action="Lire"
            onAction={() => {}}
          />
        </Panel>
        <Panel>
          <TodoRow
            icon={EditNote}
            tone="violet"
            title="Notes à saisir"
            subtitle="Composition de mathématiques"
            tags={['6e A', '5e B']}
            trailing="il y a 2 jours"
            action="Saisir"
            onAction={() => {}}
          />
        </Panel>
        <Panel>
          <TodoHead title="À faire" count={3} />
          <AllDone>Rien à faire pour demain</AllDone>
        </Panel>
      </AdaptiveGrid>
      <StudentTimetable app={week} start={new Date(2025, 2, 12, 9)} />
      <Row>
        {Object.entries(todoLook).map(([kind, { icon, ink }]) => (
          <IconTile key={kind} icon={icon} color={ink} size={40} />
        ))}
        {['SORTIE', 'EVENEMENT', 'INFORMATION', 'URGENT'].map((category) => (
          <Legend key={category} color={annLook(category).color}>
            {category}
          </Legend>
        ))}
      </Row>
    </>
  );
}

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: 12 });
