/*
 * Checks the rules that find the roll calls of a day, the half-day under way, the class of a
 * lesson and the reach of the lists kept on the device. The cases share one class with two
 * half-days on 5 March, and copy it when they need another id or other days.
 */
import { expect, test } from 'vitest';
import type { LocalClass } from '../../../../core/sync/reference_items';
import { classOf, listsTellOf, rollsOf, slotAt } from './today_rolls';

const AM = { slot: 'AM', start: '07:30', end: '12:00' };
const PM = { slot: 'PM', start: '14:00', end: '17:30' };
/**
 * The empty 7 March is a day that the lists know, without any half-day. As it comes after 6 March,
 * it lets older lists speak of the 6th.
 */
const days = new Map([
  ['2025-03-05', [AM, PM]],
  ['2025-03-07', []],
]);
const sixieme: LocalClass = { id: 'c-1', code: '6e A', students: [], days };

test('each half-day of each class is a roll call', () => {
  const closed = { ...sixieme, days: new Map() };
  expect(rollsOf([closed, sixieme], '2025-03-05').map(({ slot }) => slot)).toEqual(['AM', 'PM']);
});

// The end is left out: at 12:00 the morning is over, as '12:00' < '12:00' is false.
test.each([
  ['07:30', 'AM'],
  ['12:00', undefined],
  ['14:10', 'PM'],
])('at %s the half-day under way is %s', (time, slot) => {
  expect(slotAt(sixieme, '2025-03-05', time)).toBe(slot);
});

// When two classes share the code, an id has to decide; when one has it, no id is needed.
test.each([
  [['c-1'], ['c-1', 'c-2'], 'c-1'],
  [['c-2'], ['c-1', 'c-2'], 'c-2'],
  [[], ['c-1', 'c-2'], undefined],
  [[], ['c-1'], 'c-1'],
])('a lesson of %j "6e A", where %j have that code, is of %s', (classIds, ids, expected) => {
  const classes = ids.map((id) => ({ ...sixieme, id }));
  expect(classOf({ target: '6e A', classIds }, classes)?.id).toBe(expected);
});

test.each([
  ['before the first lists', [], null, false],
  ['with lists of the same day, even without class', [], '2025-03-06T08:00:00', true],
  ['with older lists that reach further', [sixieme], '2025-03-04T08:00:00', true],
  [
    'with lists that end before',
    [{ ...sixieme, days: new Map([['2025-03-05', [AM]]]) }],
    '2025-03-04T08:00:00',
    false,
  ],
])('%s', (_, classes, updatedAt, known) => {
  expect(listsTellOf('2025-03-06', classes, updatedAt === null ? null : new Date(updatedAt))).toBe(known);
});
