/*
 * Checks which facts an offer yields, in which order and in what words, from a full event to an
 * offer that tells nothing.
 */
import { expect, test } from 'vitest';
import { offerFacts } from './offer_facts';

/**
 * Carries the fields of both kinds at once, so the two full cases also prove what each kind leaves
 * out, such as the pay of an event.
 */
const all = {
  payLabel: '150 000 FCFA',
  placeLabel: 'Abidjan',
  entryLabel: 'Gratuite',
  eventDate: '2025-03-07',
  eventHours: '9 h - 12 h',
  durationLabel: '6 mois',
  startsOn: '2025-03-01',
  places: 3,
  audienceLabel: 'Licence 3',
};

test.each<[string, object, string[]]>([
  [
    'an event',
    { ...all, kind: 'EVENEMENT' },
    ['Date: 07/03/2025 · 9 h - 12 h', 'Lieu: Abidjan', 'Entrée: Gratuite', 'Places: 3', 'Pour: Licence 3'],
  ],
  [
    'an internship',
    { ...all, kind: 'STAGE_REMUNERE' },
    [
      'Rémunération: 150 000 FCFA',
      'Lieu: Abidjan',
      'Durée: 6 mois, dès le 01/03/2025',
      'Places: 3',
      'Pour: Licence 3',
    ],
  ],
  ['a start alone', { startsOn: '2025-03-01' }, ['Durée: Dès le 01/03/2025']],
  ['a length alone', { durationLabel: '6 mois' }, ['Durée: 6 mois']],
  ['nothing told', { payLabel: null }, []],
])('%s', (_, offer, expected) => {
  expect(offerFacts(offer).map(({ label, value }) => `${label}: ${value}`)).toEqual(expected);
});
