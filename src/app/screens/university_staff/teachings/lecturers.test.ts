/*
 * Checks the short texts made from a lecturer's record, and which lecturers are flagged as
 * doubtful.
 */
import { expect, test } from 'vitest';
import { choiceLine, isDoubtful, lecturerInitials, lecturerLine } from './lecturers';

// A leading title is skipped, even in lower case, and the next two words give the letters: JM, not
// JA.
test.each([
  ['Pr Jean Marc Assi', 'JM'],
  ['mme Tano', 'T'],
  ['Drissa Koné', 'DK'],
  ['', ''],
])('the initials of "%s" are "%s"', (name, expected) => {
  expect(lecturerInitials(name)).toBe(expected);
});

const signed = {
  category: 'VACATAIRE',
  contract: { state: 'SIGNE', label: 'Contrat signé', hours: 40 },
  plannedHours: 12,
};
const permanent = { categoryLabel: 'Permanent', gradeLabel: 'Professeur', plannedHours: 210.5 };

// The same object serves as both arguments of `lecturerLine`. An adjunct without a contract and a
// lecturer past the hours due are the doubtful ones.
test.each([
  [signed, 'Vacataire · contrat signé · 12 / 40 h', 'Vacataire · contrat signé · charge 12 h', false],
  [{ category: 'VACATAIRE' }, 'Vacataire · sans contrat', 'Vacataire · sans contrat · charge 0 h', true],
  [permanent, 'Permanent · Professeur', 'Permanent · Professeur · charge 210,5 h', false],
  [{ category: 'PERMANENT', overDue: true }, '', 'charge 0 h (au-delà du service dû)', true],
])('of %j', (teacher, teaching, choice, doubtful) => {
  expect([lecturerLine(teacher, teacher), choiceLine(teacher), isDoubtful(teacher)]).toEqual([
    teaching,
    choice,
    doubtful,
  ]);
});
