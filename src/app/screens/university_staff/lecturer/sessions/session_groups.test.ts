/*
 * Checks in which groups a session stands and how a confirmed one is worded.
 */
import { expect, test } from 'vitest';
import { confirmedFacts } from './session_facts';
import { sessionGroups } from './session_groups';

// The groups may overlap, as with a session both to confirm and upcoming, or leave a session out,
// as with a cancelled one.
test.each([
  [{ status: 'PREVUE', canConfirm: true }, ['toConfirm']],
  [{ status: 'PREVUE', canConfirm: true, future: true }, ['toConfirm', 'upcoming']],
  [{ status: 'PREVUE', future: true }, ['upcoming']],
  [{ status: 'PREVUE' }, ['waiting']],
  [{ status: 'CONFIRMEE' }, ['confirmed']],
  [{ status: 'CONFIRMEE', canConfirm: true }, ['toConfirm', 'confirmed']],
  [{ status: 'NON_FAITE' }, []],
  [{ status: 'ANNULEE', future: true }, []],
])('%j stands in %j', (session, expected) => {
  // The names come in the key order of the returned object, so the expected lists depend on it.
  const groups = Object.entries(sessionGroups([session])).filter(([, sessions]) => sessions.length > 0);
  expect(groups.map(([name]) => name)).toEqual(expected);
});

// Without planned hours nothing counts as corrected; planned hours without actual ones do, with a
// dash for the figure.
test.each([
  [{ hours: 2, plannedHours: 2 }, '2 h'],
  [{ hours: 3, plannedHours: 2 }, '3 h réelles (corrigée)'],
  [{ hours: 3 }, '3 h'],
  [{ hours: 1.5, plannedHours: 2, replacesId: 'seance-1' }, '1,5 h réelles (corrigée) · rattrapage'],
  [{ plannedHours: 2 }, '- réelles (corrigée)'],
])('a confirmed session with %j reads "%s"', (session, expected) => {
  expect(confirmedFacts(session)).toBe(expected);
});
