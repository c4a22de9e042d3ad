/*
 * Checks the pure functions that prepare a lecturer's sessions: which months to read, how their
 * lists are merged, and when a session last began or ended.
 */
import { expect, test } from 'vitest';
import { lastTurn, lateMonths, monthBefore, sessionsOf } from './lecturer_data';

// January must step back into the year before: a day before 2025-01-01 is 2024-12-31.
test.each([
  ['2025-01', '2024-12'],
  ['2025-10', '2025-09'],
])('before %s comes %s', (month, before) => {
  expect(monthBefore(month)).toBe(before);
});

// The ids 7 and "7" are the same session, and the first one met wins, hence room A1. The months
// must therefore be passed in order of preference.
test('a session that two months tell of comes once, and the hour orders those of a day', () => {
  const months = [
    { items: [{ id: 7, date: '2025-03-31', start: '10:00', room: 'A1' }] },
    {
      items: [
        { id: '7', date: '2025-03-31', start: '10:00', room: 'B2' },
        { id: 9, date: '2025-03-31', start: '08:00' },
        { id: 8, date: '2025-03-03', start: '14:00' },
      ],
    },
    {},
  ];
  expect(sessionsOf(months).map(({ id, room }) => [id, room])).toEqual([
    [8, undefined],
    [9, undefined],
    [7, 'A1'],
  ]);
});

// October comes twice but is read once; December is not before the given month, and a null date is
// dropped.
test('of earlier months, those are read in which something is still to be confirmed', () => {
  const toConfirmList = ['2024-10-07', '2024-10-14', '2024-12-02', '2025-01-06', null].map((date) => ({
    date,
  }));
  expect(lateMonths({ toConfirmList }, '2024-12')).toEqual(['2024-10']);
  expect(lateMonths({}, '2024-12')).toEqual([]);
});

test.each([
  ['07:59', '2025-03-03 10:00'],
  ['08:00', '2025-03-04 08:00'],
  ['09:59', '2025-03-04 08:00'],
  ['10:05', '2025-03-04 10:00'],
])('at %s the last session began or ended at %s', (hour, turn) => {
  // The hours are written in uneven ways on purpose: "8:00" must be padded and "10:00:00" cut, or
  // comparing them as text would go wrong.
  const sessions = [
    { date: '2025-03-04', start: '8:00', end: '10:00:00' },
    { date: '2025-03-03', start: '08:00', end: '10:00' },
    { date: '2025-03-05', start: '08:00' },
  ];
  expect(lastTurn(sessions, new Date(`2025-03-04T${hour}:30`))).toBe(turn);
});
