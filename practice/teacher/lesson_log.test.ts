/*
 * Follows one lesson from the teacher who posts it to the parent who reads it, in a single
 * practice school that both visitors share. It also checks that a repeated request adds nothing
 * and that a course of somebody else is refused.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Read {
  lessons: { title: string; files: { id: string }[] }[];
}

test('the families of a class read what its teacher writes down, and no others', async () => {
  const school = createPracticeSchool();
  const teacher = await new Visitor(school).signIn('enseignant');
  const lesson = {
    classId: 'pal-cl-1',
    subjectId: 'm2',
    title: 'Le conte',
    lessonDate: school.state.day(),
    content: null,
    homework: 'Lire.',
    dueOn: null,
    files: [{ filename: 'tableau.jpg', contentBase64: btoa('photo') }],
    operationId: crypto.randomUUID(),
  };
  // The same operationId goes out twice: both requests succeed, yet the parent must find one
  // lesson below.
  for (const _ of ['sent', 'sent again']) {
    expect((await teacher.ask('POST', '/homework/lessons', lesson)).status).toBe(200);
  }
  const parent = await new Visitor(school).signIn('parent');
  const read = async (pupil: string) => {
    const { body } = await parent.ask<Read>('GET', `/me/homework?studentId=${pupil}`);
    return body.lessons.filter(({ title }) => title === 'Le conte');
  };
  expect(await read('pal-el-30')).toEqual([]);
  expect(await read('pal-el-1')).toMatchObject([{ homework: 'Lire.', files: [{ filename: 'tableau.jpg' }] }]);
  // Only the subject changes, and a new operationId keeps this from passing for a repeat of the
  // first request.
  const refused = { ...lesson, subjectId: 'm1', operationId: crypto.randomUUID() };
  expect((await teacher.ask('POST', '/homework/lessons', refused)).body.code).toBe('COURSE_NOT_YOURS');
});
