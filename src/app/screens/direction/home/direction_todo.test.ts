/*
 * Pins down which rows `directionTodo` lists and what it calls clear, together with
 * `lateEvaluations` and `onboardingOf`. The cases of the list start from sources that are null or
 * zero and fill in those they are about, so a row can be traced to its source. `shown` keeps title
 * and target where the rest of a row does not matter.
 */
import { describe, expect, test } from 'vitest';
import { directionTodo, lateEvaluations, type TodoSources } from './direction_todo';
import { onboardingOf } from './onboarding';

const nothing: TodoSources = {
  tasks: null,
  dashboard: null,
  check: null,
  home: null,
  late: 0,
  finance: null,
};
const tasks = (...items: [code: string, count: number, priority?: number, link?: string][]) => ({
  items: items.map(([code, count, priority, link]) => ({ code, count, priority, link })),
});
/**
 * Keeps the order of the rows, which the expectations rely on.
 */
const shown = (sources: Partial<TodoSources>) =>
  directionTodo({ ...nothing, ...sources }).rows.map(({ title, target }) => [title, target]);

test('without any answer nothing waits and nothing is said to be clear', () => {
  expect(directionTodo(nothing)).toEqual({ rows: [], clear: '' });
});

test('the tasks of the school come in its order of priority; unknown ones are left out', () => {
  // Appeals and payments share priority 1 and stay in the order given, since sorting is stable;
  // absences, with priority 2, move from first to last.
  const counted = tasks(
    ['ABSENCES_TO_CONFIRM', 3, 2],
    ['NEW_CODE', 4],
    ['APPEALS_OPEN', 2, 1],
    ['PAYMENTS_PENDING', 1, 1],
  );
  expect(shown({ tasks: counted })).toEqual([
    ['2 recours ouverts', 'computer'],
    ['1 paiement électronique à confirmer', 'computer'],
    ['3 absences à confirmer', 'absences'],
  ]);
});

test.each([
  [['GRADES_TO_VALIDATE', 'DOCUMENTS_TO_VALIDATE'], 'aucune note ni document à valider'],
  [['DOCUMENTS_TO_VALIDATE', 'GRADES_TO_VALIDATE', 'ASSIGNMENTS_TO_VALIDATE'], 'rien à valider'],
  [
    ['JUSTIFICATIONS_PENDING', 'ABSENCES_TO_CONFIRM'],
    'aucune absence à confirmer, aucun justificatif en attente',
  ],
])('%j without any is %s', (codes, expected) => {
  // The return type keeps each pair a tuple; without it TypeScript would infer an array of mixed
  // strings and numbers, which `tasks` does not accept.
  const clear = tasks(...codes.map((code): [string, number] => [code, 0]));
  expect(directionTodo({ ...nothing, tasks: clear }).clear).toBe(expected);
});

test('no group of tasks is called empty beside one of it that waits', () => {
  const requests = ['APPEALS_OPEN', 'GRADE_CORRECTIONS', 'PAYMENTS_PENDING', 'FINANCE_REQUESTS_PENDING'];
  // `first` is the count of `APPEALS_OPEN`; the three other requests stay at zero. With 1 there,
  // the sentence for the group disappears altogether.
  const clear = (first: number) =>
    directionTodo({
      ...nothing,
      tasks: tasks(...requests.map((code, place): [string, number] => [code, place === 0 ? first : 0])),
    }).clear;
  expect([clear(0), clear(1)]).toEqual(['aucune demande en attente', '']);
});

describe('fees', () => {
  // One pupil gives the singular title, and XAF is written FCFA. The two tasks below have no
  // address, so it is their ids that get them dropped beside the finance figures.
  const finance = { overdue: 45_000, studentsWithOverdue: 1, currency: { code: 'XAF' } };
  const home = {
    tasks: ['ecole.relancer', 'ecole.impayes'].map((id) => ({ id, label: id, counter: { count: 1 } })),
  };

  test('are told once', () => {
    const { rows } = directionTodo({ ...nothing, finance, home });
    expect(rows.map(({ title, text }) => [title, text])).toEqual([
      ['1 élève a une échéance dépassée', '45\u202F000 FCFA échus non réglés'],
    ]);
  });

  test('come from the tasks of the day for who does not see the figures', () => {
    expect(shown({ home })).toEqual([
      ['ecole.relancer', 'relancer'],
      ['ecole.impayes', 'relancer'],
    ]);
  });
});

test('a task of the day that another row leads to is left out, whatever follows in its address', () => {
  // Task `a` shares its path with the absences row, `c` shares its path with `b` just before it,
  // and `e` counts zero. `d` has no address to compare and is therefore kept.
  const home = {
    tasks: [
      { id: 'a', label: 'même page', to: '/vie-scolaire#jour', counter: { count: 2 } },
      { id: 'b', label: 'autre page', to: '/autre', counter: { count: 2 } },
      { id: 'c', label: 'encore', to: '/autre?x=1', counter: { count: 2 } },
      { id: 'd', label: 'sans page', counter: { count: 2 } },
      { id: 'e', label: 'rien à faire', counter: { count: 0 } },
    ],
  };
  // The query here and the fragment of task `a` are both cut, which leaves `/vie-scolaire` on each
  // side. The row this task makes comes first, hence the `slice(1)` below.
  const counted = tasks(['ABSENCES_TO_CONFIRM', 1, 0, '/vie-scolaire?onglet=absences']);
  expect(shown({ tasks: counted, home }).slice(1)).toEqual([
    ['autre page', 'computer'],
    ['sans page', 'computer'],
  ]);
});

test('the check, the alerts and the full classes each have their row', () => {
  const check = { alerts: [{ title: 'A' }, { title: 'B' }, { title: 'C' }] };
  // `OTHER` is not among the system alerts and makes no row.
  const dashboard = {
    alerts: [
      { code: 'SYNC_SILENT', message: 'Un appareil se tait' },
      { code: 'OTHER', message: 'x' },
    ],
    enrollment: { available: true, overCapacity: [{ classCode: '6e A', enrolled: 61, capacity: 60 }] },
  };
  const { rows } = directionTodo({ ...nothing, check, dashboard, late: 2 });
  expect(rows.map(({ title, text }) => [title, text])).toEqual([
    [
      '2 évaluations passées non transmises',
      'La saisie des notes n’est pas terminée : relancez l’enseignant',
    ],
    ['3 points à corriger', 'A · B…'],
    ['Un appareil se tait', 'Synchronisation'],
    ['1 classe en sureffectif', '6e A (61/60)'],
  ]);
  // An empty list of alerts is an answer, unlike a null check, and so can be called clear.
  expect(directionTodo({ ...nothing, check: { alerts: [] } }).clear).toBe('aucun point à corriger');
});

test('an evaluation is late from the day after it was held, until its grades are handed in', () => {
  const held = (heldOn: string, status = 'SAISIE') => ({ heldOn, status });
  // Both open statuses count, and yesterday is already late. The two are passed in reverse below,
  // so that the oldest first order is really tested.
  const late = [held('2024-05-10', 'PLANIFIEE'), held('2024-05-11')];
  // In turn: held today; held today with an hour, which sorts after the bare date; already
  // validated; and a date of 8 characters, too short to be compared as text.
  const others = [
    held('2024-05-12'),
    held('2024-05-12T08:00'),
    held('2024-05-01', 'VALIDEE'),
    held('2024-5-1'),
  ];
  expect(lateEvaluations([late[1]!, ...others, late[0]!], '2024-05-12')).toEqual(late);
});

test('the first settings that concern the school are counted, unless it counts them', () => {
  // The `na` step does not concern the school, which leaves 3 steps, 2 of them done.
  const steps = ['done', 'todo', 'na', 'done'].map((state) => ({ state }));
  expect(onboardingOf({ steps })).toEqual({ doneCount: 2, total: 3, finished: false });
  expect(onboardingOf({ steps, total: 10, finishedAt: '2024-05-12' })).toMatchObject({
    total: 10,
    finished: true,
  });
});
