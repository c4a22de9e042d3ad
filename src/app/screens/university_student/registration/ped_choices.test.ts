/*
 * Pins down the rules for choosing units: what a touch does to the selection, when a unit is full,
 * which ticks still count and what a selection adds up to.
 */
import { describe, expect, test } from 'vitest';
import { isFull, selectedUnits, standing, toggled } from './ped_choices';

const unit = (id: string, chosen = false) => ({ id, credits: 3, chosen });
/**
 * The school holds 'a' as chosen, so ['a'] is the selection whenever no valid ticks exist.
 */
const one = { choose: 1, units: [unit('a', true), unit('b')] };
const two = { choose: 2, units: [unit('c'), unit('d'), unit('e')] };
const registration = {
  rowVersion: 4,
  groups: [one, two],
  summary: { mandatory: 20, granted: 1 },
  creditsExpected: 30,
};

// In a group of one, touching 'b' replaces 'a' but leaves 'c' of the other group alone. In a group
// of two, a third unit is refused rather than pushing one out.
describe('a touch', () => {
  test.each([
    ['moves a single choice', ['a', 'c'], one, 'b', ['c', 'b']],
    ['takes a choice back', ['a', 'c'], one, 'a', ['c']],
    ['adds up to the number of the group', ['a', 'c'], two, 'd', ['a', 'c', 'd']],
    ['adds nothing beyond it', ['a', 'c', 'd'], two, 'e', ['a', 'c', 'd']],
  ])('%s', (_, selected, group, id, expected) => {
    expect(toggled(selected, group, id)).toEqual(expected);
  });
});

test.each([
  ['without a place left is full', false, false, true],
  ['that the student holds can be taken back after another choice', true, false, false],
  ['that is selected can be taken off', false, true, false],
])('a unit %s', (_, chosen, selected, expected) => {
  expect(isFull({ ...unit('a', chosen), offer: { full: true } }, selected)).toBe(expected);
});

// Ticks made on version 4 are dropped at version 5, and the school's choice 'a' comes back.
test('ticks count only for the registration on which they were made', () => {
  const ticks = { rowVersion: 4, units: ['b'] };
  expect(selectedUnits(registration, ticks)).toEqual(['b']);
  expect(selectedUnits({ ...registration, rowVersion: 5 }, ticks)).toEqual(['a']);
  expect(selectedUnits(registration, undefined)).toEqual(['a']);
});

// With 'a' alone the total is 20 + 1 + 3 = 24, and the second group still lacks its 2 units. With
// three units it is 21 + 9 = 30.
test.each([
  [['a'], { total: 24, differs: false, missing: 2 }],
  [['b', 'c', 'd'], { total: 30, differs: true, missing: 0 }],
  // Withdrawn meanwhile: it counts for nothing.
  [['a', 'gone'], { total: 24, differs: true, missing: 2 }],
])('with %j selected', (selected, expected) => {
  expect(standing(registration, selected)).toEqual({ expected: 30, ...expected });
  expect(standing({}, [])).toEqual({ total: 0, expected: null, differs: false, missing: 0 });
});
