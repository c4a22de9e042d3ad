import { expect, test } from 'vitest';
import { hoursOfWork, money, num, readAmount } from './amounts';

test.each([
  [1_250_000, undefined, '1\u202F250\u202F000 FCFA'],
  [-1500, 'XOF', '\u22121\u202F500 FCFA'],
  [999.5, undefined, '1\u202F000 FCFA'],
  [-999.5, undefined, '\u22121\u202F000 FCFA'],
  [100, null, '100 FCFA'],
  [12, 'EUR', '12 EUR'],
  [0, undefined, '0 FCFA'],
  [null, 'EUR', '-'],
])('money %s %s', (amount, currency, expected) => {
  expect(money(amount, currency)).toBe(expected);
});

test.each([
  ['25000', 25_000],
  [' 25 000\u202F', 25_000],
  ['1.250.000', 1_250_000],
  ['25.5', null],
  ['25.50', null],
  ['25.0000', null],
  ['25.', null],
  ['25,000', null],
  ['-5', null],
  ['1e3', null],
  ['', null],
])('"%s" is read as %s', (typed, expected) => {
  expect(readAmount(typed)).toBe(expected);
});

test.each([
  [14, '14'],
  [12.5, '12,5'],
  [12.25, '12,25'],
  [2.999, '3,0'],
  [-0.5, '-0,5'],
  [undefined, '-'],
])('number %s', (value, expected) => {
  expect(num(value)).toBe(expected);
});

test.each([
  [12, '12 h'],
  [7.5, '7,5 h'],
  [2.125, '2,13 h'],
  [2.999, '3 h'],
  [null, '0 h'],
])('%s hours of work', (hours, expected) => {
  expect(hoursOfWork(hours)).toBe(expected);
});
