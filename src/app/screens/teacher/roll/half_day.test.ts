/*
 * Checks on which day and half-day a roll call opens when today is 5 March 2025, by classes whose
 * days are written out in each case. A last test covers a day without lessons that is chosen by
 * hand.
 */
import { expect, test } from 'vitest';
import type { LocalClass } from '../../../../core/sync/reference_items';
import { halfDayOf, openingHalfDay } from './half_day';

/**
 * The ends decide what is over: at 12:00 the morning no longer counts, since "12:00" is not later
 * than "12:00", and the afternoon is taken.
 */
const AM = { slot: 'AM', start: '07:30', end: '12:00' };
const PM = { slot: 'PM', start: '14:00', end: '17:30' };

/**
 * The map keeps the days in the order written, so a case that lists them backwards also shows that
 * they get sorted.
 */
function classWith(days: Record<string, (typeof AM)[]>): LocalClass {
  const students = ['a', 'b', 'c'].map((id) => ({ id, lastName: id, firstNames: id }));
  return { id: 'c-1', code: '6e A', students, days: new Map(Object.entries(days)) };
}

// Each row holds the name, the time, the days, the slot asked for, then the expected day and slot.
// At 15:00 today's morning would be over, but 7 March opens on its morning: the time counts for
// today only.
test.each([
  ['today', '08:00', { '2025-03-06': [AM], '2025-03-05': [AM, PM] }, undefined, '2025-03-05', 'AM'],
  ['the half-day that was asked for', '08:00', { '2025-03-05': [AM, PM] }, 'PM', '2025-03-05', 'PM'],
  ['the half-day under way', '15:00', { '2025-03-05': [AM, PM] }, undefined, '2025-03-05', 'PM'],
  ['the next half-day, between two', '12:00', { '2025-03-05': [AM, PM] }, undefined, '2025-03-05', 'PM'],
  ['the last half-day, in the evening', '19:00', { '2025-03-05': [AM, PM] }, undefined, '2025-03-05', 'PM'],
  [
    'the only half-day, where the day lacks the other',
    '15:00',
    { '2025-03-05': [AM] },
    'PM',
    '2025-03-05',
    'AM',
  ],
  [
    'the next day with lessons, from its beginning',
    '15:00',
    { '2025-03-07': [AM, PM], '2025-03-05': [], '2025-03-04': [AM] },
    undefined,
    '2025-03-07',
    'AM',
  ],
  [
    'no day, where the lists end before today',
    '08:00',
    { '2025-03-03': [AM], '2025-03-04': [PM] },
    'PM',
    '',
    null,
  ],
  [
    'today without half-day, where the lists know of no later one',
    '08:00',
    { '2025-03-04': [PM], '2025-03-05': [] },
    undefined,
    '2025-03-05',
    null,
  ],
  ['today without half-day, when there is no day at all', '08:00', {}, 'AM', '2025-03-05', null],
])('a roll call opens on %s', (_, time, days, asked, day, slot) => {
  // Without a zone, the date is read in the local time of the machine.
  expect(openingHalfDay(classWith(days), new Date(`2025-03-05T${time}:00`), asked)).toEqual({ day, slot });
});

// The real clock does no harm here: with no slots there is nothing to compare it with.
test('a day without lessons that is chosen has no half-day', () => {
  expect(halfDayOf(classWith({ '2025-03-06': [] }), '2025-03-06', new Date()).slot).toBeNull();
});
