import { expect, test } from 'vitest';
import { type TodoAnswers, type TodoItem, todoItems } from './todo_items';

/**
 * A Wednesday, so the 6th reads "Jeudi" and the 12th "Mercredi" in the expected texts.
 */
const TODAY = '2025-03-05';
const CHILD = { studentId: 'el-1', firstNames: 'Yao Emmanuel', lastName: 'KOUASSI' };
const nothing: TodoAnswers = {
  payments: null,
  requests: null,
  homework: null,
  calendar: null,
  documents: null,
};

/**
 * The sibling stands first and owes 999, so taking the first entry instead of the child's own
 * would show in the title.
 */
const fees = (overdue: number, ...lines: object[]): Partial<TodoAnswers> => ({
  payments: {
    currency: { code: 'XOF' },
    children: [
      { studentId: 'el-2', financeRight: true, account: { summary: { overdue: 999 } } },
      { studentId: 'el-1', financeRight: true, account: { summary: { overdue }, lines } },
    ],
  },
});
/**
 * `rest` comes last so that a case can replace the category or add a label.
 */
const line = (dueDate: string, remaining = 20_000, rest = {}) => ({
  category: 'Scolarité',
  dueDate,
  remaining,
  ...rest,
});
const lessons = (...all: object[]) => ({ homework: { lessons: all } });
const due = (dueOn: string, subject: string | null) => ({ homework: 'Exercice 4', dueOn, subject });
const tests = (...all: object[]) => ({ calendar: { tests: all } });
const DECLARE = 'Déclarer un paiement';

// Several cases sit right on a limit. A fee due on 19/03 is 14 days away and shows, one due on
// 20/03 does not; a test on 12/03 is seven days away and shows, one on 13/03 does not. For late
// fees, the line of 15/01 has nothing left to pay and that of 09/03 is not yet due, so 01/02 is
// the oldest open one. Homework counts pieces but names a subject once: Maths, Anglais, Maths
// gives 3 and "Maths, Anglais".
test.each<[string, Partial<TodoAnswers>, [title: string, subtitle: string][]]>([
  ['nothing at all', {}, []],
  [
    'late fees, named by the oldest line',
    fees(50_000, line('2025-03-09'), line('2025-02-20'), line('2025-01-15', 0), line('2025-02-01')),
    [['50\u202f000 FCFA en retard', `Scolarité · échéance du 01/02 · ${DECLARE}`]],
  ],
  ['late fees without an open line', fees(50_000), [['50\u202f000 FCFA en retard', DECLARE]]],
  [
    'a fee due in 14 days',
    fees(0, line('2025-03-19', 20_000, { category: null, label: 'Cantine', installmentLabel: 'Mars' })),
    [['20\u202f000 FCFA à payer avant le 19/03', `Cantine · Mars · ${DECLARE}`]],
  ],
  [
    'all that is due on the first day of them',
    fees(0, line('2025-03-12', 5000, { category: 'Transport' }), line('2025-03-12'), line('2025-03-13')),
    [['25\u202f000 FCFA à payer avant le 12/03', `Transport, Scolarité · ${DECLARE}`]],
  ],
  ['a fee due in 15 days', fees(0, line('2025-03-20')), []],
  [
    'fees that are not for this person to see',
    { payments: { children: [{ studentId: 'el-1', account: { summary: { overdue: 50_000 } } }] } },
    [],
  ],
  [
    'only this child’s requests that wait for an answer',
    {
      requests: [
        { id: 'd1', studentId: 'el-1', status: 'COMPLEMENTS', title: 'inscription à la cantine' },
        { id: 'd2', studentId: 'el-1', status: 'COMPLEMENTS', ref: 'DEM-7' },
        { id: 'd3', studentId: 'el-1', status: 'EN_EXAMEN' },
        { id: 'd4', studentId: 'el-2', status: 'COMPLEMENTS' },
      ],
    },
    [
      ['Un complément est demandé', 'Inscription à la cantine · répondre'],
      ['Un complément est demandé', 'Demande DEM-7 · répondre'],
    ],
  ],
  [
    'tests of the next seven days',
    tests(
      { id: 1, day: '2025-03-13', subject: 'Anglais' },
      { id: 2, day: '2025-03-12', starts: '08:00', ends: '09:00', subject: 'Histoire' },
      { id: 3, day: '2025-03-06', starts: '10:00', exam: 'Brevet blanc' },
    ),
    [
      ['Contrôle de Brevet blanc', 'Jeudi 6 mars · 10:00'],
      ['Contrôle d’Histoire', 'Mercredi 12 mars · 08:00 – 09:00'],
    ],
  ],
  [
    'homework for today and tomorrow',
    lessons(
      due('2025-03-06', 'Maths'),
      due('2025-03-06', 'Anglais'),
      due('2025-03-06', 'Maths'),
      due('2025-03-05', null),
      due('2025-03-07', 'Maths'),
      { dueOn: '2025-03-05', subject: 'Sans travail' },
    ),
    [
      ['1 devoir pour aujourd’hui', ''],
      ['3 devoirs pour demain', 'Maths, Anglais'],
    ],
  ],
  [
    'report cards that nobody opened, of this child or of no one in particular',
    {
      documents: [
        { title: 'BULLETIN du trimestre 1', studentName: '' },
        { title: 'Bulletin annuel', studentName: 'Kouassi Yao Emmanuel' },
        { title: 'Bulletin lu', studentName: null, openedAt: '2025-03-01' },
        { title: 'Bulletin d’un autre', studentName: 'KOUASSI Yaovi Emmanuel' },
        { title: 'Certificat', studentName: null },
      ],
    },
    [
      ['Nouveau bulletin disponible', 'BULLETIN du trimestre 1 · à consulter'],
      ['Nouveau bulletin disponible', 'Bulletin annuel · à consulter'],
    ],
  ],
])('what is to be done: %s', (_, answers, expected) => {
  // Only the answers a case names replace the nulls of `nothing`.
  const items = todoItems({ ...nothing, ...answers }, CHILD, TODAY);
  expect(items.map(({ title, subtitle }) => [title, subtitle])).toEqual(expected);
});

test('the most pressing comes first, and each thing leads to where it is done', () => {
  const all = {
    ...nothing,
    ...fees(50_000),
    ...tests({ id: 1, day: TODAY, subject: 'Maths' }),
    ...lessons(due(TODAY, 'Maths')),
    requests: [{ id: 7, studentId: 'el-1', status: 'COMPLEMENTS' }],
    documents: [{ title: 'Bulletin' }],
  };
  // The numeric id 7 has to come out as the string '7' in the target.
  expect(todoItems(all, CHILD, TODAY).map(({ kind, target }) => [kind, target])).toEqual<
    [TodoItem['kind'], TodoItem['target']][]
  >([
    ['paiement', 'paiements'],
    ['demande', { request: '7' }],
    ['controle', 'devoirs'],
    ['devoirs', 'devoirs'],
    ['bulletin', 'notes'],
  ]);
});

test('every date is counted from the school’s day', () => {
  // The school says 11 March while the caller says 5 March. From the 11th, the fee of the 25th is
  // exactly 14 days away and the homework of the 12th is for tomorrow; from the 5th, neither would
  // be listed.
  const answers = {
    ...nothing,
    ...fees(0, line('2025-03-25')),
    homework: { today: '2025-03-11', lessons: [due('2025-03-12', 'Maths')] },
  };
  expect(todoItems(answers, CHILD, TODAY).map(({ kind }) => kind)).toEqual(['paiement', 'devoirs']);
});
