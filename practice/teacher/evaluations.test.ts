/*
 * Drives the evaluation routes through a Visitor, with a new practice school for each test. The
 * tests hold that planning can be repeated without a second evaluation, that grading and
 * submitting follow an order, that parents are not shown grades still to be validated, and that a
 * teacher of several subjects has evaluations in each.
 */
import { expect, test } from 'vitest';
import { SECOND_FACTOR } from '../people';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Listed {
  id: string;
  status: string;
  target: string;
}

test('an evaluation is planned once, graded and submitted, each in its turn', async () => {
  const school = createPracticeSchool({ classSize: 2 });
  const teacher = await new Visitor(school).signIn('enseignant');
  const { courses } = (await teacher.ask<{ courses: { id: string }[] }>('GET', '/me/teaching')).body;
  // Held today, since a later day would make the route refuse grades with NOT_HELD_YET.
  const planned = {
    courseId: courses[0]!.id,
    periodId: 'periode-2',
    type: 'DEVOIR',
    title: 'Le conte',
    heldOn: school.state.day(),
    maxScore: 20,
    coefficient: 1,
    step: 0.25,
    operationId: crypto.randomUUID(),
  };
  const { id } = (await teacher.ask('POST', '/evaluations', planned)).body;
  // The same operationId goes out twice on purpose: the second request must give back the first
  // id.
  expect((await teacher.ask('POST', '/evaluations', planned)).body.id).toBe(id);

  const submit = () => teacher.ask('POST', `/evaluations/${id}/submit`);
  const pupils = school.state.classes[0]!.pupils;
  // Each save carries a new operationId, so that it counts as a new entry and not as a repeat of
  // the one before.
  const save = (value: number) =>
    teacher.ask('PUT', `/evaluations/${id}/grades`, {
      operationId: crypto.randomUUID(),
      grades: pupils.map((pupil) => ({ studentId: pupil.id, kind: 'NOTE', value })),
    });
  // The order matters: submitting fails while no grade exists, 21 exceeds the maximum of 20 and
  // stores nothing, 12.5 is 50 steps of 0.25 and fills both pupils. Only then does submitting
  // succeed, and it closes entry.
  expect((await submit()).body.code).toBe('GRADES_MISSING');
  expect((await save(21)).body.code).toBe('GRADE_INVALID');
  expect((await save(12.5)).body).toEqual({ saved: 2, graded: 2, total: 2 });
  expect((await submit()).status).toBe(204);
  expect((await save(13)).body.code).toBe('EVALUATION_CLOSED');
});

test('families read no grade before it is validated', async () => {
  const school = createPracticeSchool();
  const teacher = await new Visitor(school).signIn('enseignant');
  const all = (await teacher.ask<Listed[]>('GET', '/evaluations')).body;
  // Five different statuses must be present, otherwise the last check could pass with no
  // unvalidated evaluation to look for.
  expect(new Set(all.map(({ status }) => status)).size).toBe(5);
  const reminders = (await teacher.ask<{ sourceId?: string }[]>('GET', '/me/notifications')).body;
  expect(all.find(({ id }) => id === reminders[0]!.sourceId)).toMatchObject({ status: 'SAISIE' });
  const parent = await new Visitor(school).signIn('parent');
  const { children } = (await parent.ask<{ children: { grades: { id: string }[] }[] }>('GET', '/me/grades'))
    .body;
  const read = children.flatMap(({ grades }) => grades.map((grade) => grade.id));
  const open = all.filter(({ status }) => status !== 'VALIDEE');
  expect(open.filter(({ id }) => read.includes(id))).toEqual([]);
});

test('whoever teaches several subjects has the evaluations of each', async () => {
  const school = createPracticeSchool({ codes: ['flamboyants'], classSize: 2 });
  const teacher = await new Visitor(school).signIn('enseignant.code');
  await teacher.ask('POST', '/auth/mfa/verify', { code: SECOND_FACTOR });
  const { courses } = (await teacher.ask<{ courses: { subjectName: string }[] }>('GET', '/me/teaching')).body;
  const graded = (await teacher.ask<{ subjectName: string }[]>('GET', '/evaluations')).body;
  const namesOf = (all: { subjectName: string }[]) => new Set(all.map(({ subjectName }) => subjectName));
  // HISTORY and the six OTHERS share this username in subjects.ts, which makes 7.
  expect(namesOf(courses).size).toBe(7);
  expect(namesOf(graded)).toEqual(namesOf(courses));
});
