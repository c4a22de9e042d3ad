/*
 * Checks which rows are made from the school's answers, in which order and in which words. Each
 * case starts from answers that are all null and fills in only what it is about, so no other part
 * adds a row. A row is flattened to its title, subtitle and action, and the whole list is
 * compared, which also catches a row too many.
 */
import { expect, test } from 'vitest';
import type { FollowUp } from './follow_up_load';
import { followUpRows } from './follow_up_rows';

const NOTHING: FollowUp = {
  schoolId: null,
  evaluations: null,
  teaching: null,
  appreciations: null,
  corrections: null,
  commonTests: null,
  unread: null,
  vacation: null,
  lateExits: null,
  problem: null,
};
/**
 * Fixed, so that what is due doesn't depend on the day the tests run. An evaluation held on this
 * very day is due.
 */
const TODAY = '2025-03-05';

const dictation = { id: 'e', status: 'PLANIFIEE', heldOn: TODAY, title: 'Dictée', target: '6e A' };
/**
 * The copies are identical, so these cases test how many rows there are and not their order.
 */
const evaluations = (many: number) => Array.from({ length: many }, () => dictation);
/**
 * Class a has 30 pupils in the teaching below, while b has no number, which leaves "sur 30" out of
 * its row.
 */
const entered = (graded: number, classId = 'a') => [{ ...dictation, status: 'SAISIE', graded, classId }];
const teaching = { classes: [{ id: 'a', students: 30 }, { id: 'b' }] };
const dictationRow = 'Saisir les notes : Dictée | 6e A · 05/03 | Saisir';
const OTHERS = 'à saisir | Évaluations passées dont les notes ne sont pas encore soumises. | Voir';
const URGENT = '(sortie sans autorisation, absences répétées, incident grave…). | Lire';
/**
 * One item is enough for the row to appear; without items it stays away, whatever the totals say.
 */
const corrections = (totals: object) => ({ items: [{}], totals });

// Three unread notifications with one urgent give 1 in the first row and 3 - 1 = 2 in the last.
// Five evaluations give three rows and one more for the other two. Of three evaluations, the one
// sent back comes first although it is of 05/03, then that of 01/03, then the other of 05/03. A
// cancelled common test counts for neither task, so two to watch and one cancelled to correct give
// 2 and 0.
test.each<[string, Partial<FollowUp>, string[]]>([
  ['nothing', {}, []],
  [
    'one urgent notification among three',
    { unread: { unread: 3, urgent: 1 } },
    [
      `Alertes urgentes | 1 notification urgente non lue ${URGENT}`,
      '2 notifications non lues | Informations de l’établissement. | Lire',
    ],
  ],
  [
    'urgent notifications alone, before all else',
    { unread: { unread: 3, urgent: 3 }, evaluations: evaluations(1) },
    [`Alertes urgentes | 3 notifications urgentes non lues ${URGENT}`, dictationRow],
  ],
  [
    'four evaluations',
    { evaluations: evaluations(4) },
    [dictationRow, dictationRow, dictationRow, `1 autre évaluation ${OTHERS}`],
  ],
  [
    'five evaluations',
    { evaluations: evaluations(5) },
    [dictationRow, dictationRow, dictationRow, `2 autres évaluations ${OTHERS}`],
  ],
  [
    'evaluations of tomorrow, of no day, or submitted',
    {
      evaluations: [
        { ...dictation, heldOn: '2025-03-06' },
        { ...dictation, heldOn: null },
        { ...dictation, status: 'SOUMISE' },
      ],
    },
    [],
  ],
  [
    'one that was sent back, before older ones',
    {
      evaluations: [
        dictation,
        { ...dictation, heldOn: '2025-03-01', subjectName: 'Français' },
        { ...dictation, returnedReason: 'Deux absents notés.' },
      ],
    },
    [
      'Corriger la saisie : Dictée | 6e A · 05/03 · renvoyée : Deux absents notés. | Corriger',
      'Saisir les notes : Dictée | 6e A · Français · 01/03 | Saisir',
      dictationRow,
    ],
  ],
  [
    'grades not begun',
    { evaluations: entered(0), teaching },
    ['Terminer la saisie : Dictée | 6e A · 05/03 · 0 note saisie sur 30 | Poursuivre'],
  ],
  [
    'some grades in a class of unknown size',
    { evaluations: entered(12, 'b'), teaching },
    ['Terminer la saisie : Dictée | 6e A · 05/03 · 12 notes saisies | Poursuivre'],
  ],
  ['appreciations that nobody has to write', { appreciations: { total: 4, items: [{ toWrite: 0 }] } }, []],
  [
    'common tests',
    {
      commonTests: [
        { task: 'A_SURVEILLER' },
        { task: 'A_CORRIGER', status: 'ANNULE' },
        { task: 'A_SURVEILLER', status: 'PUBLIE' },
      ],
    },
    ['Devoirs communs | 2 à surveiller · 0 à corriger | Voir'],
  ],
  ['common tests that were cancelled', { commonTests: [{ task: 'A_CORRIGER', status: 'ANNULE' }] }, []],
  [
    'corrections all done',
    { corrections: corrections({ copies: 10, done: 10 }) },
    ['Mes corrections | 10 copie(s) notée(s) sur 10 · 0 en attente | Ouvrir'],
  ],
  [
    'copies to mark again',
    { corrections: corrections({ copies: 10, done: 8, pending: 0, toRevise: 2 }) },
    ['Mes corrections | 8 copie(s) notée(s) sur 10 · 0 en attente · 2 à reprendre | Corriger'],
  ],
  ['no paper to correct', { corrections: { items: [], totals: { pending: 3 } } }, []],
  [
    'a contract',
    { vacation: { toSign: 1 } },
    ['Contrat de vacation à signer | Lisez votre contrat, puis donnez votre accord en ligne. | Signer'],
  ],
])('what a teacher has to do with %s', (_, read, rows) => {
  // With false, the unread row speaks of the "établissement" and not of the university.
  const shown = followUpRows({ ...NOTHING, ...read }, TODAY, false);
  // Kind, tags and total are not compared here; the next test looks at the tags and the total.
  expect(shown.map(({ title, subtitle, action }) => `${title} | ${subtitle} | ${action}`)).toEqual(rows);
});

// 5e B comes twice and is added up as 3 + 2 = 5, at the place where it first appeared. 6e A has
// nothing to write and gets no tag.
test('appreciations are counted by class, in the order of the school', () => {
  const items = [
    { classCode: '5e B', toWrite: 3, periodName: 'Trimestre 2' },
    { classCode: '6e A', toWrite: 0 },
    { classCode: '3e C', toWrite: 1 },
    { classCode: '5e B', toWrite: 2 },
  ];
  const [row] = followUpRows({ ...NOTHING, appreciations: { total: 6, items } }, TODAY, false);
  expect(row).toMatchObject({ total: 6, tags: ['5e B · 5', '3e C · 1'] });
  // The period is that of the first class with something left, here 5e B.
  expect(row!.subtitle).toMatch(/^Trimestre 2 · la rédaction se fait sur ordinateur/);
});
