/*
 * Checks the search for free rooms: the query sent, the times accepted, and the French wording of
 * rooms and occupations.
 */
import { expect, test } from 'vitest';
import { freeRoomFacts, freeRoomsQuery, occupationsText, slH, slotValid, slPlural } from './salles_libres';

const slot = { date: '2025-03-05', start: '10:00', end: '12:00' };

// Searching from now is the default and leaves out the date and times; a fixed slot leaves out the
// minutes. A minimum of 0 is not sent at all.
test.each([
  [{}, { now: '1', minutes: '60' }],
  [
    { minutes: 30, minCapacity: 0 },
    { now: '1', minutes: '30' },
  ],
  [
    { now: false, minCapacity: 12 },
    { ...slot, minCapacity: '12' },
  ],
])('a search with %j asks for %j', (criteria, expected) => {
  expect(freeRoomsQuery('ecole', { ...slot, ...criteria })).toEqual({ schoolId: 'ecole', ...expected });
});

// Times are compared as text, which holds only with two-digit hours, so "9:00" is refused. "24:00"
// is refused as input, though occupations may end with it.
test.each([
  ['23:00', '23:59', true],
  ['10:00', '10:00', false],
  ['10:00', '09:30', false],
  ['22:00', '24:00', false],
  ['9:00', '10:00', false],
])('from %s to %s is a slot: %s', (start, end, expected) => {
  expect(slotValid(start, end)).toBe(expected);
});

test('how rooms and times are told', () => {
  expect([slH('08:30'), slH('24:00')]).toEqual(['08 h 30', 'la fin de la journée']);
  expect([0, 1, 2].map((count) => slPlural(count, 'salle', 'salles'))).toEqual([
    '0 salle',
    '1 salle',
    '2 salles',
  ]);
  // The empty equipment entry is filtered out, so no separator trails at the end.
  const room = { capacity: 40, kind: 'SALLE', equipment: ['Tableau', ''] };
  expect(freeRoomFacts(room, false)).toBe('40 places · Salle de classe · Tableau');
  expect(freeRoomFacts({ ...room, equipment: [] }, true)).toBe('40 places · Salle de cours');
  // A kind without a French label is shown as received.
  expect(freeRoomFacts({ kind: 'GYMNASE' }, true)).toBe('capacité non renseignée · GYMNASE');
  expect(occupationsText({ start: '00:00', end: '24:00', kind: 'INDISPONIBILITE' })).toBe(
    'toute la journée : Indisponible',
  );
  expect(occupationsText({ start: '08:00', end: '10:00', kind: 'COURS', label: '6e A' })).toBe(
    '08:00–10:00 : Cours (6e A)',
  );
});
