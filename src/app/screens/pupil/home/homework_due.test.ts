/*
 * Checks which lessons count as homework still due on a given day.
 */
import { expect, test } from 'vitest';
import { homeworkDue } from './homework_due';

test('homework counts until the day on which it is due, that day included', () => {
  const lessons = [
    { homework: 'Exercice 3', dueOn: '2025-03-05' },
    { homework: 'Lire le chapitre 2', dueOn: '2025-03-12' },
    { homework: 'Déjà rendu', dueOn: '2025-03-04' },
    { homework: 'Sans date' },
    { homework: null, dueOn: '2025-03-12' },
  ];
  // The 5th and the 12th count; the others are past, undated or without homework.
  expect(homeworkDue({ lessons }, '2025-03-05')).toBe(2);
  expect(homeworkDue({}, '2025-03-05')).toBe(0);
});
