import { expect, test } from 'vitest';
import { expiry, remaining } from './remaining';

const now = new Date('2026-03-04T10:00:00Z');

test.each([
  ['2026-03-04T12:59:00Z', '2 h', 'Expire dans 2 h'],
  ['2026-03-04T10:59:59Z', '59 min', 'Expire dans 59 min'],
  ['2026-03-04T10:00:30Z', '1 min', 'Expire dans 1 min'],
  ['2026-03-04T09:59:59Z', 'expirée', 'L’invitation a expiré.'],
  ['demain', '', ''],
  [null, '', ''],
])('%s: %s', (expiresAt, expected, sentence) => {
  expect(remaining(expiresAt, now)).toBe(expected);
  expect(expiry(expiresAt, now)).toBe(sentence);
});
