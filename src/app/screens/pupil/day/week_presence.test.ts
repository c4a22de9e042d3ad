/*
 * Checks which days count towards the week and which of them count as present.
 */
import { expect, test } from 'vitest';
import { weekPresence } from './week_presence';

const mark = (day: number, status: string) => ({ day: `2026-03-0${day}`, status });

test('a day counts as present without any absence, within this week alone', () => {
  const marks = [
    mark(6, 'ABSENT'),
    mark(4, 'EN_RETARD'),
    mark(3, 'PRESENT'),
    mark(3, 'ABSENCE_JUSTIFIEE'),
    mark(2, 'PRESENT'),
    mark(2, 'SORTIE_AUTORISEE'),
    mark(1, 'ABSENT'),
  ];
  // The 1st and the 6th lie outside the range. The 2nd, 3rd and 4th were called, and one absence
  // spoils the 3rd although it also has a PRESENT mark.
  expect(weekPresence({ marks }, '2026-03-02', '2026-03-05')).toEqual({ present: 2, called: 3 });
  expect(weekPresence({ marks }, '2026-03-09', '2026-03-10')).toBeNull();
});
