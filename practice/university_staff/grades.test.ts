/*
 * Drives the grade pages of the practice school through signed-in visitors. The first test
 * compares the sizes of the lists that each account gets, so it follows the demo records: one more
 * sheet, course or programme changes its numbers. The second saves grades on a sheet in progress
 * and checks that one bad line keeps the whole batch out, then that a good batch leaves the other
 * grades alone.
 */
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../school';
import { Visitor } from '../visitor';

interface Sheet {
  status: string;
  editable: boolean;
  students: { studentId: string; grade: { kind: string; value?: number } | null }[];
}

const GRADES = '/academy/teaching/grades';
const SCHOOL = 'schoolId=uni-1';

async function lecturerAtWork() {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const visitor = await new Visitor(school).signIn('vacataire');
  return {
    school,
    visitor,
    list: async () => (await visitor.ask<Record<string, never[]>>('GET', `${GRADES}?${SCHOOL}`)).body,
    sheet: async (id: string) => (await visitor.ask<Sheet>('GET', `${GRADES}/${id}`)).body,
    // A fresh operationId for each call, since a repeated one would get the earlier answer again
    // instead of a new save.
    save: (id: string, grades: object[]) =>
      visitor.ask('PUT', `${GRADES}/${id}`, { grades, operationId: `op-${crypto.randomUUID()}` }),
  };
}

test('each account has the lists that it is there to show', async () => {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const sizes = async (username: string) => {
    const visitor = await new Visitor(school).signIn(username);
    const { body: own } = await visitor.ask<Record<string, unknown[]>>('GET', `${GRADES}?${SCHOOL}`);
    const { body: received } = await visitor.ask<Record<string, unknown[]>>(
      'GET',
      `${GRADES}-validation?${SCHOOL}`,
    );
    const waiting = received.items?.filter((one) => (one as Sheet).status === 'SOUMISE');
    // A refused request has none of these lists in its body, so its sizes read undefined and not
    // 0. That is how the expectations tell a missing permission from an empty list.
    return [own.evaluations?.length, own.creatable?.length, received.programs?.length, waiting?.length];
  };
  expect(await sizes('vacataire')).toEqual([4, 4, undefined, undefined]);
  expect(await sizes('vacataire.nouveau')).toEqual([0, 0, undefined, undefined]);
  expect(await sizes('permanent')).toEqual([60, 2, 1, 40]);
  expect(await sizes('responsable')).toEqual([undefined, undefined, 2, 3]);
  expect(await sizes('responsable.nouveau')).toEqual([undefined, undefined, 0, 0]);
});

test('grades are kept all or not at all, and those that nobody sends stay', async () => {
  const { list, sheet, save } = await lecturerAtWork();
  const { id } = (await list()).evaluations!.find(({ status }) => status === 'SAISIE')! as { id: string };
  const { students } = await sheet(id);
  const kinds = students.flatMap(({ grade }) => grade?.kind ?? []);
  expect(new Set(kinds)).toEqual(new Set(['NOTE', 'ABS_J', 'DISPENSE']));

  const [first, second] = students.filter(({ grade }) => !grade);
  const line = (studentId: string, value: number) => ({ studentId, kind: 'NOTE', value });
  // 12.5 is fifty quarter points and passes. 20.1 is both out of range and off the quarter, hence
  // one error with two messages. With the good line first, a save made line by line would show up
  // in the next check.
  const refused = await save(id, [line(first!.studentId, 12.5), line(second!.studentId, 20.1)]);
  expect(refused.body).toMatchObject({
    errors: [{ messages: [expect.stringContaining('20,1 n’est pas entre'), expect.any(String)] }],
  });
  expect((await sheet(id)).students).toEqual(students);
  expect((await save(id, [line(first!.studentId, 12.5)])).status).toBe(200);
  const now = (await sheet(id)).students.filter(({ grade }) => grade);
  expect(now).toHaveLength(kinds.length + 1);
});
