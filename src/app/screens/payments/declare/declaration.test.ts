/*
 * Checks which ways of paying a school's settings open, and which typed references are accepted,
 * with lengths on both sides of the limits of 4 and 60.
 */
import { expect, test } from 'vitest';
import { isReference, operatorsOf } from './declaration';

const numbers = (...operators: string[]) => operators.map((operator) => ({ operator }));

test.each([
  [
    'only operators with a number',
    { MOBILE_MONEY: true, TRANSFER: true },
    numbers('AUTRE', 'MTN'),
    'MTN AUTRE BANQUE',
  ],
  ['transfer alone', { MOBILE_MONEY: false, TRANSFER: true }, numbers('MTN'), 'BANQUE'],
  ['an operator that this version doesn’t know', { MOBILE_MONEY: true }, numbers('ORBE'), ''],
  ['nothing said', undefined, undefined, ''],
])('ways to declare: %s', (_, modes, mobileMoney, expected) => {
  // Joining the codes checks their order too: numbers given as AUTRE, MTN come back as MTN, AUTRE,
  // the order of the known operators.
  const codes = operatorsOf({ modes, mobileMoney }).map(([code]) => code);
  expect(codes.join(' ')).toBe(expected);
});

test.each([
  ['MP26', true],
  ['MP2', false],
  [' VIR 2026/014-b_2.1 ', true],
  ['-MP2601', false],
  ['Réf 2601', false],
  ['a'.repeat(60), true],
  ['a'.repeat(61), false],
])('the reference "%s" is taken: %s', (typed, taken) => {
  expect(isReference(typed)).toBe(taken);
});
