/*
 * Renders WeekCard with two sessions at the same hour, then again with another one, to check that
 * no slot of the first drawing is left behind.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { TeacherBoard } from '../board/teacher_board';
import { WeekCard } from './week_card';

test('a cancelled lesson and the one in its place stay no longer than the school tells of them', async () => {
  const lesson = {
    date: '2026-03-02',
    start: '10:00',
    end: '11:00',
    target: '6e A',
    subject: 'Chimie',
    room: '1',
  };
  // Holds just the fields that the card reads, hence the cast.
  const boardOf = (...sessions: object[]) =>
    ({
      today: '2026-03-02',
      monday: '2026-03-02',
      weeksRead: new Set(['2026-03-02']),
      sessions,
    }) as unknown as TeacherBoard;
  // The two differ only by `cancelled`, so a key made of hour and class would be the same for
  // both.
  const both = boardOf({ ...lesson, cancelled: true }, lesson);
  const { rerender } = await render(<WeekCard board={both} onDetail={() => {}} />);
  const slots = page.getByText('6e A');
  expect(slots.elements()).toHaveLength(2);
  await rerender(<WeekCard board={boardOf({ ...lesson, target: '5e B' })} onDetail={() => {}} />);
  // React may leave a child behind when two siblings share a key.
  expect(slots.elements()).toHaveLength(0);
});
