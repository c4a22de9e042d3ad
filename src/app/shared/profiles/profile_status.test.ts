/*
 * Checks the wording of sheetStatus and managedStatus side by side, from one table of situations.
 * A leading "!" in an expected text stands for `warning: true`, so text and flag are compared in
 * one string.
 */
import { expect, test } from 'vitest';
import { type AppProfile, profileMeta } from '../../../core/rules/profiles';
import { managedStatus, sheetStatus } from './profile_status';

/**
 * Months count from 0: this is 11 March 2026 at 9:30.
 */
const now = new Date(2026, 2, 11, 9, 30);
const profile = (lastUsedAt: Date | null): AppProfile => ({
  id: 'p',
  meta: profileMeta(() => null),
  lastUsedAt: lastUsedAt?.toISOString() ?? null,
});
/**
 * Only 15 h 26 min before `now`, yet expected as "hier": the calendar day decides, not a span of
 * 24 hours.
 */
const yesterday = profile(new Date(2026, 2, 10, 18, 4));
const never = profile(null);

const cases = [
  { of: yesterday, active: true, signedIn: true, sheet: 'Profil ouvert', page: 'Profil ouvert' },
  {
    of: yesterday,
    active: false,
    signedIn: true,
    sheet: 'Connecté · ouvert hier',
    page: 'Ouvert hier à 18:04',
  },
  { of: never, active: false, signedIn: true, sheet: 'Connecté', page: 'Connecté' },
  {
    of: yesterday,
    active: false,
    signedIn: false,
    sheet: '! Session expirée : mot de passe à saisir',
    page: '! Mot de passe à saisir (session expirée)',
  },
];

// `state` keeps what is left of a case, `active` and `signedIn`. The counts 1 and 3 run for each
// case, so waiting records must win even over the open profile and the expired session.
test.each(cases)('a profile is said to be "$page"', ({ of, sheet, page, ...state }) => {
  const facts = { ...state, now };
  const said = ({ text, warning }: { text: string; warning: boolean }) => (warning ? `! ${text}` : text);
  expect(said(sheetStatus(of, facts))).toBe(sheet);
  expect(said(managedStatus(of, 0, facts))).toBe(page);
  expect(said(managedStatus(of, 1, facts))).toBe('! 1 appel en attente d’envoi');
  expect(said(managedStatus(of, 3, facts))).toBe('! 3 opérations en attente d’envoi');
});
