import { expect, test } from 'vitest';
import type { LocalClass } from '../../../../core/sync/reference_items';
import { halfDayOf, openingHalfDay } from './half_day';

const AM = { slot: 'AM', start: '07:30', end: '12:00' };
const PM = { slot: 'PM', start: '14:00', end: '17:30' };

function classWith(days: Record<string, (typeof AM)[]>): LocalClass {
  const students = ['a', 'b', 'c'].map((id) => ({ id, lastName: id, firstNames: id }));
  return { id: 'c-1', code: '6e A', students, days: new Map(Object.entries(days)) };
}

test.each([
  ['today', { '2025-03-06': [AM], '2025-03-05': [AM, PM] }, undefined, '2025-03-05', 'AM'],
  ['the half-day that was asked for', { '2025-03-05': [AM, PM] }, 'PM', '2025-03-05', 'PM'],
  ['the first half-day, where the day lacks the other', { '2025-03-05': [AM] }, 'PM', '2025-03-05', 'AM'],
  [
    'the next day with lessons',
    { '2025-03-07': [PM], '2025-03-05': [], '2025-03-04': [AM] },
    'AM',
    '2025-03-07',
    'PM',
  ],
  [
    'the last day, when all are over',
    { '2025-03-03': [AM], '2025-03-04': [PM] },
    undefined,
    '2025-03-04',
    'PM',
  ],
  ['today without half-day, when there is no day at all', {}, 'AM', '2025-03-05', null],
])('a roll call opens on %s', (_, days, asked, day, slot) => {
  expect(openingHalfDay(classWith(days), '2025-03-05', asked)).toEqual({ day, slot });
});

test('a day that is chosen has its first half-day, or none', () => {
  const sixieme = classWith({ '2025-03-05': [PM], '2025-03-06': [] });
  expect(halfDayOf(sixieme, '2025-03-05').slot).toBe('PM');
  expect(halfDayOf(sixieme, '2025-03-06').slot).toBeNull();
});
