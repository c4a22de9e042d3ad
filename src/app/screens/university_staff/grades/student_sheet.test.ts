import { expect, test } from 'vitest';
import { type Edit, linesOf, rowsOf } from './student_sheet';

const student = (studentId: string, kind?: string, value?: number) => ({
  studentId,
  name: studentId,
  grade: kind ? { kind, value } : null,
});
const sheet = {
  students: [
    student('mark', 'NOTE', 12.5),
    student('absent', 'ABS_NJ'),
    student('excused', 'ABS_J'),
    student('exempt', 'DISPENSE'),
    student('none'),
  ],
};
const sent = (edits: [string, Edit][]) =>
  linesOf(sheet, new Map(edits)).map(({ studentId, kind, value }) => [studentId, kind, value]);

test('a justified absence and an exemption that nobody touched stay as they are', () => {
  expect(rowsOf(sheet, new Map()).filter(({ filled }) => filled)).toHaveLength(4);
  expect(sent([])).toEqual([
    ['mark', 'NOTE', 12.5],
    ['absent', 'ABS_NJ', null],
  ]);
});

test('what the lecturer marks is sent, and what is no number is not', () => {
  const edits: [string, Edit][] = [
    ['mark', { typed: 'abc', absent: false }],
    ['excused', { typed: '', absent: true }],
    ['exempt', { typed: ' 14,50 ', absent: false }],
    ['none', { typed: '1e1', absent: false }],
  ];
  expect(sent(edits)).toEqual([
    ['absent', 'ABS_NJ', null],
    ['excused', 'ABS_NJ', null],
    ['exempt', 'NOTE', 14.5],
  ]);
  const rows = rowsOf(sheet, new Map(edits));
  expect(rows.filter(({ wrong }) => wrong).map(({ name }) => name)).toEqual(['mark', 'none']);
  expect(rows.filter(({ filled }) => !filled)).toHaveLength(2);
});
