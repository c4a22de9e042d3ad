/*
 * Pins the limits at which the colours of marks and averages change.
 */
import { expect, test } from 'vitest';
import { averageTone, gradeColor } from './grade_tones';

const note = (value: number, makeupValue?: number) =>
  gradeColor({ kind: 'NOTE', value, makeupValue, maxScore: 20 });

test('the colour of a mark changes at 15 and 12 out of 20, by the make-up mark where there is one', () => {
  const [good, fair, weak] = [note(20), note(13), note(5)];
  // The four colours must differ first, or the comparisons below would prove nothing. An excused
  // absence keeps its own colour even with a value of 20.
  expect(new Set([good, fair, weak, gradeColor({ kind: 'ABS_J', value: 20, maxScore: 20 })]).size).toBe(4);
  expect([note(15), note(12), note(11.5), note(5, 15)]).toEqual([good, fair, weak, good]);
});

test('so does that of an average', () => {
  const [good, fair, weak] = [20, 13, 5].map(averageTone);
  expect(new Set([good, fair, weak, averageTone(null)].map((tone) => tone?.foreground)).size).toBe(4);
  // Each limit belongs to the better side: 15 is good, 12 is fair.
  expect([15, 12, 11.99].map(averageTone)).toEqual([good, fair, weak]);
});
