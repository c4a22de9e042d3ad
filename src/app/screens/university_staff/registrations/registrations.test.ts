/*
 * Feeds plain objects to the pure functions behind the list of registrations and compares the
 * French sentences, flags and remaining rows that they return. Nothing is rendered and no server
 * is needed, so each table row is a whole case.
 */
import { expect, test } from 'vitest';
import { isBlocked, isValidated, registrationLine, validationLine, withoutValidated } from './registrations';

test.each([
  [
    { programName: 'Licence Droit', level: 'L1', semester: 1, credits: 30, alerts: [{ severity: 'warn' }] },
    'Licence Droit L1 · semestre 1 · 30 crédits',
    false,
  ],
  [
    {
      level: 'M1',
      alerts: [
        { severity: 'bad', short: 'Crédits insuffisants' },
        { severity: 'warn', short: 'Option peu suivie' },
        { severity: 'bad', short: 'Groupe complet' },
      ],
    },
    'M1 · - crédits · à examiner : crédits insuffisants, groupe complet',
    true,
  ],
])('of %j: %s', (registration, line, blocked) => {
  // Only a 'bad' alert counts: the single 'warn' of the first case neither blocks nor shows, and
  // the second case keeps two of its three alerts. Missing credits come out as '-'.
  expect([registrationLine(registration), isBlocked(registration)]).toEqual([line, blocked]);
});

const refused = (message: string) => ({ ok: false, message });

test.each([
  [{ done: 1, results: [{ ok: true }] }, '1 inscription validée.'],
  [{ done: 2 }, '2 inscriptions validées.'],
  [
    { results: [refused('Déjà validée.'), refused('Autre.')] },
    '0 inscription validée. 2 non validées : Déjà validée.',
  ],
])('of %j: %s', (answer, line) => {
  // Without `done` the count is 0, which takes the singular. Only the first refusal is quoted, so
  // 'Autre.' doesn't show.
  expect(validationLine(answer)).toBe(line);
});

test.each([
  ['all are gone', [{ id: 'c' }], true],
  ['what is left is for somebody else to validate', [{ id: 'b', selfPrepared: true }], true],
  ['one is gone, maybe validated by a colleague', [{ id: 'b' }], false],
])('a validation without an answer, once %s: %j, %s', (_, rows, expected) => {
  expect(isValidated(['a', 'b'])({ rows })).toBe(expected);
});

test('what was validated no longer waits; what was refused does', () => {
  const rows = [{ id: 'a' }, { id: 'b' }, { id: 'c' }];
  const results = [
    { id: 'a', ok: true },
    { id: 'b', ok: false },
  ];
  // No result mentions 'c', so it stays, just as the refused 'b' does.
  expect(withoutValidated({ canDecide: true, rows }, { results })).toEqual({
    canDecide: true,
    rows: [{ id: 'b' }, { id: 'c' }],
  });
});
