import { expect, test } from 'vitest';
import { hasArrived, mayAsk } from './document_requests';

const wish = { studentId: 'el-1', kind: 'AUTRE', message: '' };
const kids = [
  { id: 'el-1', name: 'Yao Kouassi' },
  { id: 'el-30', name: 'Mariame Kouassi' },
];

test.each([
  ['AUTRE', ' ab ', false],
  ['AUTRE', ' abc ', true],
  ['CERT_SCOLARITE', '', true],
])('%s described as "%s" may be asked for: %s', (kind, message, allowed) => {
  expect(mayAsk({ ...wish, kind, message })).toBe(allowed);
});

const other = { id: '1', kind: 'AUTRE' };
const certificate = { id: '2', kind: 'CERT_SCOLARITE' };

test.each([
  ['the same list', [other], [other], false],
  ['one more of another kind', [other], [certificate, other], false],
  ['one more of its kind', [other], [{ ...other, id: '2' }, other], true],
  ['one more of its kind, for the sister', [], [{ ...other, studentName: 'KOUASSI Mariame' }], false],
  ['one more of its kind, for that child', [], [{ ...other, studentName: 'KOUASSI Yao' }], true],
  ['only the identifier of one just sent', [{ kind: 'AUTRE' }], [other], false],
  ['a list that could not be read before', null, [other], false],
])('whether a request without answer has arrived, by %s', (_, before, now, arrived) => {
  expect(hasArrived(wish, kids, before, now)).toBe(arrived);
});
