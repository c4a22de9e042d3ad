import { expect, test } from 'vitest';
import { readDecimal } from './decimals';

test.each([
  ['12', 12],
  [' 12,5 ', 12.5],
  ['12.25', 12.25],
  // On the way to 12,5.
  ['12,', 12],
  [',5', 0.5],
  ['-1', -1],
  ['', null],
  [',', null],
  ['-', null],
  ['1,5,5', null],
  ['1 5', null],
  ['1e1', null],
  ['0x10', null],
  ['Infinity', null],
  ['douze', null],
])('reads %j as %j', (typed, value) => {
  expect(readDecimal(typed)).toBe(value);
});
