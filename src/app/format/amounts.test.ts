/*
 * Pins the exact text of French amounts, numbers, hours and percentages, and what is accepted as a
 * typed amount. The tables call the formatters directly, with no state between rows.
 */
import { expect, test } from 'vitest';
import { counted, groupInt, hoursOfWork, money, num, pctFr, readAmount } from './amounts';

// Rounding works on the absolute value, so halves move away from zero: -999.5 becomes 1 000 behind
// its sign.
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

// A dot goes only when exactly three digits follow it. In "25.0000" it stays, and the digits-only
// check then gives null.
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

// Only one trailing zero is cut: 2.999 becomes "3.00", then "3,0".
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

// Hours are rounded to hundredths first, so 2.999 is already the integer 3 and shows no decimal.
test.each([
  [12, '12 h'],
  [7.5, '7,5 h'],
  [2.125, '2,13 h'],
  [2.999, '3 h'],
  [null, '0 h'],
])('%s hours of work', (hours, expected) => {
  expect(hoursOfWork(hours)).toBe(expected);
});

test.each([
  [1_234_567, '1\u202F234\u202F567'],
  [-1500.6, '-1\u202F501'],
  [2.5, '3'],
  [null, '-'],
])('whole number %s', (value, expected) => {
  expect(groupInt(value)).toBe(expected);
});

test.each([
  [12.34, false, '12,3 %'],
  [99.95, false, '100 %'],
  [-2.5, true, '-3 %'],
  [-0.01, false, '0 %'],
  [undefined, false, '-'],
])('percentage %s, whole: %s', (value, whole, expected) => {
  expect(pctFr(value, { whole })).toBe(expected);
});

test('a counted word takes its plural from two on', () => {
  expect([0, 1, 2, 1800].map((many) => counted(many, 'élève'))).toEqual([
    '0 élève',
    '1 élève',
    '2 élèves',
    '1\u202F800 élèves',
  ]);
  expect(counted(2, 'recours', 'recours')).toBe('2 recours');
});
