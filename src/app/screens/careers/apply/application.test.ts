/*
 * Checks the plain functions behind the application form: the body that is sent, when the form is
 * complete, which CV is proposed and how a file's size reads.
 */
import { expect, test } from 'vitest';
import { applicationBody, cvAmong, documentSize, isComplete, withImported } from './application';

/**
 * The blanks around the text show that the body carries it trimmed.
 */
const letter = { typed: true, text: ' Madame, ', file: null };
/**
 * Holds a text beside the file, so the second body proves that only the mode in use is sent.
 */
const pdf = { typed: false, text: 'Madame,', file: { id: 9 } };

test('sends the one CV and the one letter that were chosen', () => {
  expect(applicationBody('7', { version: '3' }, letter)).toEqual({
    offerId: '7',
    generatedCvId: '3',
    letterText: 'Madame,',
    consent: true,
  });
  expect(applicationBody('7', { file: '4' }, pdf)).toEqual({
    offerId: '7',
    cvFileId: '4',
    letterFileId: '9',
    consent: true,
  });
});

test.each([
  ['a letter of blanks', { file: '4' }, { ...letter, text: '  ' }, false],
  ['no file in place of a typed letter', { file: '4' }, { ...pdf, file: null }, false],
  ['no CV', null, letter, false],
  ['both', { file: '4' }, pdf, true],
])('%s', (_, cv, written, complete) => {
  expect(isComplete(cv, written)).toBe(complete);
});

test('a CV imported while the lists load stays first, once', () => {
  const imported = [{ id: 5 }];
  expect(withImported([{ id: 1 }], imported)).toEqual([{ id: 5 }, { id: 1 }]);
  expect(withImported([{ id: 1 }, { id: 5 }], imported)).toEqual([{ id: 5 }, { id: 1 }]);
});

test('proposes a CV made here before a file, unless another one was chosen and is still there', () => {
  // Both lists hold identifier 2, so only the `version` or `file` key tells the two apart.
  const both = { versions: [{ id: 2 }], files: [{ id: 2 }] };
  expect(cvAmong(both, null)).toEqual({ version: '2' });
  expect(cvAmong(both, { file: '2' })).toEqual({ file: '2' });
  expect(cvAmong(both, { file: '3' })).toEqual({ version: '2' });
  // Version 3 is not found, but not all CVs are known, so the answer is null rather than version
  // 2.
  expect(cvAmong(both, { version: '3' }, false)).toBeNull();
  expect(cvAmong({ versions: [], files: [{ id: 1 }] }, null, false)).toEqual({ file: '1' });
  expect(cvAmong({ versions: [], files: [] }, { file: '1' })).toBeNull();
});

test.each([
  [999_999, '1000 Ko'],
  [1_260_000, '1,3 Mo'],
  [undefined, '0 Ko'],
])('%s bytes', (size, expected) => {
  // 999 999 bytes round up to 1000 Ko without passing to Mo, and a missing size counts as 0.
  expect(documentSize({ size })).toBe(expected);
});
