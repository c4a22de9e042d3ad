/*
 * Pins down the limits of the reminder rules at a fixed time: who is blocked, who is proposed
 * first, and which messages may go.
 */
import { expect, test } from 'vitest';
import { canBeSent, firstRecipient, isBlocked, messageError } from './recipients';

const now = new Date('2025-03-12T10:00:00Z');

test('somebody who can be reminded now is proposed first', () => {
  // One second ahead blocks a; a time equal to now frees b, and so does no time at all for c.
  const [later, past, never] = [
    { userId: 'a', nextAllowedAt: '2025-03-12T10:00:01Z' },
    { userId: 'b', nextAllowedAt: '2025-03-12T10:00:00Z' },
    { userId: 'c' },
  ];
  expect([later!, past!, never!].map((one) => isBlocked(one, now))).toEqual([true, false, false]);
  expect(firstRecipient({ recipients: [later, past, never] }, now)).toBe(past);
  expect(firstRecipient({ recipients: [later] }, now)).toBe(later);
  expect(firstRecipient({}, now)).toBeUndefined();
});

// Ten blanks trim to nothing and are refused, while " bonjour madame " passes with 14 characters.
test.each([
  ['', '', false],
  [' '.repeat(10), 'Le message doit compter au moins 10 caractères.', false],
  [' bonjour madame ', '', true],
  ['a'.repeat(600), '', true],
  ['a'.repeat(601), 'Le message ne doit pas dépasser 600 caractères.', false],
])('a message of %#', (message, error, sendable) => {
  expect([messageError(message), canBeSent(message)]).toEqual([error, sendable]);
});
