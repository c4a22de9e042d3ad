/*
 * Checks the rules that filter announcements, list their levels and turn them into calendar
 * entries. They run on small plain objects, without a screen or a server.
 */
import { expect, test } from 'vitest';
import { calendarEntries, chosenAmong, levelCodes } from './announcements';

/**
 * Given out of order, and with fields left out on purpose, so that sorting and missing values are
 * tested together.
 */
const all = [
  { id: 'undated', title: 'Cantine', category: 'INCONNUE' },
  {
    id: 'trip',
    title: 'Musée',
    body: 'Une sortie au musée.',
    category: 'SORTIE',
    publishedAt: '2025-03-01T08:00',
  },
  {
    id: 'sixth',
    title: 'Réunion',
    levels: [{ code: '6e' }, { code: '5e' }],
    publishedAt: '2025-03-03T08:00',
  },
  { id: 'third', title: 'Brevet', levels: [{ code: '3e' }], publishedAt: '2025-03-02T08:00' },
];

// The search is trimmed, ignores case and reads the body too: "  SORTIE " finds "Une sortie au
// musée." Level 5e also keeps trip and undated, since an announcement without levels is for
// everybody.
test.each([
  [{}, ['sixth', 'third', 'trip', 'undated']],
  [{ query: '  SORTIE ' }, ['trip']],
  [{ query: 'piscine' }, []],
  [{ level: '5e' }, ['sixth', 'trip', 'undated']],
  [{ category: 'SORTIE' }, ['trip']],
  // Without a category it is an information; with an unknown one it belongs to no tab.
  [{ category: 'INFORMATION' }, ['sixth', 'third']],
])('%j keeps %j', (choice, kept) => {
  const chosen = chosenAmong(all, { category: '', query: '', level: '', ...choice });
  expect(chosen.map(({ id }) => id)).toEqual(kept);
});

test('each level is offered once', () => {
  // The list is doubled so that each code occurs at least twice.
  expect(levelCodes([...all, ...all])).toEqual(['3e', '5e', '6e']);
});

test('the calendar holds what has a day: the agenda, then the events announced', () => {
  const announced = [
    { title: 'Kermesse', isEvent: true, eventStartsAt: '2025-03-20T09:00', category: 'EVENEMENT' },
    { title: 'Sans date', isEvent: true },
    { title: 'Pas un événement', eventStartsAt: '2025-03-21T09:00' },
  ];
  // The empty appointment has no start and drops out, as does the event without a date; the last
  // announcement has a date but no isEvent.
  const entries = calendarEntries([{ startsAt: '2025-03-07T17:00', title: 'Rendez-vous' }, {}], announced);
  expect(entries.map(({ day, title }) => `${day} ${title}`)).toEqual([
    '2025-03-07 Rendez-vous',
    '2025-03-20 Kermesse',
  ]);
});
