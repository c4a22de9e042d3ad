/*
 * Checks the photo rules at their edges: exactly 1,048,576 bytes pass and one more fails, while
 * the extension counts whatever its case.
 */
import { expect, test } from 'vitest';
import { Attachment } from '../../../../../core/files/attachment';
import { photoProblem } from './photo_problem';

test.each([
  ['Photo.JPG', 1_048_576, null],
  ['moi.heic', 10, 'Format refusé : la photo doit être en JPEG ou PNG.'],
  ['moi.png', 1_048_577, 'Photo trop lourde (1,0 Mo) : 1 Mo au plus.'],
])('%s of %i bytes', (name, size, problem) => {
  expect(photoProblem(new Attachment(name, new Uint8Array(size)))).toBe(problem);
});
