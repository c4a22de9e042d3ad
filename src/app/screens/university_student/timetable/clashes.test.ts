/*
 * Feeds raw sessions through lessonsOf into clashing and compares the subjects, in order.
 */
import { expect, test } from 'vitest';
import { lessonsOf } from '../../../shared/timetable/lessons';
import { clashing } from './clashes';

const lesson = (subjectName: string, start: string, end: string, cancelled = false) => ({
  subjectName,
  start,
  end,
  cancelled,
});

// Overlap, mere touching at 10:00, a cancelled lesson, and two identical ones: these must both
// come out, as lessons are told apart by identity, not content.
test.each([
  [
    [lesson('A', '08:00', '10:00'), lesson('B', '09:30', '11:00')],
    ['A', 'B'],
  ],
  [[lesson('A', '08:00', '10:00'), lesson('B', '10:00', '11:00')], []],
  [[lesson('A', '08:00', '10:00'), lesson('B', '09:30', '11:00', true)], []],
  [
    [lesson('A', '08:00', '10:00'), lesson('A', '08:00', '10:00'), lesson('C', '14:00', '15:00')],
    ['A', 'A'],
  ],
])('%#', (sessions, expected) => {
  expect(clashing(lessonsOf({ sessions })).map(({ subject }) => subject)).toEqual(expected);
});
