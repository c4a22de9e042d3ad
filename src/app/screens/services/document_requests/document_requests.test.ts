/*
 * Checks two rules on plain data: when a wish is complete enough to be sent, and when a new entry
 * in the list may be taken for a request whose answer was lost.
 */
import { expect, test } from 'vitest';
import { madeOf, mayAsk } from './document_requests';

const wish = { studentId: 'el-1', kind: 'AUTRE', message: '' };
const kids = [
  { id: 'el-1', name: 'Yao Kouassi' },
  { id: 'el-30', name: 'Mariame Kouassi' },
];

// Blanks around the words don't count: ' ab ' has two characters left, one too few.
test.each([
  ['AUTRE', ' ab ', false],
  ['AUTRE', ' abc ', true],
  ['CERT_SCOLARITE', '', true],
])('%s described as "%s" may be asked for: %s', (kind, message, allowed) => {
  expect(mayAsk({ ...wish, kind, message })).toBe(allowed);
});

const old = { ref: 'DOC-1', kind: 'CERT_SCOLARITE' };
/**
 * Differs from `old` by its reference alone, which is what makes it new.
 */
const made = { ref: 'DOC-2', kind: 'CERT_SCOLARITE' };

test.each([
  ['the same list', {}, ['DOC-1'], [old], null],
  ['a new one of another kind', { kind: 'ATT_INSCRIPTION' }, ['DOC-1'], [made, old], null],
  ['a new one of its kind', {}, ['DOC-1'], [made, old], made],
  ['one for the sister', {}, [], [{ ...made, studentName: 'KOUASSI Mariame' }], null],
  [
    'another document described in words',
    { kind: 'AUTRE', message: 'Duplicata' },
    [],
    [{ ...made, kind: 'AUTRE' }],
    null,
  ],
  [
    'one of its kind, which doesn’t tell the words that went with it',
    { message: 'En double' },
    [],
    [made],
    null,
  ],
  ['a list that could not be read before', {}, null, [made], null],
])('what became of a request without answer, by %s', (_, asked, before, now, found) => {
  // The row comes last and overrides the plain request, which has no message. With words, or
  // without an earlier list, even a fitting entry gives null.
  const sent = { studentId: 'el-1', kind: 'CERT_SCOLARITE', message: null, ...asked };
  expect(madeOf(sent, kids, before, now)).toEqual(found);
});
