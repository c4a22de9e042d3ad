/*
 * Pins down the wording of the settings and the rounding of the clock gap, without drawing a page.
 * The cases sit at the edges: none, one and several for the counts, absent names for the sign-out,
 * and both sides of the tolerance for the clock.
 */
import { expect, test } from 'vitest';
import { clockGap } from './clock_gap';
import { apparenceLabel, lostByErasure, pendingText, profilesRow, signOutRow } from './settings_texts';

// Null in the second column means that no warning is given at all, as opposed to an empty one.
test.each([
  [0, null],
  [1, /^1 saisie faite hors ligne n’est pas encore envoyée : elle serait perdue\. /],
  [3, /^3 saisies faites hors ligne ne sont pas encore envoyées : elles seraient perdues\. /],
])('an erasure while %i entries wait', (count, words) => {
  if (words === null) expect(lostByErasure(count)).toBeNull();
  else expect(lostByErasure(count)).toMatch(words);
});

test('what is counted agrees in number', () => {
  // Cutting at the first " de " leaves the number and its noun. The index that map also passes is
  // ignored, since these functions take one parameter.
  expect([1, 2].map(pendingText).map((text) => text.split(' de ')[0])).toEqual([
    '1 opération',
    '2 opérations',
  ]);
  expect([1, 2].map(profilesRow)).toEqual([
    { title: 'Ajouter ou changer de profil', subtitle: '1 profil sur cet appareil' },
    { title: 'Changer de profil', subtitle: '2 profils sur cet appareil' },
  ]);
});

test('a sign-out says what stays on the device, without empty parts', () => {
  // With neither name nor role, the subtitle must not begin with a separator.
  const nobody = { userName: null, role: null };
  expect(signOutRow({ ...nobody, gateDevice: false }).subtitle).toBe(
    'votre identifiant reste sur l’appareil',
  );
  expect(signOutRow({ userName: 'Koffi Aké', role: 'Pointage portail', gateDevice: true })).toEqual({
    title: 'Se déconnecter (l’appareil reste enregistré)',
    subtitle: 'Koffi Aké · Pointage portail',
  });
});

test('a look that is always dark says nothing of the night', () => {
  expect(apparenceLabel('sombre', true)).toBe('Sombre');
  expect(apparenceLabel('auto', true)).toBe('Automatique (suit le téléphone) · sombre la nuit');
  expect(apparenceLabel('clair', false)).toBe('Clair');
});

// Exactly 120 000 ms is still tolerated, in both directions. Halves round away from zero: -150.5 s
// gives -151, where Math.round alone would give -150.
test.each([
  [null, null],
  [120_000, null],
  [-120_000, null],
  [120_400, 120],
  [150_500, 151],
  [-150_500, -151],
  [-150_600, -151],
])('a clock that is %s ms behind the server', (offset, seconds) => {
  expect(clockGap(offset)).toBe(seconds);
});
