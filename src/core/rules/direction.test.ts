import { expect, test } from 'vitest';
import { directionSpaceFromStored, directionSpaceOf, directionSpaceToStored } from './direction';

const lycee = { id: 'l', edition: 'SCOLAIRE', shortName: 'Lycée', name: 'Lycée du Port' };
const college = { id: 'c', name: 'Collège' };
const sciences = { id: 's', edition: 'ACADEMY', shortName: 'Sciences' };
const droit = { id: 'd', edition: 'ACADEMY' };
const schools = [lycee, college, sciences, droit];

test.each([
  ['no role', [], null],
  ['a role that opens none', [{ role: 'ENS' }, { role: 'constructor' }, 'DIR', null], null],
  ['a school’s head everywhere', [{ role: 'DIR' }], ['l', 'Lycée', 'SCOLAIRE', 'DIRECTION']],
  [
    'the first of two schools',
    [
      { role: 'DIR', schoolId: 'c' },
      { role: 'DIRG', schoolId: 'l' },
    ],
    ['c', 'Collège', 'SCOLAIRE', 'DIRECTION'],
  ],
  [
    'the stronger of two profiles',
    [
      { role: 'SCOLU', schoolId: 's' },
      { role: 'DOY', schoolId: 'd' },
    ],
    ['d', '', 'ACADEMY', 'DOYEN'],
  ],
  ['a head in a university', [{ role: 'DIRG', schoolId: 's' }], ['s', 'Sciences', 'ACADEMY', 'PRESIDENCE']],
  ['a university’s role in a school', [{ role: 'PRES', schoolId: 'l' }], null],
  ['a role in an unknown school', [{ role: 'DIR', schoolId: 'x' }], null],
])('%s', (_, roles, expected) => {
  const space = directionSpaceOf(roles, schools);

  expect(space && [space.schoolId, space.schoolName, space.edition, space.profile]).toEqual(expected);
  if (space) expect(directionSpaceFromStored(directionSpaceToStored(space))).toEqual(space);
});

test('a stored space needs a school and a profile', () => {
  expect(directionSpaceFromStored('{"schoolId":"d","profile":"DOYEN"}')).toEqual({
    schoolId: 'd',
    schoolName: '',
    edition: 'SCOLAIRE',
    profile: 'DOYEN',
  });
  const unreadable = [
    null,
    '',
    'd',
    '[]',
    '{"schoolId":"d"}',
    '{"profile":"DOYEN"}',
    '{"schoolId":4,"profile":"DOYEN"}',
  ];
  expect(unreadable.map(directionSpaceFromStored)).toEqual(unreadable.map(() => null));
});
