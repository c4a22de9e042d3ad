/*
 * Checks what `isDecided` concludes for both decisions from the status of a sheet.
 */
import { expect, test } from 'vitest';
import { isDecided } from './submitted_sheets';

test.each([
  ['SOUMISE', false, false],
  ['VALIDEE', true, false],
  ['SAISIE', false, true],
  // Back at its lecturer.
  [undefined, false, true],
])('a sheet that is now %s: validated %s, sent back %s', (status, validated, sentBack) => {
  // Without a status the sheet is left out, and the list holds only another one.
  const items = [{ id: 'other', status: 'SOUMISE' }, ...(status ? [{ id: 'sheet', status }] : [])];
  expect(isDecided({ items }, 'sheet', 'VALIDER')).toBe(validated);
  expect(isDecided({ items }, 'sheet', 'RENVOYER')).toBe(sentBack);
});
