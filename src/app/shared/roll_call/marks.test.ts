/*
 * Checks that startingMarks follows the list of students rather than the old marks: "gone" drops
 * out, while "a" and "c", whom no mark names, become PRESENT.
 */
import { expect, test } from 'vitest';
import { startingMarks } from './marks';

test('a sheet starts from the last roll call, for those who are still there', () => {
  const marks = [
    { studentId: 'b', status: 'ABSENT' },
    { studentId: 'gone', status: 'ABSENT' },
  ];
  const statuses = (last?: unknown) => startingMarks(['a', 'b', 'c'], last).map(({ status }) => status);
  expect(statuses(marks)).toEqual(['PRESENT', 'ABSENT', 'PRESENT']);
  expect(statuses()).toEqual(['PRESENT', 'PRESENT', 'PRESENT']);
});
