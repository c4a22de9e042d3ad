/*
 * Gathers the home page of a family: its children with their latest result and attendance, and the
 * coming events. Attendance goes from the roll calls told to the family, through three windows of
 * time, to figures by day and, for some classes, by half-day. Results and attendance each depend
 * on their own right, and a block that may not be read is missing from the answer, not empty.
 */
import { periodsOf, yearLabel } from '../days';
import { paths } from '../frame';
import { marksTold } from '../records/absences';
import { testsOf } from '../records/class_tests';
import { wholeDaysOf } from '../records/events';
import { latestResult } from '../records/report_cards';
import type { Mark } from '../records/roll_calls';
import type { SchoolState } from '../state';
import { type Child, filled, mayRead, myChildren } from './children';
import { count, isAway } from './presence';

/** In days; a pupil who came for half of one was there. */
function inDays(marks: Mark[]) {
  // Groups the marks by day. A day counts as absent when all its marks are away: away in the
  // morning and present in the afternoon is a day present. Since a late mark is not away, late
  // days are also among the present ones.
  const days = [...new Set(marks.map(({ day }) => day))].map((day) =>
    marks.filter((mark) => mark.day === day),
  );
  const absent = days.filter((halves) => halves.every(({ status }) => isAway(status))).length;
  const late = days.filter((halves) => halves.some(({ status }) => status === 'EN_RETARD')).length;
  return { days: days.length, present: days.length - absent, absent, late };
}

/** The pupils of 5e are called by half-day, and so are their figures. */
function presenceOf(school: SchoolState, child: Child) {
  const marks = marksTold(school, child);
  // Each window runs from its first day to the last mark. Entries 0 and 1 are read unchecked, so
  // periodsOf must give at least two periods.
  const since = {
    month: `${school.day().slice(0, 7)}-01`,
    period: periodsOf(school)[1]!.startsOn,
    year: periodsOf(school)[0]!.startsOn,
  };
  const windows = Object.entries(since).map(([name, first]) => {
    const counted = marks.filter(({ day }) => day >= first);
    const whole = inDays(counted);
    const halfDays = child.classCode?.startsWith('5e') ? count(counted) : undefined;
    // Half-days decide the rate where they exist. One absence in 10 half-days over 5 days gives
    // 90, whereas by whole days it would give 100.
    const { present, total } = halfDays ?? { ...whole, total: whole.days };
    // No roll call in the window gives null, which avoids dividing by zero and is not the same as
    // a rate of 0.
    const rate = total > 0 ? Math.round((present / total) * 100) : null;
    return [name, filled({ ...whole, rate, halfDays })];
  });
  return Object.fromEntries(windows);
}

function nextTestOf(school: SchoolState, { studentId, classCode }: Child) {
  // Tests and exams both count, and the first match is taken, so the order of testsOf matters.
  const next = testsOf(school, studentId).find(({ day }) => day >= school.day());
  // An array of none or one lets the caller's flatMap drop the children without a test.
  if (!next) return [];
  const { day, starts, subject, typeLabel } = next;
  const title = `${typeLabel ?? 'Devoir'} : ${subject.subjectName}`;
  return [{ day, title, sub: `${classCode} · ${starts}`, kind: 'EXAMEN' }];
}

export const overview = paths();

overview.get('/me/family/overview', (c) => {
  const { school } = c.var;
  const year = yearLabel(school);
  const children = myChildren(c);
  return c.json({
    today: school.day(),
    schools: children.length > 0 ? [{ yearLabel: year }] : [],
    events: [...children.flatMap((child) => nextTestOf(school, child)), ...wholeDaysOf(school)],
    children: children.map((child) => {
      const { studentId, firstNames, lastName, hasPhoto, classCode, rights } = child;
      // Without a class there is no cycle either.
      const cycle = classCode && 'COLLEGE';
      return {
        ...filled({ studentId, firstNames, lastName, hasPhoto, classCode, cycle, rights }),
        ...(mayRead(child, 'notes') && { results: filled({ latest: latestResult(school, child) }) }),
        ...(mayRead(child, 'presences') && { attendance: presenceOf(school, child) }),
      };
    }),
  });
});
