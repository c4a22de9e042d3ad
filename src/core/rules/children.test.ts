import { expect, test } from 'vitest';
import { childName, kidLabel, withRight } from './children';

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
