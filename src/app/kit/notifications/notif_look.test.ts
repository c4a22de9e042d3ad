/*
 * Checks how `notifWhen` words a time relative to today, with the clock held still.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { notifWhen } from './notif_look';

afterEach(() => vi.useRealTimers());

test.each([
  ['2025-03-06T00:05:00', 'Aujourd’hui · 00:05'],
  ['2025-03-05T23:59:00', 'Hier · 23:59'],
  ['2025-03-04T08:07:00', '4 mars · 08:07'],
  ['2024-03-06T08:07:00', '6 mars · 08:07'],
  ['bientôt', ''],
  [undefined, ''],
])('just after midnight, %j is worded "%s"', (createdAt, words) => {
  // Ten past midnight: 23:59 is eleven minutes ago, yet already yesterday.
  vi.useFakeTimers({ now: new Date(2025, 2, 6, 0, 10) });
  expect(notifWhen(createdAt)).toBe(words);
});
