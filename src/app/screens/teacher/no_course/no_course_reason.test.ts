/*
 * Checks the sentence chosen for each kind of diagnostic, and the order in which the causes are
 * weighed.
 */
import { expect, test } from 'vitest';
import { noCourseReason } from './no_course_reason';

// Some rows carry two causes to fix which one wins: leave beats a pending assignment, and a
// pending one beats a coming start date. A null diagnostic gives the general sentence.
test.each([
  [null, 'Aucun cours affecté aujourd’hui.'],
  [
    { status: 'EN_CONGE', pending: 1 },
    'Votre dossier du personnel n’est pas actif aujourd’hui (en conge) : vos cours sont suspendus.',
  ],
  [
    { status: 'ACTIF', pending: 1, upcoming: '2025-03-05' },
    'Votre affectation est en attente de validation par la direction : vos cours apparaîtront dès qu’elle sera validée.',
  ],
  [
    { pending: 0, upcoming: '2025-03-05' },
    'Votre affectation commence le 05/03/2025 : vos cours apparaîtront à partir de cette date.',
  ],
  [
    { status: 'ACTIF' },
    'Aucune affectation à votre nom : demandez à la direction de vous attribuer vos classes (Organisation pédagogique › Qui enseigne quoi).',
  ],
])('%j reads as "%s"', (diagnostic, reason) => {
  expect(noCourseReason({ diagnostic }, false)).toBe(reason);
});

// The pattern is anchored at the end, so the menu path that schools get after "classes" must not
// follow here.
test('a university assigns teachings', () => {
  expect(noCourseReason({ diagnostic: {} }, true)).toMatch(/attribuer vos enseignements\.$/);
});
