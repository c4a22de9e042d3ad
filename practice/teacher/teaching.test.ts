/*
 * Checks a teacher's timetable and what a newcomer without classes sees. Each look at the
 * timetable builds a new school whose clock stands still at the chosen moment, signs the teacher
 * in and reads two weeks through the same routes as a visitor would.
 */
import { expect, test } from 'vitest';
import { addDays, clock, weekday } from '../days';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Session {
  date: string;
  start: string;
  end: string;
  target: string;
  room: string | null;
  classIds: string[];
  flags: string[];
}

/**
 * Months count from 0, so this is 2 March 2026.
 */
const MONDAY = new Date(2026, 2, 2);

async function fortnight(at: Date) {
  const school = createPracticeSchool({ clock: () => at });
  const teacher = await new Visitor(school).signIn('enseignant');
  const today = school.state.day();
  // Goes back to the Monday of this week: on a Wednesday, 1 - 3 moves two days back.
  const monday = addDays(today, 1 - weekday(today));
  const weeks = [monday, addDays(monday, 7)].map(async (week) => {
    const { body } = await teacher.ask<{ sessions: Session[] }>('GET', `/me/timetable?week=${week}`);
    return body.sessions;
  });
  return { today, sessions: (await Promise.all(weeks)).flat() };
}

test('a teacher gives one lesson at a time, and one is under way at any hour of any day', async () => {
  // Steps of 5 hours share no factor with 24, so the 34 moments touch every hour of the day as
  // well as all seven days.
  for (let hours = 0; hours < 7 * 24; hours += 5) {
    // A copy, because setHours changes the date it is called on; hours past 23 run into the next
    // days, so 29 is 05:10 on Tuesday.
    const at = new Date(MONDAY);
    at.setHours(hours, 10);
    const { today, sessions } = await fortnight(at);
    const now = clock(at.toISOString());
    const underWay = sessions.filter(({ date, start, end }) => date === today && start <= now && now < end);
    expect(underWay.map(({ target }) => target)).toEqual(['6e A']);
    // Two lessons overlap if each starts before the other ends; one that starts as another ends
    // does not count.
    const together = sessions.filter((one) =>
      sessions.some(
        (other) => other !== one && other.date === one.date && other.start < one.end && one.start < other.end,
      ),
    );
    expect(together).toEqual([]);
  }
});

test('a fortnight shows everything that can happen to a lesson', async () => {
  const { sessions } = await fortnight(new Date(2026, 2, 2, 8, 10));
  // Compared as a whole sorted list, so a flag that is missing and one that is new both fail the
  // test.
  const flags = new Set(sessions.flatMap((one) => one.flags));
  expect([...flags].sort()).toEqual(['ANNULE', 'DEPLACE', 'REMPLACEMENT', 'SALLE_MODIFIEE']);
  expect(sessions.some(({ room }) => room === null)).toBe(true);
  // One Saturday lesson in each of the two weeks, given to two classes together and listed once.
  expect(sessions.filter(({ date }) => weekday(date) === 6)).toMatchObject([
    { classIds: ['pal-cl-1', 'pal-cl-3'] },
    { classIds: ['pal-cl-1', 'pal-cl-3'] },
  ]);
});

test('whoever awaits a class is told why, and has nothing to keep without network', async () => {
  const newcomer = await new Visitor(createPracticeSchool()).signIn('enseignant.nouveau');
  expect((await newcomer.ask('GET', '/me/teaching')).body).toMatchObject({
    classes: [],
    courses: [],
    diagnostic: { pending: 1 },
  });
  const offline = `/sync/reference?clientId=${crypto.randomUUID()}&since=0`;
  expect(await newcomer.ask('GET', offline)).toMatchObject({
    status: 404,
    body: { code: 'NOTHING_OFFLINE' },
  });
});
