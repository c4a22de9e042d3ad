/*
 * Checks how the sessions of a week are grouped by day, put into words and tagged.
 */
import { expect, test } from 'vitest';
import { daysWithSessions, sessionDetail, sessionTags } from './week_sessions';

test('days and their lessons follow one another, however they come', () => {
  const sessions = [
    { date: '2025-03-05', start: '10:00' },
    { date: '2025-03-03', start: '14:00' },
    { date: '2025-03-05', start: '07:30' },
  ];
  // The third session starts at 07:30 and so goes before the first, at 10:00, on the same day.
  expect(daysWithSessions({ sessions })).toEqual([
    ['2025-03-03', [sessions[1]]],
    ['2025-03-05', [sessions[2], sessions[0]]],
  ]);
  expect(daysWithSessions({})).toEqual([]);
});

// The holder is named only when someone else teaches; a missing room or holder leaves no trace.
test.each([
  [{ target: '6e A', room: '12', holder: 'M. Konan', teacher: 'M. Konan' }, '6e A · salle 12'],
  [{ target: '6e A', room: null, holder: 'M. Konan', teacher: 'Mme Traoré' }, '6e A · remplace M. Konan'],
  [{ target: '6e A', teacher: 'Mme Traoré' }, '6e A'],
])('%j reads as "%s"', (session, detail) => {
  expect(sessionDetail(session)).toBe(detail);
});

test('each change has its tag, also one that is not known yet', () => {
  // 'VISIO' has no wording of its own and shows as it came, rather than being dropped.
  const labels = sessionTags({ flags: ['SALLE_MODIFIEE', 'ANNULE', 'VISIO'] }).map(({ label }) => label);
  expect(labels).toEqual(['Salle modifiée', 'Annulé', 'VISIO']);
});
