/*
 * Checks the handmade PDFs against pdf.js, an independent reader: accents, escaped parentheses and
 * the œ must come back as text, and the file that breaks off must be refused.
 */
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { expect, test } from 'vitest';
import { damagedPdf, pdf } from './files';

async function textOf(bytes: Uint8Array): Promise<string[]> {
  const document = await getDocument({ data: bytes, verbosity: 0 }).promise;
  const pages = Array.from({ length: document.numPages }, async (_, index) => {
    // pdf.js numbers pages from 1.
    const { items } = await (await document.getPage(index + 1)).getTextContent();
    return items.map((item) => ('str' in item ? item.str : '')).join('');
  });
  return Promise.all(pages);
}

test('a viewer reads every page of a PDF, and refuses a damaged one', async () => {
  const bytes = pdf('Élève', [['Noël (à l’heure)'], ['Cœur, 1\u202f000 F']]);
  // Title and line run together because the pieces are joined without a separator.
  expect(await textOf(bytes)).toEqual(['ÉlèveNoël (à l’heure)', 'Élève (2)Cœur, 1 000 F']);
  await expect(textOf(damagedPdf())).rejects.toThrow();
});
