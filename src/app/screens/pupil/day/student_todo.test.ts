/*
 * Checks the to-do list of a pupil against a fixed Saturday: until when a test is listed, how its
 * distance is worded, and which homework is counted. Day and time are passed in, so the results
 * don't depend on the real clock.
 */
import { expect, test } from 'vitest';
import { studentTodo } from './student_todo';

const TODAY = '2026-03-28';
const lesson = (subject: string, dueOn: string, homework: string | null = 'Exercice 4') => ({
  subject,
  dueOn,
  homework,
});

test.each<[string, object, string, string[]]>([
  [
    'a test until it begins',
    { day: TODAY, starts: '10:00' },
    '09:59',
    ['Samedi 28 mars · 10:00', 'aujourd’hui'],
  ],
  ['no test that has begun', { day: TODAY, starts: '10:00' }, '10:00', []],
  ['a test without an hour all day', { day: TODAY }, '23:59', ['Samedi 28 mars', 'aujourd’hui']],
  // The clocks change in the night before it, where they do.
  [
    'a test of tomorrow',
    { day: '2026-03-29', starts: '08:00' },
    '10:00',
    ['Dimanche 29 mars · 08:00', 'demain'],
  ],
  ['a test in a week', { day: '2026-04-04' }, '10:00', ['Samedi 4 avr.', 'dans 7 jours']],
  ['no later test', { day: '2026-04-05' }, '10:00', []],
])('a pupil is told of %s', (_, given, time, expected) => {
  // The same test is given both in the list and as the next one, yet one entry is expected: the
  // list must not show it twice.
  const control = { id: 'c1', subject: 'Histoire', ...given };
  const entries = studentTodo({ tests: [control], nextTest: control }, null, time, TODAY);
  expect(entries.flatMap(({ detail, when }) => [detail, when])).toEqual(expected);
});

test('homework counts for tomorrow alone, each subject once', () => {
  const lessons = [
    lesson('SVT', TODAY),
    lesson('SVT', '2026-03-29'),
    lesson('Anglais', '2026-03-29'),
    lesson('SVT', '2026-03-29'),
    lesson('EPS', '2026-03-29', null),
  ];
  // Of the five lessons, the one due today and the one without homework drop out. Three remain,
  // hence the 3 in the title, while SVT is named once in the detail.
  expect(studentTodo(null, { lessons }, '10:00', TODAY)).toEqual([
    { kind: 'devoirs', title: '3 devoirs pour demain', detail: 'SVT, Anglais' },
  ]);
});
