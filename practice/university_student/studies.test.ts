/*
 * Checks the sessions that a student sees on the home page and in the timetable, with the clock
 * held at chosen times of one Wednesday. `studentAt` builds a new school for each case, signs the
 * student in and returns a reader along with the school, so that a test can also change records or
 * move the clock.
 */
import { expect, test } from 'vitest';
import { addDays } from '../days';
import { givenSessions } from '../records/given_sessions';
import { NOW } from '../records/planned_sessions';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Session {
  date: string;
  start: string;
  end: string;
  cancelled: boolean;
  subjectName: string;
}

/** On a Wednesday. */
async function studentAt(time: string) {
  // Without an offset the time is read in the machine's own time zone.
  const clock = () => new Date(`2026-04-01T${time}:00`);
  const school = createPracticeSchool({ codes: ['univ-demo'], clock });
  const student = await new Visitor(school).signIn('etudiant');
  const read = async (path: string) => {
    const { body } = await student.ask<{ sessions: Session[] }>('GET', `/academy/portal/${path}`);
    return body.sessions;
  };
  return { school, read };
}

test.each(['03:20', '09:59', '10:00', '19:30'])(
  'at %s a student has a course, and another one follows',
  async (time) => {
    const sessions = await (await studentAt(time)).read('home');
    const held = sessions.filter(({ cancelled }) => !cancelled);
    // The end is excluded: at 10:00 a course that ends at 10:00 is over and one that starts then
    // is on, so exactly one remains. Comparing text works because the hours are padded with zeros.
    const now = held.filter(({ start, end }) => start <= time && time < end);
    expect(now).toHaveLength(1);
    expect(held.some(({ start }) => start === now[0]!.end)).toBe(true);
    expect(sessions.some(({ cancelled }) => cancelled)).toBe(true);
  },
);

test('a course is still under way once the one that its lecturer called is over', async () => {
  const { school, read } = await studentAt('09:30');
  const called = givenSessions(school.state).find(({ id }) => id === NOW)!;
  // Stands for the lecturer's roll call, dated before the clock moves.
  called.roll = { author: 'uni-vacataire', at: school.state.now().toISOString(), marks: new Map() };
  // Two hours in milliseconds, which takes 09:30 to 11:30.
  school.control.clockOffset = 2 * 3_600_000;
  const sessions = await read('home');
  expect(sessions.map(({ start }) => start)).toEqual(expect.arrayContaining(['08:00', '10:00', '12:00']));
});

test('a week holds two sessions at the same time and one on Sunday, whichever of its days is asked for', async () => {
  const { read } = await studentAt('09:30');
  const week = await read('timetable?week=2026-04-05');
  // The Monday and the Sunday of one week must give the same answer.
  expect(await read('timetable?week=2026-03-30')).toEqual(week);
  expect(week.filter(({ date }) => date === '2026-04-05')).toHaveLength(1);
  const days = Array.from({ length: 7 }, (_, offset) => addDays('2026-03-30', offset));
  const clashes = days.filter((day) => {
    const held = week.filter(({ date, cancelled }) => date === day && !cancelled);
    // Compares each session with the one before it, so it relies on their coming in order of
    // start. One that starts just as the other ends is no clash.
    return held.some((one, index) => index > 0 && one.start < held[index - 1]!.end);
  });
  expect(clashes).toEqual(['2026-04-02']);
  const subjects = week.filter(({ date }) => date === clashes[0]).map(({ subjectName }) => subjectName);
  // Cancelled sessions count here too: no subject may appear twice on the day of the clash.
  expect(new Set(subjects).size).toBe(subjects.length);
});
