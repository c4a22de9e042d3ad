/*
 * Pins down how coverage lines are counted, ordered and described, and how an assignment changes
 * them. The same small set of units feeds the view tests and the assignment test, so changing a
 * line there shifts several expected figures.
 */
import { expect, test } from 'vitest';
import { lineFacts, shownUnits, viewCount, withAssignment } from './coverage';

const adjunct = { staffId: 'v', teacher: { category: 'VACATAIRE' } };
const taught = { elementId: 'a', sessionType: 'CM', state: 'ATTRIBUE', allocations: [{ teacher: {} }] };
const free = { elementId: 'a', sessionType: 'TD', state: 'SANS_ENSEIGNANT' };
const vague = { elementId: 'b', sessionType: 'TP', state: 'GROUPE_A_PRECISER', allocations: [adjunct] };
/**
 * On top of the curriculum: shown in its views but left out of their counts.
 */
const help = { elementId: 'b', sessionType: 'TD', state: 'ATTRIBUE', extra: true, allocations: [adjunct] };
const units = [
  { code: '1', lines: [taught, help, free, vague] },
  { code: '2', lines: [taught] },
  { code: '3' },
];

// "tout" counts 4 of the 5 lines because `help` is extra. It also keeps the unit without lines,
// which the other views drop.
test.each([
  ['tout', 4, [[free, vague, taught, help], [taught], []], [2, 0, 0]],
  ['sans', 2, [[free, vague]], [2]],
  ['vacataires', 1, [[vague, help]], [1]],
] as const)('the view "%s" counts %i lines', (view, counted, lines, toAssign) => {
  expect(viewCount(units, view)).toBe(counted);
  const shown = shownUnits(units, view);
  expect(shown.map((unit) => unit.lines)).toEqual(lines);
  expect(shown.map((unit) => unit.toAssign)).toEqual(toAssign);
});

// Planned hours count only for a line with allocations that isn't SANS_ENSEIGNANT, so the first
// case shows 18 and not 2.
test.each([
  [{ ...free, expectedHours: 18, plannedHours: 2 }, 'EC1 · Promotion entière · 18 h prévues'],
  [{ ...vague, groupLabel: 'Groupe 2', expectedHours: 9, plannedHours: 1.5 }, 'EC1 · Groupe 2 · 1,5 h'],
  [{ state: 'ATTRIBUE', expectedHours: 10.125 }, 'EC1 · Promotion entière · 10,13 h'],
])('of %j: %s', (line, facts) => {
  expect(lineFacts(line, { code: 'EC1' })).toBe(facts);
});

test('a line that was given to somebody no longer needs anybody', () => {
  const coverage = { units, summary: { covered: 1, lines: 4, uncovered: 2 } };
  // Only `free` changes state, which leaves `vague` as the one line still to assign.
  const after = withAssignment(coverage, { line: free, teacher: { staffId: 'p' }, hours: 18 });
  expect(after.summary).toEqual({ covered: 2, lines: 4, uncovered: 1 });
  expect(viewCount(after.units as typeof units, 'sans')).toBe(1);
});
