import { expect, test } from 'vitest';
import { type Edit, isUnsaved, linesOf, rowsOf, withGrades } from './student_sheet';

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
    ['none', { typed: '1e1', absent: false }],
    ['exempt', { typed: ' 14,50 ', absent: false }],
  ];
  expect(sent(edits)).toEqual([
    ['absent', 'ABS_NJ', null],
    ['exempt', 'NOTE', 14.5],
  ]);
  const rows = rowsOf(sheet, new Map(edits));
  expect(rows.filter(({ wrong }) => wrong).map(({ name }) => name)).toEqual(['mark', 'none']);
  expect(rows.filter(({ filled }) => !filled)).toHaveLength(2);
});

test('who is shown excused again stays excused, unless a mark was saved meanwhile', () => {
  const back: [string, Edit][] = [['excused', { typed: '', absent: true }]];
  expect(sent(back)).toEqual(sent([]));
  const marked = withGrades(sheet, [{ studentId: 'excused', kind: 'NOTE', value: 12 }]);
  expect(linesOf(marked, new Map(back))).toContainEqual({
    studentId: 'excused',
    kind: 'ABS_NJ',
    value: null,
  });
});

test.each<[string, Edit, boolean]>([
  ['a mark', { typed: '13', absent: false }, true],
  ['what is no number', { typed: 'abc', absent: false }, true],
  ['an absence', { typed: '', absent: true }, true],
  ['the same mark, written otherwise', { typed: '12.50', absent: false }, false],
  ['an emptied field', { typed: '', absent: false }, false],
])('%s is to be saved before the page is left: %j, %s', (_, edit, unsaved) => {
  expect(isUnsaved(sheet, new Map([['mark', edit]]))).toBe(unsaved);
});
