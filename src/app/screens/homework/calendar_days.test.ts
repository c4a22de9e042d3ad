/*
 * Checks that the dots and the lines of a day agree, by running both over one small month.
 */
import { expect, test } from 'vitest';
import { CONTROL, DUE, EVENT, GIVEN, linesOf, marksOf, monthOf } from './calendar_days';

/**
 * The answer names no month, so `monthOf` keeps all exams and tests. The event without a date must
 * not show up on a tested day.
 */
const month = monthOf({
  homework: [{ subject: 'Anglais', title: 'Colours', lessonDate: '2025-03-10', dueOn: '2025-03-12' }],
  exams: [{ exam: 'Compositions', subject: 'Français', day: '2025-03-20' }],
  tests: [
    { subject: 'Anglais', day: '2025-03-12', starts: '08:00', ends: '09:00' },
    { typeLabel: 'Interrogation', subject: 'Mathématiques', day: '2025-03-20', starts: '10:00' },
  ],
  events: [{ from: '2025-03-21T17:30:00Z', label: 'Réunion des parents' }, { label: 'Sans date' }],
});

// Dots follow the order due, given, tests, events. Two tests on 20 March give two equal dots: they
// are not merged. A day without anything has no entry in the map, but an empty list of lines.
test.each([
  ['2025-03-10', [GIVEN], ['Anglais - Colours (donné)']],
  ['2025-03-12', [DUE, CONTROL], ['Anglais - Colours (à rendre)', 'Devoir d’Anglais 08:00–09:00']],
  ['2025-03-20', [CONTROL, CONTROL], ['Compositions - Français', 'Interrogation de Mathématiques 10:00']],
  ['2025-03-21', [EVENT], ['Réunion des parents']],
  ['2025-03-22', undefined, []],
])('%s has its dots, and a line for each', (day, marks, lines) => {
  expect(marksOf(month).get(day)).toEqual(marks);
  expect(linesOf(month, day)).toEqual(lines);
});
