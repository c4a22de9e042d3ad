/*
 * Checks a lecturer's sessions and overview page at fixed moments, through the same requests that
 * a browser would send. The sync request matters: before it, recent unconfirmed sessions are held
 * back, so tests that confirm something must send it first. The second test loses an answer on
 * purpose, to prove that repeating an operation doesn't apply it twice.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

type Told = Record<string, unknown>;

const SCHOOL = 'schoolId=uni-1';

async function lecturerAt(time: string) {
  const school = createPracticeSchool({ codes: ['univ-demo'], clock: () => new Date(time) });
  const visitor = await new Visitor(school).signIn('vacataire');
  const read = async (path: string) => (await visitor.ask('GET', path)).body;
  const sessions = async () => {
    const today = school.state.day();
    // Going back as many days as the date has reaches the last day of the month before: from
    // 2026-03-31, 31 days back is 2026-02-28, and from 2027-01-02 it is 2026-12-31. The current
    // month's answer also brings what is planned after it.
    const months = [school.state.day(-Number(today.slice(8))), today].map((day) => day.slice(0, 7));
    const items = await Promise.all(
      months.map(async (month) => {
        const answer = await read(`/academy/vacations/sessions?${SCHOOL}&mine=1&period=${month}`);
        return answer.items as Told[];
      }),
    );
    return [...new Map(items.flat().map((one) => [one.id, one])).values()];
  };
  return { school, visitor, read, sessions, me: () => read(`/academy/vacations/me?${SCHOOL}`) };
}

// The edges of the calendar: the last day of a month, the first day just before midnight, and a
// new year just after it. The counts must be the same at all three.
test.each(['2026-03-31T10:12:00', '2026-03-01T23:58:00', '2027-01-02T00:03:00'])(
  'at %s a lecturer has a session under way, some to confirm and some to come',
  async (time) => {
    const { visitor, sessions, me } = await lecturerAt(time);
    // Read before the sync, to show that nothing is left to confirm until then.
    const early = await me();
    await visitor.ask('POST', '/academy/vacations/sessions/sync', { schoolId: 'uni-1' });
    const all = await sessions();
    const planned = all.filter(({ status }) => status === 'PREVUE');
    expect({
      toConfirm: all.filter(({ canConfirm }) => canConfirm).length,
      waiting: planned.filter(({ canConfirm, future }) => !canConfirm && !future).length,
      confirmed: all.filter(({ status }) => status === 'CONFIRMEE').length,
      toCome: planned.filter(({ future }) => future).length,
    }).toEqual({ toConfirm: 3, waiting: 2, confirmed: 12, toCome: 9 });
    expect(early).toMatchObject({ kpis: { toConfirm: 0 }, nextSession: { running: true, today: true } });
    expect(await me()).toMatchObject({ kpis: { toConfirm: 3 } });
  },
);

test('a session is confirmed once, also when the first answer was lost, and its hours count', async () => {
  const { school, visitor, sessions, me } = await lecturerAt('2026-03-31T10:12:00');
  await visitor.ask('POST', '/academy/vacations/sessions/sync', { schoolId: 'uni-1' });
  const before = (await me()).kpis as Record<string, number>;
  const [first, second] = (await sessions()).filter(({ canConfirm }) => canConfirm);
  const path = `/academy/vacations/sessions/${first!.id}/confirm`;
  const sent = { operationId: crypto.randomUUID() };
  school.control.loseAnswer(`POST /api/v1${path}`);
  await visitor.ask('POST', path, sent).catch(() => 'lost');
  // The lost request had already confirmed the session. The same operationId gets that answer
  // again, while a new one below meets a closed session.
  expect((await visitor.ask('POST', path, sent)).status).toBe(200);
  expect((await visitor.ask('POST', path, { operationId: crypto.randomUUID() })).status).toBe(409);
  const reported = { operationId: crypto.randomUUID(), reason: 'Salle fermée' };
  await visitor.ask('POST', `/academy/vacations/sessions/${second!.id}/not-done`, reported);
  // Of three to confirm, one is now confirmed and one reported, which leaves 1. Only the confirmed
  // one adds its two hours.
  expect(await me()).toMatchObject({
    kpis: { toConfirm: 1, doneHours: before.doneHours! + 2 },
    cancelledReplaced: 3,
  });
});
