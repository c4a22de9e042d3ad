/*
 * Checks the two pure functions behind the report form: what keeps a report from being sent, and
 * the body that is posted. The cases start from one valid report and change only the fields they
 * are about, so a failure points at a single rule. Messages are matched by a fragment.
 */
import { expect, test } from 'vitest';
import { Attachment } from '../../../core/files/attachment';
import { emptyReport, type ReportForm, reportBody, reportProblem } from './report_form';

/**
 * Only the name and the byte count matter here: the bytes are all zero, and no case needs a
 * readable image.
 */
const image = (filename: string, size = 10) => new Attachment(filename, new Uint8Array(size));
/**
 * Trimmed, the description is 'cinq!', exactly the five characters required, so the base report
 * sits on the lower limit.
 */
const written: ReportForm = { ...emptyReport, confirmed: false, category: 'AUTRE', description: ' cinq! ' };

// Length is counted in UTF-16 units after trimming: '  vide  ' leaves 4, and 1001 emoji of two
// units each make 2002, over the limit of 2000.
test.each<[string, Partial<ReportForm>, RegExp | null]>([
  ['complete', {}, null],
  ['without a category', { category: null }, /^Choisissez/],
  ['of four characters among spaces', { description: '  vide  ' }, /5 caractères au moins/],
  ['of 2000 characters', { description: 'a'.repeat(2000) }, null],
  ['longer once its emoji are counted', { description: '😀'.repeat(1001) }, /limitée à 2000/],
  ['with an image nobody looked at', { screenshot: image('ecran.png') }, /^Confirmez/],
  ['with a confirmed image', { screenshot: image('ECRAN.PNG'), confirmed: true }, null],
  ['with a PDF', { screenshot: image('ecran.pdf'), confirmed: true }, /JPEG ou PNG/],
  [
    'with a heavy image',
    { screenshot: image('a.jpeg', 1_600_000), confirmed: true },
    /\(1,6 Mo\) : 1,5 Mo au maximum/,
  ],
])('a report %s', (_, changed, problem) => {
  const found = reportProblem({ ...written, ...changed });
  if (problem === null) expect(found).toBeNull();
  else expect(found).toMatch(problem);
});

test('a report says nothing of a screenshot that it doesn’t have', () => {
  const context = { screenName: 'Plus', viewport: '412 × 915' };
  const without = reportBody(written, context);
  expect(Object.keys(without)).toEqual(['category', 'description', 'channel', 'tech']);
  const withImage = reportBody({ ...written, screenshot: image('e.png') }, context);
  expect(withImage).toMatchObject({
    description: 'cinq!',
    screenshot: { filename: 'e.png' },
    screenshotConfirmed: true,
  });
});
