import { expect, test } from 'vitest';
import { cleanSchoolCode, parseConfigQr } from './connection';

const LINK = 'brindelo://configurer?serveur=192.168.1.20:8600&etablissement=palmiers';

test.each([
  ['a link', LINK, null],
  ['blanks around the link and its values', ` ${LINK.replace('palmiers', '%20palmiers+')}\n`, null],
  [
    'capitals, a path and other keys',
    `${LINK.replace('brindelo://configurer', 'BRINDELO://CONFIGURER/')}&v=2`,
    null,
  ],
  ['a percent-encoded address', LINK.replace(':8600', '%3A8600'), null],
  ['a named use', `${LINK}&mode=enseignant`, 'enseignant'],
  ['a use that does not exist', `${LINK}&mode=Enseignant`, null],
])('reads %s', (_, text, mode) => {
  expect(parseConfigQr(text)).toEqual({ server: '192.168.1.20:8600', tenant: 'palmiers', mode });
});

test.each([
  ['a plain text', 'palmiers'],
  ['nothing', ''],
  ['a badge', 'B26-0001234-5'],
  ['a web page', LINK.replace('brindelo:', 'https:')],
  ['another request to the application', LINK.replace('configurer', 'ouvrir')],
  ['a link without server', LINK.replace('serveur', 'server')],
  ['a link with a blank establishment', LINK.replace('palmiers', '%20')],
])('takes %s for no configuration link', (_, text) => {
  expect(parseConfigQr(text)).toBeNull();
});

test.each([
  [' Collège Saint Joseph ', 'college-saint-joseph'],
  ['ÉCOLE', 'ecole'],
  ['Les  Flamboyants', 'les--flamboyants'],
  ['àâäáãåçéèêëíìîïñóòôöõúùûüýÿ', 'aaaaaaceeeeiiiinooooouuuuyy'],
  ['univ-demo2', 'univ-demo2'],
  ['   ', ''],
])('cleans the code "%s"', (typed, code) => {
  expect(cleanSchoolCode(typed)).toBe(code);
});
