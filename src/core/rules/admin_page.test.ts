import { expect, test } from 'vitest';
import {
  adminPageCandidates,
  adminPageFromStored,
  adminPagePlace,
  adminPageToStored,
  parseAdminPageLink,
  readAdminPage,
} from './admin_page';

test.each([
  [' ecole.example/administration/ ', 'https://ecole.example', [{}]],
  [
    'https://Ecole.example:8443/Administration/LYCEE?x=1#y',
    'https://ecole.example:8443',
    [{ tenant: 'lycee' }, { school: 'LYCEE' }],
  ],
  [
    'http://192.168.1.4/administration/Groupe/Site_B',
    'http://192.168.1.4',
    [{ tenant: 'groupe', school: 'Site_B' }],
  ],
  [`ecole.example/administration/${'a'.repeat(63)}`, 'https://ecole.example', undefined],
])('%s leads to an administration page', (link, base, candidates) => {
  const parsed = parseAdminPageLink(link);

  expect(parsed?.base).toBe(base);
  if (candidates) expect(adminPageCandidates(parsed!)).toEqual(candidates);
});

test.each([
  '',
  'https://ecole.example',
  'https://ecole.example/connexion/administration',
  'https://ecole.example/administration/a/b/c',
  'https://ecole.example/administration/-a',
  `https://ecole.example/administration/${'a'.repeat(64)}`,
  'https://ecole.example/administration/a b',
  'https://ecole.example/administration/%C3%A9',
  'https://moi:secret@ecole.example/administration',
  'ftp://ecole.example/administration',
  'https:///administration',
  'https://ecole.example:port/administration',
])('"%s" leads to none', (link) => {
  expect(parseAdminPageLink(link)).toBeNull();
});

test('a full description is kept as it is through the store', () => {
  const described = {
    tenant: 'Groupe',
    school: 'site-b',
    name: ' Université du Sud ',
    city: 'Tuléar',
    edition: 'ACADEMY',
    primary: '#AB12CD',
    accent: '#123456',
    initials: 'UDSX',
    logo: true,
    path: '/administration/groupe/site-b',
  };
  const page = readAdminPage(described)!;

  expect(page).toEqual({
    ...described,
    tenant: 'groupe',
    name: 'Université du Sud',
    primary: '#ab12cd',
    initials: 'UDS',
  });
  expect(adminPageFromStored(adminPageToStored(page))).toEqual(page);
  expect(adminPagePlace(page)).toBe('Tuléar · Torquelin Academy');
});

test('a poor description gets safe values', () => {
  const page = readAdminPage({
    tenant: 'a',
    school: '',
    name: ' ',
    primary: 'AB12CD',
    accent: '#fff',
    logo: 'true',
  })!;

  expect(page).toMatchObject({
    name: 'Établissement',
    initials: 'E',
    edition: 'SCOLAIRE',
    school: null,
    logo: false,
  });
  expect([page.primary, page.accent]).toEqual(['#0f1f3d', '#2563eb']);
  expect(adminPagePlace({ ...page, city: ' ' })).toBe('Établissement scolaire');
});

test.each([
  ['collège 2 des Éventails', 'CÉ'],
  ['Lycée', 'L'],
  ['12 – 14', 'E'],
])('the initials of "%s" are %s', (name, initials) => {
  expect(readAdminPage({ tenant: 'a', name, initials: ' ' })?.initials).toBe(initials);
});

test('what names no establishment is no page', () => {
  const values = [null, [], 'a', { name: 'Lycée' }, { tenant: '', name: 'Lycée' }, { tenant: 'a' }];
  expect(values.map(readAdminPage)).toEqual(values.map(() => null));
  expect(['', '{', null].map(adminPageFromStored)).toEqual([null, null, null]);
});
