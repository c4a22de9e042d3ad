/*
 * Checks that marks are grouped by day without being sorted, that the limit counts days and not
 * marks, and that absent fields become empty text.
 */
import { expect, test } from 'vitest';
import { daysOfMarks } from './days_of_marks';

const mark = (day: string, slot: string) => ({ day, slot, status: 'PRESENT', statusLabel: 'Présente' });

test('marks stand under their day, in the order in which the server gives them', () => {
  const days = daysOfMarks([
    mark('2026-03-02', 'APRÈS-MIDI'),
    mark('2026-03-05', 'sciences DE LA VIE'),
    mark('2026-03-02', 'MATIN'),
  ]);
  expect(days.map(({ day, marks }) => [day, marks.map(({ slot }) => slot)])).toEqual([
    ['2026-03-02', ['Après-midi', 'Matin']],
    ['2026-03-05', ['Sciences De La Vie']],
  ]);
});

test('only the first 15 days are kept, whole', () => {
  // 40 marks over 20 day names: places 0 and 20 both fall on jour 0, so each day gets two marks.
  // Cutting the list to 15 marks before grouping would leave one mark a day.
  const marks = Array.from({ length: 40 }, (_, place) => mark(`jour ${place % 20}`, 'MATIN'));
  const days = daysOfMarks(marks);
  expect(days).toHaveLength(15);
  expect(days.every((day) => day.marks.length === 2)).toBe(true);
});

test('a mark of which little is known breaks nothing', () => {
  expect(daysOfMarks([{ day: '2026-03-02' }])).toEqual([
    { day: '2026-03-02', marks: [{ slot: '', status: '', label: '' }] },
  ]);
  expect(daysOfMarks(undefined)).toEqual([]);
});
