import { expect, test } from 'vitest';
import type { QueuedOp } from '../../../core/sync/queued_op';
import { startingMarks } from './marks';

test('a sheet starts from the last roll call, for those who are still there', () => {
  const marks = [
    { studentId: 'b', status: 'ABSENT' },
    { studentId: 'gone', status: 'ABSENT' },
  ];
  const last = { status: 'REFUSEE', payload: { marks } } as unknown as QueuedOp;
  const statuses = (op: QueuedOp | null) => startingMarks(['a', 'b', 'c'], op).map(({ status }) => status);
  expect(statuses(last)).toEqual(['PRESENT', 'ABSENT', 'PRESENT']);
  expect(statuses(null)).toEqual(['PRESENT', 'PRESENT', 'PRESENT']);
});
