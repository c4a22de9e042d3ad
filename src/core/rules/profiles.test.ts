/*
 * Exercises the accounts kept on a device: how their list is stored and read back, merged and
 * sorted, and how an account is recognised at another address. The rest covers what a person reads
 * about a profile: role, school name, badge letter and time of last use. Profiles are built
 * through the same key reader that decoding uses, so every profile carries the full set of keys,
 * with null for what is unknown.
 */
import { describe, expect, test } from 'vitest';
import {
  type AppProfile,
  decodeProfiles,
  encodeProfiles,
  openedWhen,
  type ProfileKey,
  profileChipLabel,
  profileMeta,
  profileRoleLabel,
  profileSchoolName,
  sameAccountElsewhere,
  schoolInitial,
  sortedProfiles,
  upsertProfile,
} from './profiles';

/**
 * Keys that a test leaves out become null, which is also what decoding gives for them; whole
 * profiles can therefore be compared with toEqual.
 */
function profile(
  id: string,
  keys: Partial<Record<ProfileKey, string>> = {},
  lastUsedAt: string | null = null,
) {
  return { id, meta: profileMeta((key) => keys[key] ?? null), lastUsedAt } satisfies AppProfile;
}

const ada = { server_url: 'https://a.example', tenant: 'lycee', user_id: 'u1' };

test('the stored list survives what is not a profile in it', () => {
  const kept = [profile('p1', { ...ada, mode: 'parent' }, '2025-03-05T08:07:06.005Z'), profile('p2')];
  const stored = JSON.parse(encodeProfiles(kept));
  // The first three entries lack an object, a text identifier or a meta object and are dropped.
  // The last one stays, but its numeric tenant becomes null and its unlisted key disappears, which
  // leaves a bare p3.
  const damaged = [
    null,
    { id: 4, meta: {} },
    { id: 'x' },
    ...stored,
    { id: 'p3', meta: { tenant: 7, other: 'o' } },
  ];

  expect(decodeProfiles(JSON.stringify(damaged))).toEqual([...kept, profile('p3')]);
  // An empty text, broken JSON, JSON that is no list, and nothing stored all give an empty list
  // rather than an error.
  expect(['', '{', '{}', null].map(decodeProfiles)).toEqual([[], [], [], []]);
});

describe('putting an account in the list', () => {
  // Columns: the case, the profile added to p1 and p2, the identifiers expected in order, and
  // those reported as removed. Replacing p1 by itself reports nothing, since p1 is still in use;
  // p9 with the same person, server and tenant pushes p1 out and reports it. Without a user_id two
  // profiles never count as one account, so p2 and a bare p9 both stay.
  test.each([
    ['itself', profile('p1', { ...ada, user_name: 'Ada' }), ['p2', 'p1'], []],
    ['the same account under a new identifier', profile('p9', ada), ['p2', 'p9'], ['p1']],
    [
      'the same person in another establishment',
      profile('p9', { ...ada, tenant: 'college' }),
      ['p1', 'p2', 'p9'],
      [],
    ],
    [
      'the same identifier on another server',
      profile('p9', { ...ada, server_url: 'https://b.example' }),
      ['p1', 'p2', 'p9'],
      [],
    ],
    ['an account without a person', profile('p9'), ['p1', 'p2', 'p9'], []],
  ])('%s', (_, added, ids, removed) => {
    const merged = upsertProfile([profile('p1', ada), profile('p2')], added);

    expect(merged.profiles.map(({ id }) => id)).toEqual(ids);
    expect(merged.profiles.at(-1)).toBe(added);
    expect(merged.removed).toEqual(removed);
  });
});

test('the open profile comes first, then the most recently used', () => {
  // The open profile has the oldest date, so its first place can't come from the time. With no
  // active identifier it falls back to third, and the one without a date stays last because it
  // sorts as an empty text.
  const profiles = [
    profile('never'),
    profile('old', {}, '2024-12-31T23:59:59.999Z'),
    profile('open', {}, '2024-01-01T00:00:00.000Z'),
    profile('recent', {}, '2025-01-01T00:00:00.000Z'),
  ];

  expect(sortedProfiles(profiles, 'open').map(({ id }) => id)).toEqual(['open', 'recent', 'old', 'never']);
  expect(sortedProfiles(profiles, null).map(({ id }) => id)).toEqual(['recent', 'old', 'open', 'never']);
});

/**
 * The schoolId matters: a row below gives the profile alone, and the label then falls through to
 * the next rule.
 */
const doyen = JSON.stringify({ schoolId: 's', profile: 'DOYEN' });

// Staff rows follow the order of precedence: VACATAIRE wins over responsable, which wins over
// direction, which wins over admin_page. The text "true" is not the boolean, so that row goes on
// to Doyen.
test.each<[Partial<Record<ProfileKey, string>>, string, string]>([
  [{ mode: 'eleve' }, 'Élève', 'Élève'],
  [{ mode: 'eleve', edition: 'ACADEMY' }, 'Étudiant', 'Étudiant'],
  [{ mode: 'parent', edition: 'SCOLAIRE' }, 'Parent', 'Parent'],
  [{ mode: 'parent', edition: 'ACADEMY' }, 'Garant ou payeur', 'Garant'],
  [
    { mode: 'enseignant', acad_staff: '{"category":"VACATAIRE","responsable":true}' },
    'Enseignant vacataire',
    'Vacataire',
  ],
  [
    { mode: 'enseignant', acad_staff: '{"responsable":true}', direction: doyen },
    'Responsable de mention',
    'Responsable',
  ],
  [
    { mode: 'enseignant', acad_staff: '{"responsable":"true"}', direction: doyen, admin_page: '{}' },
    'Doyen',
    'Doyen',
  ],
  [
    { mode: 'enseignant', acad_staff: '{', direction: '{"profile":"DOYEN"}', admin_page: '{}' },
    'Administration',
    'Administration',
  ],
  [{ mode: 'enseignant' }, 'Enseignant', 'Enseignant'],
  [{ mode: 'portail' }, 'Pointage portail', 'Pointage portail'],
  [{}, 'Profil', 'Profil'],
])('%j is shown as "%s", or "%s"', (keys, role, chip) => {
  expect(profileRoleLabel(profile('p', keys))).toBe(role);
  expect(profileChipLabel(profile('p', keys))).toBe(chip);
});

describe('at another address', () => {
  const branding = '{"name":"Lycée Dupleix"}';
  const here = { ...ada, username: 'ada', branding };

  // Each false row changes one fact, which is enough to refuse the match. The server address
  // differs in every row and isn't compared.
  test.each<[boolean, string, Partial<Record<ProfileKey, string>>]>([
    [true, 'all that is known', { branding: '{"name":" Lycée Dupleix ","primary":"#112233"}' }],
    [false, 'another identifier', { user_id: 'u2' }],
    [false, 'another sign-in name', { username: 'ada.l' }],
    [false, 'another code', { tenant: 'college' }],
    [false, 'another name of the school', { branding: '{"name":"Lycée Descartes"}' }],
  ])('it is the same account: %s, with %s', (same, _, keys) => {
    const there = profile('p2', { ...here, server_url: 'https://b.example', ...keys });
    expect(sameAccountElsewhere(profile('p1', here), there)).toBe(same);
  });

  // A missing name and the default one count as unknown, so the match fails although identifier,
  // sign-in name and code agree.
  test.each(['{}', '{"name":"TORQUELIN"}', undefined])('a school named by %s may be any', (branding) => {
    const [one, other] = ['p1', 'p2'].map((id) => profile(id, { ...ada, username: 'ada', branding }));
    expect(sameAccountElsewhere(one!, other!)).toBe(false);
  });
});

test.each([
  [{ branding: '{"name":" Lycée Dupleix "}', tenant: 'lycee' }, 'Lycée Dupleix'],
  [{ branding: '{"name":" "}', tenant: 'lycee' }, 'lycee'],
  [{ branding: 'Lycée' }, '-'],
])('the establishment of %j', (keys, name) => {
  expect(profileSchoolName(profile('p', keys))).toBe(name);
});

// Acronyms of up to four capitals and articles are skipped: "CEG de la Rivière" gives R, while
// INSTITUT is too long to be one. If every word is skipped, as in "ÉNS la", the first word serves;
// an empty name gives E.
test.each([
  ['CEG de la Rivière', 'R'],
  ['Lycée Dupleix', 'L'],
  ['  l’ école', 'É'],
  ['INSTITUT du Sud', 'I'],
  ['ÉNS la', 'É'],
  ['', 'E'],
])('the badge of "%s" reads %s', (name, initial) => {
  expect(schoolInitial(name)).toBe(initial);
});

describe('when a profile was last used', () => {
  // Local times, as the person lives them; the clocks change in France on 30 March 2025.
  const at = (month: number, day: number, hour: number, minute = 0) =>
    new Date(2025, month - 1, day, hour, minute);

  // Calendar days count, not elapsed hours: two minutes across midnight is already "hier", and a
  // later day reads as today. From 24 March, the 30th is 6 days on and keeps the weekday; the 31st
  // is 7 and shows the date.
  test.each([
    [at(3, 12, 23, 59), at(3, 12, 0, 1), 'aujourd’hui à 23:59'],
    [at(3, 14, 8), at(3, 12, 9), 'aujourd’hui à 08:00'],
    [at(3, 11, 23, 59), at(3, 12, 0, 1), 'hier à 23:59'],
    [at(3, 29, 12), at(3, 31, 0), 'samedi à 12:00'],
    [at(3, 24, 7, 5), at(3, 30, 23), 'lundi à 07:05'],
    [at(3, 24, 7, 5), at(3, 31, 0), 'le 24/03 à 07:05'],
  ])('%s seen on %s', (opened, now, words) => {
    expect(openedWhen(opened.toISOString(), now)).toBe(words);
  });

  test('without its time, or not at all', () => {
    expect(openedWhen(at(3, 11, 8).toISOString(), at(3, 12, 9), false)).toBe('hier');
    expect([null, '', 'hier'].map((instant) => openedWhen(instant, at(3, 12, 9)))).toEqual(['', '', '']);
  });
});
