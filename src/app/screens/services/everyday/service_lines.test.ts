/*
 * Checks the wording of a child's services, from the server's answers to the finished French
 * lines. Each case gives only the services it is about, the others stay null and add nothing, and
 * wordsOf flattens the blocks into strings that are easy to compare. A last test covers the limits
 * on long lists and a service that failed.
 */
import { expect, test } from 'vitest';
import { blocksOf } from './service_lines';

const known = <T>(answer: T) => ({ answer, problem: null });
const nothing = { child: {}, canteen: null, transport: null, library: null, activities: null };
/**
 * Writes what stands behind the words after a bar, as in "A · à rendre le 02/03/2026 | 3 j de
 * retard". A tag hides a note, should a line have both.
 */
const wordsOf = (services: Partial<Parameters<typeof blocksOf>[0]>) =>
  blocksOf({ ...nothing, ...services }).flatMap(({ lines }) =>
    lines.map(({ words, tag, note }) => [words, tag?.label ?? note].filter(Boolean).join(' | ')),
  );

const menu = { day: '2026-03-05', main: 'Alloco' };
const ride = { day: '2026-03-05', kind: 'MONTEE' };

// Several cases rest on values that are missing or make no sense. The time "tôt" can't be read, so
// the ride is told without an hour. Day 8 has no name, so "Échecs" loses its hour too, while day 3
// gives "mercredi 15:00". Counts that are left out read as 0.
test.each([
  [
    'no canteen, and its menus',
    { canteen: known({ menus: [menu] }) },
    ['Pas d’abonnement à la cantine.', '05/03/2026 : Alloco'],
  ],
  [
    'a subscription that says little',
    { canteen: known({ subscription: { startsOn: '2026-01-05', endsOn: '2026-04-03' } }) },
    ['Abonnement du 05/01/2026 au 03/04/2026 | Suspendu'],
  ],
  [
    'a meal with all that is told of it',
    { canteen: known({ subscription: null, menus: [{ ...menu, dessert: 'mangue', allergens: 'lait' }] }) },
    ['Pas d’abonnement à la cantine.', '05/03/2026 : Alloco, mangue (allergènes : lait)'],
  ],
  [
    'a bus without a way back, and a time that is none',
    {
      transport: known({
        subscription: { outboundStop: 'Riviera', outboundTime: '06:40' },
        recent: [{ ...ride, at: 'tôt' }],
      }),
    },
    ['Aller : Riviera 06:40 · Retour : -', '05/03/2026 : montée'],
  ],
  [
    'a late book and another',
    {
      library: known({
        loans: [
          { title: 'A', dueOn: '2026-03-02', daysLate: 3 },
          { title: 'B', dueOn: '2026-03-09' },
        ],
      }),
    },
    ['A · à rendre le 02/03/2026 | 3 j de retard', 'B · à rendre le 09/03/2026'],
  ],
  [
    'activities on a day, and on none',
    {
      activities: known({
        activities: [
          { name: 'Football', dayOfWeek: 3, startsAt: '15:00', attended: 8, sessions: 9 },
          { name: 'Échecs', dayOfWeek: 8, startsAt: '15:00' },
        ],
      }),
    },
    ['Football · mercredi 15:00 | 8/9 séance(s)', 'Échecs | 0/0 séance(s)'],
  ],
  [
    'nothing',
    { library: known({}), activities: known({ activities: [] }) },
    ['Aucun ouvrage emprunté.', 'Aucune activité.'],
  ],
])('the services of a child: %s', (_, services, words) => {
  expect(wordsOf(services)).toEqual(words);
});

test('long lists are cut, and a service that can’t be read says nothing of what it holds', () => {
  const menus = Array.from({ length: 6 }, () => menu);
  const recent = Array.from({ length: 5 }, () => ride);
  // Six menus are cut to five and five rides to four. Each service adds one line about the missing
  // subscription, which makes 6 and 5.
  expect(wordsOf({ canteen: known({ menus }), transport: known({ recent }) })).toHaveLength(6 + 5);
  // A failed read must not claim that nothing is borrowed, so its lines are empty instead of
  // holding "Aucun ouvrage emprunté."
  const [library] = blocksOf({ ...nothing, library: { answer: null, problem: 'failed' } });
  expect(library).toEqual({ title: 'Bibliothèque', problem: 'failed', lines: [] });
});
