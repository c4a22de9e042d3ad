/*
 * Runs loadDay against a fake server to check when the next week is asked for and how a week that
 * fails is told apart from an empty one.
 */
import { expect, test } from 'vitest';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { loadDay } from './load_day';

const on = (date: string, cancelled = false) => ({ date, start: '08:00', end: '09:00', cancelled });
const WEDNESDAY = '2026-03-04';

/** What is known on a Wednesday of these weeks; a week without lessons can't be read. */
async function lessonsOn(...weeks: (object[] | null)[]) {
  // Records the Mondays asked for and picks the answer too: push returns the new length, so the
  // first request gets weeks[0] and the second weeks[1]. Requests without a week get an empty
  // object.
  const asked: string[] = [];
  const get = async (path: string, query?: Record<string, string>) => {
    if (path.endsWith('/me/student')) return { studentId: 'yao' };
    if (!query?.week) return {};
    const sessions = weeks[asked.push(query.week) - 1];
    if (sessions) return { sessions };
    throw new ApiException(500, 'PANNE', 'Panne.');
  };
  const { lessons, nextWeekProblem } = await loadDay({ get } as unknown as ServerVerbs, WEDNESDAY);
  const days = lessons.answer?.map(({ date }) => date) ?? lessons.problem;
  return { asked, days, nextWeekProblem };
}

test('the next week is read once nothing of this one comes after today', async () => {
  const [today, thursday, monday] = [on(WEDNESDAY), on('2026-03-05'), on('2026-03-09')];
  // Thursday's lesson is still to come, so one week is enough; once it is cancelled, the week of 9
  // March is read as well.
  expect(await lessonsOn([today, thursday])).toMatchObject({ asked: ['2026-03-02'], nextWeekProblem: null });
  expect(await lessonsOn([today, on('2026-03-05', true)], [monday])).toEqual({
    asked: ['2026-03-02', '2026-03-09'],
    days: [WEDNESDAY, '2026-03-05', '2026-03-09'],
    nextWeekProblem: null,
  });
});

test('a week that can’t be read is never taken for one without lessons', async () => {
  // With this week unread, the second one is not asked for, although it would have answered.
  expect(await lessonsOn(null, [on('2026-03-09')])).toMatchObject({ asked: ['2026-03-02'], days: 'failed' });
  expect(await lessonsOn([on(WEDNESDAY)], null)).toMatchObject({
    days: [WEDNESDAY],
    nextWeekProblem: 'failed',
  });
});
