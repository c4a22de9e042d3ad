/*
 * Checks the lists of waiting tasks for three audiences: the presidency, a dean and the
 * registrar's office. Small partial answers go through the real builders, and the tests compare
 * the rows with the closing sentence about what is not waiting. A recurring rule is that null
 * means nobody answered, so nothing may be claimed, while an empty object is an answer with
 * nothing in it. Rights are passed separately, to show that they change the rows, the actions and
 * the sentence.
 */
import { describe, expect, test } from 'vitest';
import type { AcademyAnswers } from '../academy_data';
import { doyenTodo } from './doyen_todo';
import { presidenceTodo } from './presidence_todo';
import { scolariteTodo, scolPipeline } from './scolarite_todo';

/**
 * Each test overrides only the answers it is about; the rest stay null and so add neither rows nor
 * clauses.
 */
const nothing: AcademyAnswers = {
  overview: null,
  scolarite: null,
  finances: null,
  vacations: null,
  check: null,
};
/**
 * All rights are granted by default, so a test about missing rights has to pass them explicitly.
 */
const president = (answers: Partial<AcademyAnswers>, may = { check: true, waive: true }) =>
  presidenceTodo({ ...nothing, ...answers }, may);
const dean = (answers: Partial<AcademyAnswers>, remind = true) =>
  doyenTodo({ ...nothing, ...answers }, { remind });

test('without any answer nothing waits, and nothing is said to be clear', () => {
  const none = { rows: [], clear: '' };
  expect([president({}), dean({}), scolariteTodo(null)]).toEqual([none, none, none]);
});

describe('curricula', () => {
  // The position in this list matters: the last task has no version, programme or path, so its key
  // falls back to its index, 5. Inserting a task before it changes the expected key.
  const overview = {
    programs: [{ id: 'p1', name: 'Droit' }],
    tasks: [
      {
        kind: 'APPROUVER',
        title: 'Approuver',
        sub: 'Licence Chimie · version 3',
        versionId: '41',
        programId: 'p1',
      },
      { kind: 'ATTENTE', title: 'Maquette Licence Informatique en attente d’approbation' },
      { kind: 'TRAITER', title: 'UE', to: '/academy/inscriptions-ue', icon: 'send' },
      { kind: 'CREER', programId: 'p1', canRelance: true, headName: 'Mme Koffi' },
      { kind: 'CREER', programId: 'p2', canWrite: false },
      { kind: 'AUTRE' },
    ],
  };

  test('each has its row, unless somebody else has to decide', () => {
    // Two of the six tasks give no row here: ATTENTE is left to the sentence, and the programme p2
    // can be neither reminded about nor written by this person.
    expect(president({ overview }).rows).toMatchObject([
      { key: 'APPROUVER-41', text: 'Licence Chimie · à comparer avec la version en vigueur' },
      { key: 'TRAITER-/academy/inscriptions-ue', icon: 'send', target: 'ue' },
      {
        key: 'CREER-p1',
        title: 'Droit n’a pas de maquette',
        text: 'les inscriptions aux UE resteront fermées · responsable : Mme Koffi',
        target: 'relanceResponsable',
        programId: 'p1',
      },
      { key: 'AUTRE-5', action: 'Proposer' },
    ]);
    expect(president({ overview }).clear).toBe('la maquette Licence Informatique attend une autre personne');
  });

  test('a dean creates the one that is missing', () => {
    // The same task for p1 that the presidency answers with a reminder becomes a creation here,
    // because doyenTodo does not offer reminders for curricula.
    const { rows, clear } = dean({ overview });
    expect(rows.find(({ key }) => key === 'CREER-p1')).toMatchObject({
      action: 'Créer la maquette',
      target: 'computer',
    });
    // Nothing is said about enrolments to validate, since the registrations were not answered. The
    // TRAITER task leads to another path than equivalences, so that clause remains.
    expect(clear).toBe(
      'aucune équivalence en attente, la maquette Licence Informatique attend la présidence',
    );
  });

  test.each([
    [0, 'les inscriptions aux UE resteront fermées'],
    [1, '1 étudiant inscrit ne peut pas choisir leurs UE'],
    [1200, '1\u202F200 étudiants inscrits ne peuvent pas choisir leurs UE'],
  ])('a missing one holds up %i students', (n, text) => {
    // The count is found by matching programId with that of the task. The overview lists no
    // programmes, which is why the title falls back to "Une mention". The largest case also fixes
    // the narrow no-break space between thousands.
    const scolarite = { breakdown: { byProgram: [{ programId: 'p2', n }] } };
    const tasks = [{ kind: 'CREER', programId: 'p2' }];
    expect(dean({ overview: { tasks }, scolarite }).rows).toMatchObject([
      { title: 'Une mention n’a pas de maquette', text },
    ]);
  });
});

describe('hours of adjunct lecturers', () => {
  const task = (key: string) => ({ key, label: `À faire : ${key}`, sub: 'par vous' });
  // The total of 4 comes from the kpis, while the names come from the units: Maths has nothing to
  // confirm and is left out, and Physique has no id, so it can be named but not reminded.
  const vacations = {
    tasks: ['confirm', 'dept', 'bareme', 'dir'].map(task),
    kpis: { toConfirm: 4, toDept: 1 },
    units: [
      { id: 'c', name: 'Chimie', toConfirm: 3 },
      { id: 'm', name: 'Maths', toConfirm: 0 },
      { name: 'Physique', toConfirm: 1 },
    ],
  };

  test('each profile has its own tasks', () => {
    // The tasks confirm and dept are in the answer but not in the presidency's wording, so they
    // vanish. The task dir is something to approve, which silences the closing clause.
    const { rows, clear } = president({ vacations });
    expect(rows.map(({ key, title, action }) => [key, title, action])).toEqual([
      ['vac-bareme', 'À faire : bareme', 'Ouvrir le barème'],
      ['vac-dir', 'À faire : dir', 'Valider'],
    ]);
    expect(clear).toBe('');
    // Opening the scale is not an approval, so with this task alone the sentence still says that
    // nothing waits for one.
    expect(president({ vacations: { tasks: [task('bareme')] } }).clear).toBe(
      'aucun barème ni état de service à approuver',
    );
  });

  test('a dean reminds the departments, where that is allowed and there is one to remind', () => {
    const confirm = {
      title: '4 séances passées ne sont pas confirmées',
      text: 'Chimie, Physique · sans confirmation, elles ne comptent pas dans les états de service',
    };
    expect(dean({ vacations }).rows).toMatchObject([
      { ...confirm, action: 'Relancer le département', target: 'relanceSeances' },
      { title: 'Valider 1 état de service pour le département' },
    ]);
    const onComputer = { action: 'Voir les séances', target: 'computer' };
    // Without the right to remind, or with no department to remind, the row stays and only its
    // action falls back to viewing the sessions on a computer.
    expect(dean({ vacations }, false).rows[0]).toMatchObject({ ...confirm, ...onComputer });
    expect(dean({ vacations: { ...vacations, units: [] } }).rows[0]).toMatchObject(onComputer);
  });
});

test('waivers and points to correct wait for whoever may decide on them', () => {
  const finances = { counts: { waivers: 2 } };
  // Three alerts make a title that counts them all and a text that names the first two, followed
  // by an ellipsis.
  const check = { alerts: ['A', 'B', 'C'].map((title) => ({ title })) };
  expect(president({ finances, check }).rows).toMatchObject([
    { title: 'Décider 2 dérogations au quitus' },
    { title: '3 points à corriger', text: 'A · B…', target: 'controle' },
  ]);
  // Empty objects count as answers here: zero waivers and zero alerts may be stated, which null
  // would not allow.
  const clear = { finances: {}, check: {} };
  expect(president(clear).clear).toBe('aucune dérogation au quitus en attente, aucun point à corriger');
  // Without the right to decide, two pending waivers give no row, and the sentence doesn't claim
  // that there are none.
  expect(president({ finances }, { check: false, waive: false })).toEqual({ rows: [], clear: '' });
});

test('a department that teaches nothing is told, one that nobody counts is not', () => {
  // A count of 0 is a known absence of programmes; a missing count is not, so d2 gives no row.
  const byUnit = [
    { id: 'd1', name: 'Département Chimie', programs: 0 },
    { id: 'd2', name: 'Département Maths' },
  ];
  expect(dean({ overview: { byUnit } }).rows.map(({ title }) => title)).toEqual([
    'Le département Chimie n’a aucune mention',
  ]);
});

test('the registrar’s office reads how many of each kind, and what it has none of', () => {
  // A known kind gets its title from the count and ignores the title sent, here "x"; an unknown
  // kind keeps the one sent and shows no count.
  const tasks = [
    { kind: 'VALIDER_IA', n: 3, title: 'x', sub: 'à relancer' },
    { kind: 'CARTES', n: 1 },
    { kind: 'AUTRE', n: 2, title: 'Archiver' },
  ];
  const { rows, clear } = scolariteTodo({ tasks });
  expect(rows.map(({ title, text }) => [title, text])).toEqual([
    ['Valider 3 inscriptions administratives', 'À relancer'],
    ['Imprimer 1 carte d’étudiant', ''],
    ['Archiver', ''],
  ]);
  // Cards are missing from the sentence because they have a row.
  expect(clear).toBe('aucune inscription aux UE renvoyée, aucune équivalence en attente');
});

test('only registering again is left out of the steps when it concerns nobody', () => {
  const step = (key: string, total: number) => ({ key, total });
  const steps = (...pipeline: object[]) => scolPipeline({ pipeline }).map(({ key }) => key);
  // A total of zero hides REINSCRIPTION but not IA.
  expect(steps(step('REINSCRIPTION', 0), step('IA', 0))).toEqual(['IA']);
  expect(steps(step('REINSCRIPTION', 5))).toEqual(['REINSCRIPTION']);
});
