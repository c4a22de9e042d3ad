import { beforeEach, expect, test } from 'vitest';
import type { Child } from '../../../../core/rules/children';
import { objects } from '../../../../core/server/readers';
import { signedInApp } from '../../../../testing/practice_app';
import { readTodo, todoFrom } from './todo_load';

const READS = ['payments', 'service-requests', 'homework', 'homework/calendar', 'documents'];

let parent: Awaited<ReturnType<typeof signedInApp>>;

// A new school for each test, so refusals and lost answers do not carry over.
beforeEach(async () => {
  parent = await signedInApp('parent', 'parent');
});

const refuse = (status: number, ...reads: string[]) => {
  for (const read of reads) parent.school.control.refuse(`/api/v1/me/${read}`, status, 'REFUS');
};
const todoOf = async (child: Child) => todoFrom(await readTodo(parent.app.api!, child), child);
/** Much is to be done for the first child, nothing for the one who has just enrolled. */
const BUSY = { studentId: 'pal-el-1', firstNames: 'Yao Emmanuel', lastName: 'KOUASSI' };
const NEW = { studentId: 'pal-el-nouveau', firstNames: 'Ange', lastName: 'KOUASSI' };

test('says that all is done only when the school has answered', async () => {
  expect(await todoOf(NEW)).toEqual([]);
  refuse(500, ...READS);
  expect(await todoOf(NEW)).toBe('failed');
});

test('one read that fails hides its own part, and the certainty that there is nothing', async () => {
  refuse(500, 'payments');
  // An empty list with a failed read proves nothing, hence 'failed'; the busy child still has
  // other items to show.
  expect(await todoOf(NEW)).toBe('failed');
  const kinds = objects(await todoOf(BUSY)).map(({ kind }) => kind);
  expect(kinds).not.toContain('paiement');
  expect(kinds).toContain('controle');
});

test('what the school keeps from this family is not missing', async () => {
  refuse(403, 'homework', 'homework/calendar');
  // A 403 counts neither as failed nor as offline, and the other reads succeeded, so the empty
  // list is certain.
  expect(await todoOf(NEW)).toEqual([]);
});

test('a network that loses one answer hides the list, unless the school had left holes in it already', async () => {
  parent.school.control.loseAnswer('/api/v1/me/homework', { once: false });
  expect(await todoOf(BUSY)).toBe('offline');
  // With a 500 beside the lost answer, the network is no longer the only problem, so the remaining
  // items show. The new child has none and stays 'offline'.
  refuse(500, 'service-requests');
  const kinds = objects(await todoOf(BUSY)).map(({ kind }) => kind);
  expect([...new Set(kinds)]).toEqual(['paiement', 'controle', 'bulletin']);
  expect(await todoOf(NEW)).toBe('offline');
});

test('without network nothing is shown', async () => {
  parent.device.offline = true;
  expect(await todoOf(BUSY)).toBe('offline');
});
