import { expect, test } from 'vitest';
import { monthBefore, sessionsOf } from './lecturer_data';

test.each([
  ['2025-01', '2024-12'],
  ['2025-10', '2025-09'],
])('before %s comes %s', (month, before) => {
  expect(monthBefore(month)).toBe(before);
});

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
