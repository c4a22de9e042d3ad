import { expect, test } from 'vitest';
import { madeOf, mayAsk } from './document_requests';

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

const old = { ref: 'DOC-1', kind: 'CERT_SCOLARITE' };
const made = { ref: 'DOC-2', kind: 'CERT_SCOLARITE' };

test.each([
  ['the same list', 'CERT_SCOLARITE', ['DOC-1'], [old], null],
  ['a new one of another kind', 'ATT_INSCRIPTION', ['DOC-1'], [made, old], null],
  ['a new one of its kind', 'CERT_SCOLARITE', ['DOC-1'], [made, old], made],
  ['one for the sister', 'CERT_SCOLARITE', [], [{ ...made, studentName: 'KOUASSI Mariame' }], null],
  ['another document described in words', 'AUTRE', [], [{ ...made, kind: 'AUTRE' }], null],
  ['a list that could not be read before', 'CERT_SCOLARITE', null, [made], null],
])('what became of a request without answer, by %s', (_, kind, before, now, found) => {
  expect(madeOf({ ...wish, kind }, kids, before, now)).toEqual(found);
});
