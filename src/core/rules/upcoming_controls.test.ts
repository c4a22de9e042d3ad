/*
 * Checks which announced controls are kept and how they are ordered, from a calendar mixing sound,
 * past, repeated and unreadable entries.
 */
import { expect, test } from 'vitest';
import { upcomingControls } from './upcoming_controls';

const TODAY = '2025-03-05';

test('lists the tests and exams to come, each once, by day and time', () => {
  const maths = { id: 'maths', day: '2025-03-10', starts: '08:00' };
  const french = { id: 'français', day: '2025-03-10' };
  // Today itself still counts, since only an earlier day is dropped.
  const composition = { id: 7, day: TODAY, starts: '10:00' };
  const calendar = {
    tests: [
      { id: 'passé', day: '2025-03-04' },
      maths,
      { id: 'sans jour' },
      { id: 'faux jour', day: 20250310 },
    ],
    nextTest: { ...maths },
    exams: [french, 'illisible'],
    nextExam: composition,
  };
  // French has no hour, so its key "2025-03-10 " sorts before "2025-03-10 08:00".
  expect(upcomingControls(calendar, TODAY)).toEqual([composition, french, maths]);
});

test('without a calendar there is nothing to come', () => {
  expect(upcomingControls(null, TODAY)).toEqual([]);
  expect(upcomingControls({ tests: 'aucun', nextTest: null }, TODAY)).toEqual([]);
});
