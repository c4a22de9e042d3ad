/*
 * Checks that CVs are saved, printed and closed off as the student expects. Saving is tested
 * through the answers of the school, while printing is tested by opening the produced PDF with
 * pdf.js and reading its text or drawing operations. Each test works on a fresh school, so it can
 * change or delete the prepared CVs freely.
 */
import { getDocument, OPS } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { expect, test } from 'vitest';
import { createPracticeSchool } from '../../school';
import { Visitor } from '../../visitor';
import type { Version } from './version';

/**
 * A saved version together with what the school works out about its printed form.
 */
interface Shown extends Version {
  pages: number;
  unsupportedCharacters: string[];
}

const CV = '/academy/carrieres/cv';

async function writer(username = 'etudiant') {
  const school = createPracticeSchool({ codes: ['univ-demo'] });
  const visitor = await new Visitor(school).signIn(username);
  const read = async (id: string) => (await visitor.ask<Shown>('GET', `${CV}/${id}`)).body;
  const save = (id: string, version: object) => visitor.ask<Shown>('PUT', `${CV}/${id}`, version);
  const opened = async (id: string) => {
    const request = new Request(`https://school.test/api/v1${CV}/${id}/pdf`, { headers: visitor.headers });
    // Asks the school directly with the visitor's headers, because the PDF is needed as raw bytes.
    const data = new Uint8Array(await (await school.fetch(request)).arrayBuffer());
    return getDocument({ data, verbosity: 0 }).promise;
  };
  const textOf = async (id: string) => {
    const document = await opened(id);
    // Gives one string per page; pdf.js numbers pages from 1. Each piece of text goes on its own
    // line, so a phrase that the PDF splits into pieces is not found as a whole.
    const pages = Array.from({ length: document.numPages }, async (_, index) => {
      const { items } = await (await document.getPage(index + 1)).getTextContent();
      return items.map((item) => ('str' in item ? item.str : '')).join('\n');
    });
    return Promise.all(pages);
  };
  return { visitor, read, save, opened, textOf };
}

test('a CV saved with an old stamp is refused, also when a photo came in between', async () => {
  const { visitor, read, save } = await writer();
  const first = await read('cv-1');
  const second = (await save('cv-1', { ...first, title: ' Bourse ' })).body;
  expect(second.title).toBe('Bourse');
  // The save above renewed the stamp, so the copy read before it is out of date.
  expect((await save('cv-1', { ...first, title: 'Trop tard' })).status).toBe(409);
  // Just the first four bytes of a PNG signature, enough for the school to accept a photo here.
  const photo = { contentBase64: btoa('\x89PNG') };
  expect((await visitor.ask('PUT', `${CV}/cv-1/photo`, photo)).body).toMatchObject({ hasPhoto: true });
  // This copy was current until the photo came; reading the CV again gives a stamp that works.
  expect((await save('cv-1', second)).status).toBe(409);
  expect((await save('cv-1', await read('cv-1'))).status).toBe(200);
});

test('the PDF holds what was saved, in its order, without what is hidden or can’t be shown', async () => {
  const { read, save, textOf } = await writer();
  const long = await read('cv-2');
  expect(long).toMatchObject({ template: 'COMPACT', pages: 2, unsupportedCharacters: ['📷'] });
  const before = await textOf('cv-2');
  expect(before).toHaveLength(2);
  // toReversed makes a copy, so the order that was read stays as it was.
  const content = { ...long.content, order: long.content.order.toReversed(), hidden: ['projects'] };
  await save('cv-2', { ...long, content });
  const [text] = (await textOf('cv-2')).slice(0, 1);
  expect(text!.indexOf('CENTRES D’INTÉRÊT')).toBeLessThan(text!.indexOf('LANGUES'));
  // The unsupported 📷 is left out, which leaves the space before the comma.
  expect(text).toContain('Photographie ,');
  expect(text).toContain('Premiers secours');
  // The title was there before its section was hidden, so its absence below is due to the hiding.
  expect(before.join()).toContain('Guide du locataire');
  expect((await textOf('cv-2')).join()).not.toContain('Guide du locataire');
});

test('the PDF shows the photo, until it is taken away', async () => {
  const { visitor, opened } = await writer();
  const hasPicture = async () => {
    const page = await (await opened('cv-3')).getPage(1);
    // Painting an image is a drawing operation of its own, so its presence on the page shows that
    // the photo is printed.
    return (await page.getOperatorList()).fnArray.includes(OPS.paintImageXObject);
  };
  expect(await hasPicture()).toBe(true);
  await visitor.ask('POST', `${CV}/cv-3/photo/retirer`, {});
  expect(await hasPicture()).toBe(false);
});

test('where the space is closed, CVs are listed with the reason, deleted, and nothing else', async () => {
  const { visitor } = await writer('etudiant.cvferme');
  const list = async () => (await visitor.ask<{ versions: unknown[] }>('GET', CV)).body;
  // toMatchObject compares array lengths, so the two empty objects require exactly two CVs,
  // whatever they hold.
  expect(await list()).toMatchObject({ enabled: false, message: expect.any(String), versions: [{}, {}] });
  const refused = [
    await visitor.ask('POST', CV, { title: 'Nouveau' }),
    await visitor.ask('GET', `${CV}/cv-1`),
    await visitor.ask('POST', `${CV}/cv-1/dupliquer`, {}),
  ];
  expect(refused.map(({ status }) => status)).toEqual([403, 403, 403]);
  // Deleting stays possible in a closed space, and the list then shows one CV fewer.
  expect((await visitor.ask('POST', `${CV}/cv-1/supprimer`, {})).status).toBe(200);
  expect((await list()).versions).toHaveLength(1);
});
