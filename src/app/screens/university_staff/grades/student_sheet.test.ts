/*
 * Checks how a sheet and a lecturer's edits turn into rows, and above all which lines would be
 * sent to the university. The helpers feed rowsOf with plain functions in place of the typed
 * grades, so no React is needed. Most cases start from one sheet whose student ids name the grade
 * held.
 */
import { expect, test } from 'vitest';
import { type Edit, isUnsaved, rowsOf, withGrades } from './student_sheet';

/**
 * Without a kind the student has no grade at all; an absence has a kind but no value.
 */
const student = (studentId: string, kind?: string, value?: number) => ({
  studentId,
  name: studentId,
  grade: kind ? { kind, value } : null,
});
/**
 * Five of the six count as filled: two marks, two absences and an exemption. The value 13.3333 is
 * there because its shown form is shorter than what is held.
 */
const sheet = {
  editable: true,
  students: [
    student('mark', 'NOTE', 12.5),
    student('third', 'NOTE', 13.3333),
    student('absent', 'ABS_NJ'),
    student('excused', 'ABS_J'),
    student('exempt', 'DISPENSE'),
    student('none'),
  ],
};
/** `unsure`: whose last save had no answer. */
const shown = (edits: Record<string, Edit> = {}, unsure = '', given: object = sheet) =>
  rowsOf(given, { of: (id) => edits[id], isUnsure: (id) => id === unsure });
/**
 * Reduces the rows to what would be sent and drops those without a line.
 */
const sent = (...given: Parameters<typeof shown>) =>
  shown(...given).flatMap(({ line }) => (line ? [[line.studentId, line.kind, line.value]] : []));

const typed = (text: string): Edit => ({ typed: text, absent: false });
const away = (text = ''): Edit => ({ typed: text, absent: true });

test('nothing is sent of students whom nobody touched: their grades may have changed elsewhere', () => {
  expect(shown().filter(({ filled }) => filled)).toHaveLength(5);
  expect(sent()).toEqual([]);
});

// Columns: title, student, edit, expected kind and value, and whether leaving would lose
// something. 12.50 differs as text from 12,5 but reads as the same number, so nothing is sent.
// 13,33 equals the shown form of 13.3333, so the longer value held is not overwritten.
test.each<[string, string, Edit, unknown, boolean]>([
  ['a mark', 'none', typed(' 14,50 '), ['NOTE', 14.5], true],
  ['another mark', 'mark', typed('13'), ['NOTE', 13], true],
  ['the same mark, written otherwise', 'mark', typed('12.50'), null, false],
  ['what is no number', 'mark', typed('abc'), null, true],
  ['what is no mark', 'none', typed('1e1'), null, true],
  ['an emptied field', 'mark', typed(''), null, false],
  ['an absence', 'mark', away('12,5'), ['ABS_NJ', null], true],
  ['an absence taken back', 'third', typed('13,33'), null, false],
  ['an excused absence that was taken back and shown again', 'excused', away(), null, false],
  ['a mark for who was exempt', 'exempt', typed('9'), ['NOTE', 9], true],
])('%s: %s, %j sends %j', (_, studentId, edit, line, unsaved) => {
  expect(sent({ [studentId]: edit })).toEqual(line ? [[studentId, ...(line as unknown[])]] : []);
  // Checked apart from the line, because abc yields no line and still counts as unsaved.
  expect(shown({ [studentId]: edit }).some(isUnsaved)).toBe(unsaved);
});

test('who is shown absent again after a mark was saved is sent as absent', () => {
  // The saved mark replaces the excuse, so showing the student absent is now a real change and no
  // longer a return to what was held.
  const marked = withGrades(sheet, [{ studentId: 'excused', kind: 'NOTE', value: 12 }]);
  expect(sent({ excused: away() }, '', marked)).toEqual([['excused', 'ABS_NJ', null]]);
});

test('a mark whose save had no answer is sent again, also where it reads as before', () => {
  expect(sent({ mark: typed('12,5') }, 'mark')).toEqual([['mark', 'NOTE', 12.5]]);
  expect(sent({}, 'mark')).toEqual([['mark', 'NOTE', 12.5]]);
  // The exception: an excused absence stays unsent even when unsure, as a line would turn it into
  // ABS_NJ.
  expect(sent({}, 'excused')).toEqual([]);
});

test('a sheet that can no longer be changed shows what the university holds', () => {
  // Both the edit and the doubt about the last save are ignored here.
  const closed = { ...sheet, editable: false };
  expect(shown({ mark: typed('15') }, 'mark', closed)[0]).toMatchObject({ typed: '12,5', line: null });
});

test('only students of the same name are told apart, by their number where there is one', () => {
  const named = (name: string, matricule?: string) => ({ ...student('one'), name, matricule });
  const students = [
    ...[named('KONÉ Awa', 'U-01'), named('Koné Awa', 'U-02')],
    ...[named('DIALLO Ali'), named('DIALLO Ali'), named('BAMBA Luc', 'U-03')],
  ];
  // Names are compared trimmed and in lower case, so both spellings of Koné match. U-03 stays
  // hidden because that name occurs once.
  const rows = shown({}, '', { editable: true, students });
  expect(rows.map(({ matricule, namesake }) => matricule || namesake)).toEqual([
    ...['U-01', 'U-02'],
    ...[true, true, false],
  ]);
});
