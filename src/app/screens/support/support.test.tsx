/*
 * Runs the report form and the list of reports in a real browser page against a practice server.
 * Each test signs in, shows one screen, and acts through test ids and visible words. The school
 * object makes the server refuse requests or lose answers, and the device object records the
 * requests and supplies the picked files. Much is about failures: what was written must survive
 * them, and a repeated sending must not count twice.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { png } from '../../../../practice/files';
import { Attachment } from '../../../core/files/attachment';
import { cutWords, ENLARGED } from '../../../testing/cut_words';
import { signedInApp } from '../../../testing/practice_app';
import { pullDown } from '../../../testing/pull_down';
import { showScreen } from '../../../testing/show_screen';
import { MyReportsScreen } from './my_reports_screen';
import { ReportProblemScreen } from './report_problem_screen';

/**
 * Requests are found by the end of their URL, which leaves out the longer paths under which single
 * reports are answered. The method is compared too, where only sendings count.
 */
const REPORTS = '/api/v1/support/reports';
const id = (name: string) => page.getByTestId(name);
const text = (words: string | RegExp) => page.getByText(words);

/**
 * A 4 × 4 white image. The name is the part that the tests tell apart, and it must end in an
 * accepted extension.
 */
const screenshot = async (name: string) => new Attachment(name, await png(4, 4, () => [255, 255, 255]));

/** Someone who has never reported anything, about to. */
async function openReport() {
  // The result is handed on because the tests steer the server and read the requests through it.
  const opened = await signedInApp('enseignant', 'direction');
  await showScreen(<ReportProblemScreen app={opened.app} screenName="Plus" />);
  return opened;
}

/**
 * Fills the two required fields, which is enough for the button to be enabled as long as there is
 * no screenshot.
 */
async function describe() {
  await id('cat-AUTRE').click();
  await id('report-description').fill('La page reste blanche.');
}

// Follows one report through the whole path: describing, confirming, sending, finding it in the
// list, and reading the reply.
test('a problem reported with a screenshot is followed to its reply', async () => {
  const { device, school } = await openReport();
  await describe();
  // The next file has to be set before the button is touched, since the picker is asked at that
  // moment.
  device.picker.next = await screenshot('premiere.png');
  await id('report-photo').click();
  await id('report-confirm').click();
  await expect.element(id('report-send')).toBeEnabled();

  // Another image has to be looked at too.
  await page.getByRole('button', { name: 'Retirer la capture' }).click();
  // The first image was confirmed, so this one proves that the tick doesn't pass to its successor:
  // the button must be disabled again until the box is ticked anew.
  device.picker.next = await screenshot('seconde.png');
  await id('report-file').click();
  await expect.element(text(/^seconde\.png/)).toBeVisible();
  await expect.element(id('report-send')).toBeDisabled();
  await id('report-confirm').click();
  await id('report-send').click();

  await expect.element(text(/^SIG-\d+ envoyé\.$/)).toBeVisible();
  const report = page.getByRole('article');
  await expect.element(report).toHaveTextContent(/^SIG-\d+NouveauAutre chose · /);
  // The body is read from the recorded request, so the checks below are about what left the device
  // and not about what the screen shows.
  const sent = device.requests.find(({ method, url }) => method === 'POST' && url.endsWith(REPORTS));
  const { tech, screenshot: image } = JSON.parse(sent!.body!);
  // The removed image must leave no trace: only the second one is sent.
  expect(image.filename).toBe('seconde.png');
  expect(tech).toEqual({
    ...{ appVersion: '1.0.0', screen: 'Plus', os: 'android', language: 'fr' },
    viewport: `${window.innerWidth} × ${window.innerHeight}`,
  });

  // The clock is moved on before the pull, so that the reload sees the later state, in which the
  // report is solved and has its reply.
  school.control.clockOffset = 60_000;
  pullDown(report.element());
  await expect.element(report).toHaveTextContent(/Résolu.*C’est corrigé : regardez à nouveau\./);
});

// The same text sent twice must give one report, while a text that grew between the two sendings
// must give two.
test.each([
  ['counts once', '', 1],
  ['counts anew once it says more', ' Celle des notes.', 2],
])('a report whose answer was lost %s', async (_, added, count) => {
  const { school } = await openReport();
  await describe();
  // The server handles the request but its answer never arrives. The screen shows an error
  // although the report exists, which is why the second sending could create a duplicate.
  school.control.loseAnswer(`POST ${REPORTS}`);
  await id('report-send').click();
  await expect.element(id('report-error')).toBeVisible();
  // With an empty addition the field isn't touched at all, so the second sending carries the same
  // content.
  if (added) await id('report-description').fill(`La page reste blanche.${added}`);
  await id('report-send').click();
  await expect.element(text(/envoyé\.$/)).toBeVisible();
  // Polled, because the banner can be visible before the list of reports has loaded.
  await expect.poll(() => page.getByRole('article').elements()).toHaveLength(count);
});

test('a refused report keeps what was written, and is sent again as the same one', async () => {
  const { device, school } = await openReport();
  await describe();
  // Refused once only, so the second press goes through without restoring the server.
  school.control.refuse(`POST ${REPORTS}`, 500, 'PANNE', 'Panne du support.', { once: true });
  await id('report-send').click();
  await expect.element(id('report-error')).toHaveTextContent('Panne du support.');
  await expect.element(id('report-description')).toHaveValue('La page reste blanche.');
  await id('report-send').click();
  await expect.element(text(/envoyé\.$/)).toBeVisible();
  const sent = device.requests.filter(({ method, url }) => method === 'POST' && url.endsWith(REPORTS));
  // Two sendings with one distinct operationId: the retry carries the identifier of the first try,
  // by which the server can tell that it is the same report.
  const operations = sent.map(({ body }) => JSON.parse(body!).operationId);
  expect(operations).toHaveLength(2);
  expect(new Set(operations).size).toBe(1);
});

test('categories that could not be loaded are asked again', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  // This refusal has no once, so it lasts until restore is called. Trying again before that would
  // fail as well.
  school.control.refuse('/api/v1/support/categories', 500, 'PANNE', 'Catégories en panne.');
  await showScreen(<ReportProblemScreen app={app} screenName="Plus" />);
  await expect.element(text('Catégories en panne.')).toBeVisible();
  school.control.restore();
  await page.getByRole('button', { name: 'Réessayer' }).click();
  // One that this application doesn't know.
  await expect.element(id('cat-TRANSPORT')).toBeVisible();
});

// Goes through the statuses one report at a time, then answers two of them: a question, with a
// failure on the way, and a problem said to be solved, which is reopened.
test('each report expects the answers of its status, and shows what the server makes of them', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  await showScreen(<MyReportsScreen app={app} />);
  const report = (name: string) => id(`report-${name}`);
  // One that this application doesn't know, sent on a day that can't be read.
  await expect.element(report('SIG-105')).toHaveTextContent(/^SIG-105Transmis à l’équipe techniqueLenteur$/);
  // One button to reply to SIG-102, and two for SIG-103, which can be confirmed or reopened. The
  // other reports offer none.
  expect(document.querySelectorAll('article button')).toHaveLength(3);

  await id('reply-SIG-102').click();
  // Spaces alone are no answer, so sending stays disabled.
  await id('reply-text').fill('   ');
  await expect.element(id('reply-send')).toBeDisabled();
  await id('reply-text').fill(' Sur le mien. ');
  // Fails the first reply only. The report must keep its status, and the text must come back as it
  // was typed, outer spaces included, when the reply is opened again.
  school.control.refuse('POST /api/v1/support/reports/*', 500, 'PANNE', 'Réponse perdue.', { once: true });
  await id('reply-send').click();
  await expect.element(text('Réponse perdue.')).toBeVisible();
  await expect.element(report('SIG-102')).toHaveTextContent('En attente de votre réponse');
  await id('reply-SIG-102').click();
  await expect.element(id('reply-text')).toHaveValue(' Sur le mien. ');
  await page.getByRole('button', { name: 'Annuler' }).click();

  await id('reopen-SIG-103').click();
  await id('reply-text').fill('Toujours blanche.');
  await id('reply-send').click();
  await expect.element(report('SIG-103')).toHaveTextContent(/En cours.*Merci, nous regardons\.$/);
});

test('a problem that is settled is closed in one touch, also when the answer is lost', async () => {
  const { app, device, school } = await signedInApp('parent', 'parent');
  await showScreen(<MyReportsScreen app={app} />);
  // The verdict reaches the server but its answer is lost. The card must still end up as closed,
  // so the screen has to learn it from the report itself.
  school.control.loseAnswer('POST /api/v1/support/reports/*');
  await id('confirm-SIG-103').click();
  await expect.element(id('report-SIG-103')).toHaveTextContent('Clos');
  // The last POST is the verdict. Its whole body is compared: a fixed comment goes with CONFIRM,
  // as nothing was typed.
  const [answer] = device.requests.filter(({ method }) => method === 'POST').slice(-1);
  expect(JSON.parse(answer!.body!)).toEqual({ comment: 'C’est réglé.', action: 'CONFIRM' });
});

test('without the reports, the page says that it needs the server', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  // Cut off after signing in and before the screen is shown, so it is the first loading of the
  // reports that fails.
  device.offline = true;
  await showScreen(<MyReportsScreen app={app} />);
  await expect.element(text('Mes signalements : indisponible hors ligne')).toBeVisible();
  device.offline = false;
  await page.getByRole('button', { name: 'Réessayer' }).click();
  await expect.element(id('report-SIG-100')).toBeVisible();
});

test('with large letters, a long status leaves the number of its report whole', async () => {
  const { app } = await signedInApp('parent', 'parent');
  // The size is set before the screen is shown, so the first layout is already the narrow one that
  // is measured.
  await page.viewport(...ENLARGED);
  await showScreen(<MyReportsScreen app={app} />);
  await expect.element(id('report-SIG-102')).toBeVisible();
  expect(cutWords(id('report-SIG-102').element())).toEqual([]);
});
