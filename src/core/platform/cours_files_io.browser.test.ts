/*
 * Runs against the browser's real private files, emptied first because an earlier run may have
 * left some.
 */
import { expect, test } from 'vitest';
import { BrowserCoursFiles } from './cours_files_io';

test('replaces, reads and deletes course documents', async () => {
  const files = new BrowserCoursFiles();
  await files.deleteAll();
  expect(await files.read('compte/doc.pdf')).toBeNull();
  await files.write('compte/doc.pdf', new Uint8Array([1, 2, 3]));
  // Shorter than the first copy, so that bytes left over from it would show.
  await files.write('compte/doc.pdf', new Uint8Array([4]));
  expect(await files.read('compte/doc.pdf')).toEqual(new Uint8Array([4]));
  await files.write('autre/doc.pdf', new Uint8Array([5]));
  // Deleting one folder must leave its neighbour alone.
  await files.deleteAll('compte');
  expect(await files.read('compte/doc.pdf')).toBeNull();
  expect(await files.read('autre/doc.pdf')).toEqual(new Uint8Array([5]));
  await files.deleteAll();
  expect(await files.read('autre/doc.pdf')).toBeNull();
});
