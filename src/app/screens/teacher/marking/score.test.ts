/*
 * Pins down which typed texts count as marks and which message each refused one gets.
 */
import { expect, test } from 'vitest';
import { parseScore, scoreProblem } from './score';

test.each([
  [' 1 2 , 5 ', 12.5],
  ['12.0', 12],
  ['  ', null],
  ['12,', Number.NaN],
  [',5', Number.NaN],
  ['1,2,5', Number.NaN],
  ['+12', Number.NaN],
  ['1e1', Number.NaN],
  ['abs', Number.NaN],
])('reads %j as %j', (typed, value) => {
  // `toBe` compares with Object.is, so NaN matches NaN here.
  expect(parseScore(typed)).toBe(value);
});

const UNKNOWN = 'Note non reconnue : saisissez un nombre (ex. 12,5).';

test.each([
  ['', 0.25, null],
  ['0', 0.25, null],
  ['20', 0.25, null],
  ['12,75', 0.25, null],
  ['0,3', 0.1, null],
  ['12,37', 0, null],
  ['abs', 0.25, UNKNOWN],
  ['-1', 0.25, UNKNOWN],
  ['20,25', 0.25, '20,25 dépasse le barème (20).'],
  ['12,3', 0.25, '12,3 n’est pas un multiple de 0,25.'],
])('%j by steps of %d: %j', (typed, step, problem) => {
  expect(scoreProblem(typed, 20, step)).toBe(problem);
});
