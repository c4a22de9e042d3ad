/*
 * Renders the lessons of one day in a browser, then gives the same component another day, to check
 * that no row of the first is left behind.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DayLessons } from './day_lessons';
import { lessonsOf } from './lessons';

test('two lessons of one subject at one hour stay on their day', async () => {
  // Only the room will differ between the two, so a row key made of date, hour and subject would
  // occur twice.
  const chemistry = { date: '2026-03-02', start: '10:00', subjectName: 'Chimie' };
  const lessons = lessonsOf({
    sessions: [
      { ...chemistry, room: '1' },
      { ...chemistry, room: '2' },
      { date: '2026-03-03', start: '08:00', subjectName: 'Musique' },
    ],
  });
  // `now` is later in the week than both days, so no lesson is under way or finished.
  const given = { monday: '2026-03-02', lessons, onDay: () => {}, now: new Date('2026-03-06T10:00') };
  const { rerender } = await render(<DayLessons {...given} day="2026-03-02" />);
  const rows = page.getByRole('listitem');
  expect(rows.elements()).toHaveLength(2);
  // A rerender, not a new render: leftover rows can show only when React updates the existing
  // list.
  await rerender(<DayLessons {...given} day="2026-03-03" />);
  expect(rows.elements()).toHaveLength(1);
});
