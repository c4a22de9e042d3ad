/*
 * Checks to whom a report card is given when only the name written on it tells, and which
 * documents count as report cards. The siblings used have names that contain one another, such as
 * Anne in Marianne.
 */
import { expect, test } from 'vitest';
import { reportCardsOf } from './report_cards';

const child = (firstNames: string) => ({ firstNames, lastName: 'KOUASSI' });
const [anne, marianne, marie, claire] = ['Anne', 'Marianne', 'Marie', 'Marie Claire'].map(child);
/**
 * Has no `lastName`: the last name is found only inside `name`.
 */
const inFull = { firstNames: 'Marie', name: 'Marie KOUASSI' };
const named = (studentName: string | null, title = 'Bulletin', createdAt = '') => ({
  title,
  studentName,
  createdAt,
});

// Columns: whose card it is, what is expected, the child on show, the withheld sibling, the name
// on the document, and whether the child gets it.
test.each([
  ['Marianne’s', 'not Anne’s', anne, marianne, 'KOUASSI Marianne', false],
  ['Marie Claire’s', 'not Marie’s', marie, claire, 'Kouassi Marie Claire', false],
  ['Marie’s', 'hers', marie, claire, 'KOUASSI Marie', true],
  [
    'Marie Lou’s',
    'hers, not that of Marie, whose name comes in full',
    child('Marie Lou'),
    inFull,
    'KOUASSI Marie Lou',
    true,
  ],
  ['a report card with the last name alone', 'nobody’s', marie, claire, 'KOUASSI', false],
])('%s is %s, beside a child whose grades are withheld', (_, __, shown, withheld, name, expected) => {
  expect(reportCardsOf(shown!, [shown!, withheld!], [named(name)])).toHaveLength(expected ? 1 : 0);
});

test('an only child has all report cards of the family, the newest first', () => {
  // An only child gets the first two whatever name they bear, even none or "TRAORÉ". The other two
  // fail on their titles: "Reçu du bulletin" has the word, but not at its start. July then comes
  // before January.
  const documents = [
    named(null, 'RELEVÉ de notes', '2025-01-10T08:00:00Z'),
    named('TRAORÉ', 'Attestation de passage en 5e', '2025-07-01T08:00:00Z'),
    named('KOUASSI Anne', 'Attestation d’inscription', '2025-09-01T08:00:00Z'),
    named('KOUASSI Anne', 'Reçu du bulletin'),
  ];
  expect(reportCardsOf(anne!, [anne!], documents)).toEqual([documents[1], documents[0]]);
});
