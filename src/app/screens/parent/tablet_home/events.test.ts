/*
 * Checks how `comingEvents` filters, merges, sorts and names the kinds.
 */
import { expect, test } from 'vitest';
import { comingEvents } from './events';

test('appointments and school events come together, by day', () => {
  const agenda = [
    { startsAt: '2025-11-10T09:00:00Z', title: 'Réunion', location: 'Salle 4' },
    { startsAt: '2025-11-03T08:00:00Z', title: 'Hier' },
    { startsAt: '2025-11-12', title: 'Sans heure' },
    { startsAt: '2025-11-04T08:00:00Z', title: 'Aujourd’hui' },
  ];
  const events = [
    { day: '2025-11-06', title: 'Composition', sub: '6e A', kind: 'EXAMEN' },
    { day: '2025-11-20', title: 'Congés', kind: 'VACANCES' },
  ];
  // `Hier` falls before 4 November and `Sans heure` has a date alone, so both drop out, while the
  // appointment of the day itself stays.
  const coming = comingEvents(agenda, events, '2025-11-04');
  expect(coming.map(({ title, kind }) => [title, kind])).toEqual([
    ['Aujourd’hui', 'agenda'],
    ['Composition', 'exam'],
    ['Réunion', 'agenda'],
    ['Congés', 'other'],
  ]);
  // The hour is left open, as 09:00Z reads differently in another time zone.
  expect(coming[2]!.sub).toMatch(/^Salle 4 · \d\d:00$/);
});
