import { afterEach, expect, test, vi } from 'vitest';
import { addDaysIso, hhmm, isoDay, mondayOf, turnOfDay } from './days';

afterEach(() => vi.unstubAllEnvs());

test.each([
  ['2025-03-30', 1, '2025-03-31'],
  ['2025-03-30', 2, '2025-04-01'],
  ['2025-03-30', -30, '2025-02-28'],
  ['2025-03-30T23:30:00Z', 1, '2025-03-31'],
  ['2025-10-25', 2, '2025-10-27'],
  ['2024-12-31', 1, '2025-01-01'],
])('%s and %i days is %s, in every time zone', (day, days, expected) => {
  for (const zone of ['Africa/Porto-Novo', 'Europe/Paris', 'Pacific/Auckland', 'America/New_York']) {
    vi.stubEnv('TZ', zone);
    expect(addDaysIso(day, days)).toBe(expected);
  }
});

test('a date gives its local day and time', () => {
  const time = new Date(2025, 2, 5, 8, 7);
  expect([isoDay(time), hhmm(time)]).toEqual(['2025-03-05', '08:07']);
});

test.each([
  ['2025-03-03', '2025-03-03'],
  ['2025-03-09', '2025-03-03'],
  ['2025-01-01', '2024-12-30'],
])('the week of %s begins on %s', (day, monday) => {
  expect(mondayOf(day)).toBe(monday);
});

test('each day of the year has its turn, in summer too', () => {
  const days = [new Date(2025, 0, 1, 0, 0), new Date(2025, 0, 2), new Date(2025, 0, 3), new Date(2025, 0, 4)];
  expect(days.map((day) => turnOfDay(3, day))).toEqual([0, 1, 2, 0]);
  // 181 days after 1 January.
  expect([new Date(2025, 6, 1, 0, 5), new Date(2025, 6, 1, 23, 55)].map((now) => turnOfDay(3, now))).toEqual([
    1, 1,
  ]);
});
