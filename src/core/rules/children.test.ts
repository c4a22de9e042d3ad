import { expect, test } from 'vitest';
import { childName, isNamed, kidLabel, withRight } from './children';

test.each([
  [{ firstNames: 'Yao Emmanuel', lastName: 'Kouassi' }, 'KOUASSI Yao Emmanuel', 'Yao Emmanuel KOUASSI'],
  [{ firstNames: 'Yao' }, 'Yao', 'Yao'],
  [{ name: 'Awa N’Dri' }, '', 'AWA N’DRI'],
  [{ lastName: 7, firstNames: null }, '', ''],
])('the names of %j', (child, label, name) => {
  expect(kidLabel(child)).toBe(label);
  expect(childName(child)).toBe(name);
});

test('only a right that is refused hides a child', () => {
  const rights = [undefined, {}, { notes: null }, { notes: true }, { notes: false }, { notes: 'oui' }];
  const children = rights.map((given, place) => ({ studentId: `el-${place}`, rights: given }));
  expect(withRight(children, 'notes').map(({ studentId }) => studentId)).toEqual([
    'el-0',
    'el-1',
    'el-2',
    'el-3',
  ]);
});

const child = (firstNames: string, lastName = 'KOUASSI') => ({ firstNames, lastName });

test.each([
  [child('Yao Emmanuel'), 'Kouassi Yao Emmanuel', true],
  [child('Yao Emmanuel'), 'KOUASSI, Yao', false],
  [child('Anne'), 'KOUASSI Marianne', false],
  [child('Jean'), 'KOUASSI Jean-Paul', false],
  [child('Kouassi'), 'KOUASSI Yao', false],
  [child('Aya', 'N’GUESSAN'), "N'GUESSAN Aya", true],
  [{ firstNames: 'Aya', name: 'KONÉ Aya' }, 'KONÉ Aya', true],
  [child('Éloïse'), 'KOUASSI ELOISE', true],
])('%j is named by %s: %s', (one, name, expected) => {
  expect(isNamed(one, name)).toBe(expected);
});
