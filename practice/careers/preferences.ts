/*
 * Serves and replaces a student's offer preferences. Reading goes through kept, which starts from
 * CHOSEN or falls back to UNTOUCHED; a PUT checks the whole body, then swaps the object that kept
 * holds. Partial updates are refused.
 */
import { type Asked, bodyOf, type JsonObject, paths, personal, refuse } from '../frame';
import type { JsonValue } from '../json';
import { profileOf } from './door';
import { KIND_LABELS, type Kind } from './posted/offer';

const KINDS = Object.keys(KIND_LABELS) as Kind[];
const NOTIFY_MODES = ['CHAQUE_OFFRE', 'HEBDO', 'AUCUNE'];

interface Preferences {
  kinds: Kind[];
  cities: string[];
  acceptRemote: boolean;
  notifyMode: string;
  dailyMax: number;
}

/** Whoever never chose is shown every kind. */
const UNTOUCHED: Preferences = {
  kinds: KINDS,
  cities: [],
  acceptRemote: false,
  notifyMode: 'CHAQUE_OFFRE',
  dailyMax: 3,
};

/** By user name. */
const CHOSEN: Record<string, Preferences> = {
  etudiant: {
    ...UNTOUCHED,
    kinds: KINDS.filter((kind) => kind !== 'ALTERNANCE'),
    cities: ['Abidjan', 'Bingerville'],
    acceptRemote: true,
  },
};

/**
 * The preferences sit inside a wrapper object so that a PUT can replace them as a whole. UNTOUCHED
 * may stand behind several users, so its fields must not be changed in place.
 */
const kept = personal((_, { username }) => ({ preferences: CHOSEN[username] ?? UNTOUCHED }));

export const preferencesOf = (c: Asked): Preferences => kept(c).preferences;

const areTexts = (value: JsonValue | undefined): value is string[] =>
  Array.isArray(value) && value.every((one) => typeof one === 'string');

/**
 * Empty kinds or cities pass, since every() is true for an empty list. dailyMax must be a whole
 * number from 1 to 10: 0, 11, 2.5 and the text "3" all fail.
 */
function isComplete(sent: JsonObject): boolean {
  const { kinds, cities, acceptRemote, notifyMode, dailyMax } = sent;
  return (
    areTexts(kinds) &&
    kinds.every((kind) => kind in KIND_LABELS) &&
    areTexts(cities) &&
    typeof acceptRemote === 'boolean' &&
    NOTIFY_MODES.includes(String(notifyMode)) &&
    Number.isInteger(dailyMax) &&
    Number(dailyMax) >= 1 &&
    Number(dailyMax) <= 10
  );
}

/** Which offers a student wants to see, and how often to hear of new ones. */
export const preferences = paths();

preferences.get('/academy/carrieres/preferences', (c) =>
  c.json({
    preferences: preferencesOf(c),
    suggestedCities: ['Bouaké', 'San-Pédro', 'Yamoussoukro'],
    weeklySummary: 'Le vendredi à 17 h',
    profile: profileOf(c),
  }),
);

preferences.put('/academy/carrieres/preferences', async (c) => {
  const sent = await bodyOf(c);
  if (!isComplete(sent)) refuse(400, 'INVALID_BODY', 'Ces préférences sont incomplètes.');
  const { kinds, cities, acceptRemote, notifyMode, dailyMax } = sent as JsonObject & Preferences;
  // Copies the five known fields by name, so anything else in the body is dropped.
  kept(c).preferences = { kinds, cities, acceptRemote, notifyMode, dailyMax };
  return c.json(preferencesOf(c));
});
