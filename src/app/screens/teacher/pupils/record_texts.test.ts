/*
 * Pins the French wording of grades and evaluation lines, and which periods and subjects are left
 * out for holding nothing.
 */
import { expect, test } from 'vitest';
import { evaluationLine, filledPeriods, gradeOf } from './record_texts';

// A makeup mark of 0 still replaces the 8: what counts is that there is one. `RETIRE` has no label
// of its own and reads as its code.
test.each([
  [{ kind: 'NOTE', value: 12.5 }, '12,5 / 20'],
  [{ kind: 'NOTE', value: 8, makeupValue: 14 }, '14 / 20 (rattrapage)'],
  [{ kind: 'NOTE', value: 8, makeupValue: 0 }, '0 / 20 (rattrapage)'],
  [{ kind: 'NOTE' }, '- / 20'],
  [{ kind: 'ABS_NJ' }, 'Absent(e), non justifié'],
  [{ kind: 'RETIRE' }, 'RETIRE'],
  [null, 'Pas de note'],
])('the grade %j reads "%s"', (grade, read) => {
  expect(gradeOf({ grade, max: 20 })).toBe(read);
});

// No grade is passed, so the rows differ only in what follows it.
test.each([
  ['VALIDEE', '05/03/2025 · Dictée : Pas de note'],
  ['SAISIE', '05/03/2025 · Dictée : Pas de note (Saisie en cours)'],
  ['ARCHIVEE', '05/03/2025 · Dictée : Pas de note (ARCHIVEE)'],
])('an evaluation in status %s', (status, line) => {
  expect(evaluationLine({ heldOn: '2025-03-05T00:00:00Z', title: 'Dictée', status })).toBe(line);
});

// An average of 0 is a result: FRA stays while LAT goes. Period 3 stays for its general average
// alone.
test('a period without evaluation nor average is left out, and so is such a subject', () => {
  const nothing = { code: 'LAT', evaluations: [], average: null };
  const graded = { code: 'FRA', evaluations: [], average: 0 };
  const periods = [
    { ordinal: 1, subjects: [nothing, graded] },
    { ordinal: 2, subjects: [nothing], general: null },
    { ordinal: 3, general: { average: 12 } },
  ];
  expect(filledPeriods(periods)).toMatchObject([
    { ordinal: 1, subjects: [graded] },
    { ordinal: 3, subjects: [] },
  ]);
});
