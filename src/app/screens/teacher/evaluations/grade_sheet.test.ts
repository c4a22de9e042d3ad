/*
 * Checks the rules of the grade sheet without any screen: how typed text is read, which lines are
 * saved, what leaving would lose and what shows after saving. Most tests lay typed texts over one
 * small record and look at the rows or lines that come out.
 */
import { expect, test } from 'vitest';
import { linesToSave, readGrade, sheetOf, withSaved } from './grade_sheet';

/**
 * One pupil with a mark, one absent and one without a grade, who is the one missing. No step is
 * given, so the default of 0.25 applies.
 */
const RECORD = {
  canEnter: true,
  maxScore: 20,
  missing: 1,
  students: [
    { studentId: 'a', name: 'KOUASSI Yao', grade: { kind: 'NOTE', value: 14 } },
    { studentId: 'b', name: 'BAMBA Noël', grade: { kind: 'ABS_NJ' } },
    { studentId: 'c', name: 'KONÉ Aïcha', grade: null },
  ],
};

const NOTE = (value: number) => ({ kind: 'NOTE', value });
const problem = (text: string) => ({ problem: text });

// Each case has the typed text, what is laid over the record, and the expected reading. 12.3 /
// 0.25 is 49.2 and 12.25 / 0.5 is 24.5, neither of them whole, so both are refused; a step of 0
// lets 12.34 through.
test.each([
  ['12,5', {}, NOTE(12.5)],
  ['12.5', {}, NOTE(12.5)],
  ['15', {}, NOTE(15)],
  ['0', {}, NOTE(0)],
  ['20', {}, NOTE(20)],
  [' ABS ', {}, { kind: 'ABS_NJ' }],
  ['Aj', {}, { kind: 'ABS_J' }],
  ['DISP', {}, { kind: 'DISPENSE' }],
  ['  ', {}, null],
  ['20,25', {}, problem('Note 20,25 hors barème (0 à 20).')],
  ['-1', {}, problem('Note -1 hors barème (0 à 20).')],
  ['1e1', {}, problem('Saisie « 1e1 » non reconnue (note, abs, aj ou disp).')],
  [' Douze ', {}, problem('Saisie «  Douze  » non reconnue (note, abs, aj ou disp).')],
  ['12,3', {}, problem('Note 12,3 : pas de notation 0,25.')],
  ['12,25', { step: 0.5 }, problem('Note 12,25 : pas de notation 0,5.')],
  // 0.3 / 0.1 is not exactly 3.
  ['0,3', { step: 0.1 }, NOTE(0.3)],
  ['12,34', { step: 0 }, NOTE(12.34)],
])('%j, with %j, reads as %j', (typed, more, expected) => {
  expect(readGrade(typed, { ...RECORD, ...more })).toEqual(expected);
});

/**
 * The ids are single letters, so a string serves as the set of unsure pupils: 'ab' means a and b.
 */
const sheet = (typed: Record<string, string> = {}, { record = RECORD, unsure = '' } = {}) =>
  sheetOf(record, {
    // Asks whether the key is there and not whether the text is filled, because an emptied field
    // counts as typed too.
    of: (id) => (id in typed ? { typed: typed[id]! } : undefined),
    isUnsure: (id) => unsure.includes(id),
  });
const linesFor = (typed: Record<string, string>, unsure?: string) => linesToSave(sheet(typed, { unsure }));

test('only what changed is saved, and nothing when a line is wrong', () => {
  // Pupil a is left out: " 14 " without its spaces is what the school already holds.
  expect(linesFor({ a: ' 14 ', b: '9', c: 'disp' })).toEqual([
    { studentId: 'b', ...NOTE(9) },
    { studentId: 'c', kind: 'DISPENSE' },
  ]);
  expect(linesFor({ a: '' })).toEqual([]);
  // Both b and c are wrong; the first in the order of the rows is told, and the valid 12 of a is
  // not saved either.
  expect(linesFor({ a: '12', b: '21', c: 'x' })).toEqual(problem('Note 21 hors barème (0 à 20).'));
});

test('what the school may have taken is saved again, also where it shows as before', () => {
  expect(linesFor({ a: '14' }, 'a')).toEqual([{ studentId: 'a', ...NOTE(14) }]);
  // Nothing was typed here: the grades known from the record are sent again.
  expect(linesFor({}, 'ab')).toHaveLength(2);
});

// The expected string is spread into its letters, one id each. In the last case b is unsure but
// emptied, so it has nothing to lose and only a remains.
test.each([
  [{}, '', ''],
  [{ a: '12', b: 'x', c: '9' }, '', 'abc'],
  // The same grade in other words, and emptied fields.
  [{ a: '14.0', b: 'ABS', c: '' }, '', ''],
  [{ a: '' }, '', ''],
  [{ a: '14', b: '' }, 'ab', 'a'],
])('leaving after typing %j would lose something, with %j unsure: %j', (typed, unsure, expected) => {
  const unsaved = (record = RECORD) => sheet(typed, { record, unsure }).filter((row) => row.unsaved);
  expect(unsaved().map(({ studentId }) => studentId)).toEqual([...expected]);
  expect(unsaved({ ...RECORD, canEnter: false })).toEqual([]);
});

test('once submitted, every field shows what the school holds', () => {
  const rows = sheet({ a: '', b: '12' }, { record: { ...RECORD, canEnter: false } });
  expect(rows.map(({ typed }) => typed)).toEqual(['14', 'abs', '']);
});

test('what was saved shows before the school is read again', () => {
  // Missing becomes the total less the graded, 3 - 3 = 0, whatever the record said before.
  const saved = withSaved(RECORD, [{ studentId: 'c', ...NOTE(11.5) }], { saved: 1, graded: 3, total: 3 });
  expect(saved.missing).toBe(0);
  expect(sheet({}, { record: saved as typeof RECORD }).map(({ typed }) => typed)).toEqual([
    '14',
    'abs',
    '11,5',
  ]);
});
