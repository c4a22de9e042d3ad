/*
 * Checks where the five days of lecturerWeek begin and end, which sessions fall on them, and how
 * sessionDay words a date.
 */
import { expect, test } from 'vitest';
import { lecturerWeek, sessionDay } from './lecturer_week';

// The week's own start wins over today, even across a new year. Without it the days run on from
// today, weekend included: Wednesday 05/03 to Sunday 09/03.
test.each([
  [{ week: { from: '2024-12-30' }, today: '2025-01-01' }, 'Lun 30/12', 'Ven 03/01'],
  [{ today: '2025-03-05' }, 'Mer 05/03', 'Dim 09/03'],
  [{ today: 'demain' }, undefined, undefined],
  [{}, undefined, undefined],
])('the week of %j goes from %s to %s', (me, first, last) => {
  const days = lecturerWeek(me).map(({ label }) => label);
  expect([days[0], days[4]]).toEqual([first, last]);
});

test('a session stands on its day', () => {
  // The second date carries a time and so does not equal the plain day; only the first session is
  // counted.
  const sessions = [{ date: '2025-03-04', label: 'Algèbre' }, { date: '2025-03-04T08:00' }];
  const days = lecturerWeek({ week: { from: '2025-03-03', sessions } });
  expect(days.map((day) => day.sessions.length)).toEqual([0, 1, 0, 0, 0]);
  expect(sessionDay(sessions[0]!)).toBe('mardi 04/03');
  expect(sessionDay({ ...sessions[0], today: true })).toBe('aujourd’hui');
});
