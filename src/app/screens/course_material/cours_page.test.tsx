/*
 * Runs the whole page of courses in a real browser against a practice school and a simulated
 * device. The tests follow one path: the list is read, a document is opened and kept, then the
 * school or the network changes and the page must react. They steer this through the device
 * (offline, requests, files) and the school (refusals, answers held back), both taken from the
 * signed-in pupil. What is expected is read from the screen, the recorded requests and the store.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { publishVersion } from '../../../../practice/records/course_documents';
import { cutWords, ENLARGED } from '../../../testing/cut_words';
import { signedInApp } from '../../../testing/practice_app';
import { pullDown } from '../../../testing/pull_down';
import { showScreen } from '../../../testing/show_screen';
import { PageBody } from '../../kit/page_frame';
import { CoursPage } from './cours_page';

const TITLE = 'Additionner des fractions';

/**
 * Assigned before each test, so it can be read inside a test but not while the module loads.
 */
let pupil: Awaited<ReturnType<typeof signedInApp>>;

beforeEach(async () => {
  // All of it in sight: only a page at its top can be pulled down.
  await browser.viewport(390, 1600);
  pupil = await signedInApp('eleve', 'eleve');
});

const show = () =>
  showScreen(
    <PageBody>
      <CoursPage app={pupil.app} academy={false} />
    </PageBody>,
  );
/**
 * The name matches any part of a button's label. Where several buttons match, the last in the page
 * is taken.
 */
const named = (name: string | RegExp) => browser.getByRole('button', { name }).last();
/**
 * The note under the list, which also serves as the element to pull down. It is not the mark
 * "cours-enregistre" of a single document.
 */
const kept = browser.getByTestId('cours-enregistres');

test('a document opened once stays on the device, follows its new versions, and is found without network', async () => {
  const { device, school } = pupil;
  const { stack, unmount } = await show();
  await named(TITLE).click();
  await expect.element(browser.getByTestId('cours-enregistre'), { timeout: 30_000 }).toBeVisible();
  await stack.back();
  await expect
    .element(kept)
    .toHaveTextContent('1 document enregistré sur ce téléphone : lisibles sans connexion');

  publishVersion(school.state, TITLE, 'Une erreur corrigée.');
  pullDown(kept.element());
  // Read again at each poll. Only one document was opened, so the first file is its copy.
  const file = () => new TextDecoder().decode([...device.coursFiles.files.values()][0]);
  await expect.poll(file).toContain('Version 2');
  await unmount();

  // The page was unmounted before this, so the next one builds its own CourseCopies and can only
  // show what the store and the files have kept.
  device.offline = true;
  await show();
  await expect.element(browser.getByTestId('cours-hors-connexion')).toBeVisible();
  await named(/Mathématiques/).click();
  await named(TITLE).click();
  await expect.element(browser.getByTestId('cours-lecture-hors-connexion')).toBeVisible();
  await expect.element(named('Ouvrir')).toBeEnabled();
});

test('a new version is fetched once, also for who opens the document meanwhile', async () => {
  const { device, school } = pupil;
  const { stack } = await show();
  await named(TITLE).click();
  const here = browser.getByTestId('cours-enregistre');
  await expect.element(here, { timeout: 30_000 }).toBeVisible();
  await stack.back();

  publishVersion(school.state, TITLE, 'Une erreur corrigée.');
  // Counts the downloads of files alone. The first comes from opening the document, the second
  // from the refresh.
  const files = () => device.requests.filter(({ url }) => url.includes('/file?'));
  // Must be set before the pull: it holds the second download open until answer() is called, which
  // leaves time to open the document meanwhile.
  const answer = school.control.silence(new URL(files()[0]!.url).pathname);
  pullDown(kept.element());
  await expect.poll(files).toHaveLength(2);
  await named(TITLE).click();
  await expect.element(browser.getByText('Enregistrement sur votre téléphone…')).toBeVisible();
  answer();
  await expect.element(here).toBeVisible();
  // Still two: the opened page has waited for the download under way. A third request would mean
  // that it had started its own.
  expect(files()).toHaveLength(2);
});

// An answer from the school, even a refusal, outranks the list kept on the device. Only when no
// answer can come does that list show again.
test('a refusal of the school hides the list; without network it comes back', async () => {
  const { device, school } = pupil;
  await show();
  await expect.element(named(/Mathématiques/)).toBeVisible();
  school.control.refuse('/api/v1/me/cours', 500, 'HTTP_500', 'Réessayez plus tard.');
  pullDown(kept.element());
  await expect.element(browser.getByText('Réessayez plus tard.')).toBeVisible();
  device.offline = true;
  await named('Réessayer').click();
  await expect.element(named(/Mathématiques/)).toBeVisible();
  await expect.element(browser.getByTestId('cours-hors-connexion')).toBeVisible();
});

test('an answer that comes once its account has gone is not kept', async () => {
  const { app, school, device } = pupil;
  const { store } = app;
  // Held back before the page shows, because the page asks for its list as soon as it is there.
  const answer = school.control.silence('/api/v1/me/cours');
  await show();
  // Without this wait the logout could come before the request, and the test would prove nothing.
  await expect.poll(() => device.requests.at(-1)?.url).toContain('/me/cours');
  await app.session.logout();
  answer();
  await expect.element(browser.getByText('chargement impossible')).toBeVisible();
  // The failure is on screen by now, so the late answer has been dealt with and an empty result is
  // not just a check made too early.
  expect(store!.rows("select key from meta where key like 'cours:%'")).toEqual([]);
});

test('courses that could not be read are there once the network is back', async () => {
  pupil.device.offline = true;
  await show();
  await expect.element(browser.getByText('Mes cours : indisponible hors ligne')).toBeVisible();
  pupil.device.offline = false;
  // The network of the browser itself never went away, so the event has to be sent by hand.
  dispatchEvent(new Event('online'));
  await expect.element(named(/Mathématiques/)).toBeVisible();
});

// CourseHead lets a long word break anywhere, but lowers its heading from 28 to 20 in a container
// of at most 24ch. The smaller size must leave this word in one piece.
test('with large letters, the title of a course keeps its words whole', async () => {
  await browser.viewport(...ENLARGED);
  await show();
  await named(/Mathématiques/).click();
  const title = browser.getByRole('heading', { name: 'Mathématiques', level: 2 });
  await expect.element(title).toBeVisible();
  expect(cutWords(title.element())).toEqual([]);
});
