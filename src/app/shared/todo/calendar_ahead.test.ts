/*
 * Checks which months are asked for around the turn of a month, and which tests are then near. A
 * fake `get` notes each month asked for, and the answer goes through `nearControls` as on a page,
 * so the expected ids depend on both functions.
 */
import { expect, test } from 'vitest';
import type { ServerVerbs } from '../../../core/server/api';
import { ApiException } from '../../../core/server/api_exception';
import { calendarAhead } from './calendar_ahead';
import { nearControls } from './school_work';

/**
 * One month has null exams and the other no tests at all, so joining them must cope with missing
 * lists.
 */
const december = { month: '2026-12', tests: [{ id: 'a', day: '2026-12-31' }], exams: null };
const january = { month: '2027-01', exams: [{ id: 'b', day: '2027-01-01' }] };

/** What is told of tests on a day, and which months were asked for. */
async function toldOn(today: string, next: () => object = () => january) {
  const asked: (string | undefined)[] = [];
  const get = async (_: string, { month }: { month?: string }) => {
    asked.push(month);
    // A request without a month gets December whatever `today` is, which in January plays the part
    // of an old copy.
    return month ? next() : december;
  };
  const { answer, problem } = await calendarAhead({ get } as unknown as ServerVerbs, 'yao', today);
  return { asked, near: nearControls(answer, today).map(({ id }) => id), problem };
}

// Seven days after the 24th is still 31 December, so one request is enough. From the 25th it is 1
// January, and the next month is asked for as well.
test('in the last seven days of a month the tests of the next one are told too', async () => {
  expect(await toldOn('2026-12-24')).toEqual({ asked: [undefined], near: ['a'], problem: null });
  const both = { asked: [undefined, '2027-01'], near: ['a', 'b'], problem: null };
  expect(await toldOn('2026-12-25')).toEqual(both);
  expect(await toldOn('2026-12-31')).toEqual(both);
});

// Today and a week later are both in January, so the second request replaces December instead of
// adding to it: 'a' is gone.
test('on the first days of a month, a copy of the last one gives way to its own', async () => {
  expect(await toldOn('2027-01-01')).toEqual({ asked: [undefined, '2027-01'], near: ['b'], problem: null });
});

test.each([
  [500, 'failed'],
  [0, null],
])('a next month that can’t be read (%i) leaves what is known of this one', async (status, problem) => {
  const next = () => {
    throw new ApiException(status, status === 0 ? 'UNREACHABLE' : 'PANNE', 'Panne.');
  };
  // A status of 0 means no network, which is not reported as a problem of the next month; a 500
  // is. Either way 'a' is still told.
  expect(await toldOn('2026-12-31', next)).toMatchObject({ near: ['a'], problem });
});
