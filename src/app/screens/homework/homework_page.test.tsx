/*
 * Browser tests of the homework page, run against a school and a device that each test can alter:
 * the device goes offline, the school gains a lesson or refuses a read. Every test signs in
 * through `openPage`, whose `show` draws the page again for the same signed-in app. Unmounting and
 * then calling `show` therefore stands for coming back to the page later, with whatever the device
 * has kept since the first visit.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page as browser, userEvent } from 'vitest/browser';
import { lessons } from '../../../../practice/records/lessons';
import { isoDay } from '../../../core/rules/days';
import { signedInApp } from '../../../testing/practice_app';
import { pullDown } from '../../../testing/pull_down';
import { showScreen } from '../../../testing/show_screen';
import { shiftMonth } from '../../kit/calendar/month';
import { HomeworkPage } from './homework_page';

const DAY = 24 * 3_600_000;
const HOMEWORK = '/api/v1/me/homework';
/**
 * Matches a part of the name, since a row is one button whose name runs together subject, title,
 * status and date.
 */
const row = (name: string) => browser.getByRole('button', { name });
/**
 * Exact, so the name must be given whole, with the number shown beside a tab's label, as in `À
 * faire 1`.
 */
const button = (name: string) => browser.getByRole('button', { name, exact: true });
const detail = browser.getByTestId('homework-detail');
const nextTest = browser.getByTestId('next-exam');

// Runs even after a test that failed halfway, so a shifted date can't leak into the next one.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The page's own props but for `app`, which `openPage` supplies.
 */
type Given = Omit<Parameters<typeof HomeworkPage>[0], 'app'>;

/**
 * `given.pupil` also chooses which kind of account signs in, but not the username: a pupil's test
 * has to pass its own. Called without argument, `show` repeats the first props; an argument
 * replaces them altogether.
 */
async function openPage(given: Given = {}, username = 'parent') {
  const signedIn = await signedInApp(given.pupil ? 'eleve' : 'parent', username);
  const show = (others = given) => showScreen(<HomeworkPage app={signedIn.app} {...others} />);
  return { ...signedIn, show, screen: await show() };
}

test('the next morning, without network, the homework is still there, and due by that day', async () => {
  const { device, show, screen } = await openPage();
  await expect.element(row('Additionner des fractions')).toHaveTextContent('Pour aujourd’hui');
  await expect.element(row('Le récit au passé')).toHaveTextContent('À faire');
  await screen.unmount();
  // Only `Date` is replaced, so the real timers that waiting and polling need go on running. The
  // page is unmounted before and drawn after, so it meets the new day from its first draw.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + DAY });
  // Set after the first visit has read the lessons: without that visit there would be no copy to
  // show.
  device.offline = true;
  await show();
  await expect.element(row('Le récit au passé')).toHaveTextContent('Pour aujourd’hui');
  // Due the day before by now, it has left the list of what is to be done.
  await expect.element(row('Additionner des fractions')).not.toBeInTheDocument();
  await expect.element(browser.getByTestId('stale-banner')).toHaveTextContent('hors connexion');
});

test('the lesson that led to the page opens once, as soon as the school has told of it', async () => {
  const { device, school, show, screen } = await openPage();
  await expect.element(nextTest).toBeVisible();
  await screen.unmount();
  // The new lesson is a copy of the first with its own id and title. It is added after the first
  // read, so the copy on the device can't hold it.
  const [first] = lessons(school.state);
  lessons(school.state).push({ ...first!, id: 'nouvelle', title: 'Simplifier' });

  device.offline = true;
  await show({ pending: 'nouvelle' });
  // Awaited before the absence below, which would otherwise hold trivially while the page is still
  // empty.
  await expect.element(nextTest).toBeVisible();
  // The lesson isn't in the copy and the copy isn't current, so its name is kept for a later
  // answer.
  await expect.element(detail).not.toBeInTheDocument();
  device.offline = false;
  await button('Réessayer').click();
  await expect.element(detail).toHaveTextContent('Simplifier');
  await userEvent.keyboard('{Escape}');
  await expect.element(detail).not.toBeInTheDocument();
  // Counts the reads of lessons, told apart by `from=` in their address. The number is taken
  // before the pull, so the poll below waits for exactly one more.
  const reads = () => device.requests.filter(({ url }) => url.includes('from=')).length;
  const asked = reads();
  pullDown(nextTest.element());
  await expect.poll(reads).toBe(asked + 1);
  await expect.element(row('Simplifier')).toBeVisible();
  // The fresh answer holds the lesson again, yet its name was dropped when it first opened, so
  // nothing opens a second time.
  await expect.element(detail).not.toBeInTheDocument();
});

test('a month that can’t be read leaves the way back, the next test and the homework', async () => {
  const { school } = await openPage();
  await button('Calendrier').click();
  // A day with something on it has a name ending in `élément` or `éléments`; the first such day
  // will do.
  const marked = browser.getByRole('button', { name: /éléments?$/ }).first();
  await expect.element(marked).toBeVisible();
  await button('Mois précédent').click();
  await expect.element(browser.getByText(/^Devoirs donnés/)).toBeVisible();
  // The button pressed keeps the focus once the month has changed, so someone using the keyboard
  // can go on from there.
  await expect.element(button('Mois précédent')).toHaveFocus();
  await button('Mois suivant').click();
  // Refused only now, once the current month has been shown: the month after it fails, while the
  // way back still leads to days that can be opened.
  school.control.refuse(`${HOMEWORK}/calendar`, 500, 'PANNE');
  await button('Mois suivant').click();
  await expect.element(browser.getByText('Calendrier indisponible pour le moment.')).toBeVisible();
  await expect.element(nextTest).toHaveTextContent('Mathématiques · 6e A');
  await button('Mois précédent').click();
  await marked.click();
  await expect.element(browser.getByText(/^• /).first()).toBeVisible();
});

test('the month turned to is read once for another child', async () => {
  const { device } = await openPage();
  await button('Calendrier').click();
  await button('Mois précédent').click();
  const told = browser.getByText(/^Devoirs donnés/);
  await expect.element(told).toBeVisible();
  const month = `month=${shiftMonth(isoDay(new Date()), -1)}`;
  // Counts the requests that name the previous month, whichever child they are for.
  const reads = () => device.requests.filter(({ url }) => url.includes(month)).length;
  expect(reads()).toBe(1);
  await browser
    .getByTestId('kid-picker')
    .getByRole('button', { name: /^Mariame/ })
    .click();
  await expect.poll(reads).toBe(2);
  await expect.element(told).toBeVisible();
  // Counted again once the words are visible: the poll stops as soon as it sees 2 and would miss a
  // third read coming just after.
  expect(reads()).toBe(2);
});

test('a calendar that can’t be read is not taken for one without tests', async () => {
  const { school, show, screen } = await openPage();
  await screen.unmount();
  school.control.refuse(`${HOMEWORK}/calendar`, 500, 'PANNE');
  await show();
  // The card must say that it doesn't know; the sentence for no announced test would tell a family
  // that there is none.
  await expect.element(nextTest).toHaveTextContent('Indisponible pour le moment.');
  await expect.element(row('Le récit au passé')).toBeVisible();
});

test('the subject chosen for one child still shows for another, whose list it filters', async () => {
  await openPage();
  const subject = browser.getByRole('combobox');
  await subject.selectOptions('Anglais');
  await expect.element(row('Le récit au passé')).not.toBeInTheDocument();
  await button('À faire 1').click();
  await browser
    .getByTestId('kid-picker')
    .getByRole('button', { name: /^Mariame/ })
    .click();
  // This sentence, not the one for a child without homework, shows that the subject still filters
  // after the change of child.
  await expect.element(browser.getByText('Aucun résultat avec ces filtres.')).toBeVisible();
  // A select can hold only a value it has an option for, so the subject must stay on offer
  // although nothing in this list matches it.
  await expect.element(subject).toHaveValue('Anglais');
});

// Each case gives the username, the props of the page and the words awaited. The two parents have
// no child to show and the pupil is alone, so none of them gets a picker.
test.each([
  ['parent.proche', {}, 'Aucun enfant dont vous pouvez consulter le cahier de textes'],
  ['parent.aucun', {}, 'Aucun enfant dont vous pouvez consulter le cahier de textes'],
  ['eleve', { pupil: true }, 'Le travail donné par tes enseignants et le cahier de textes de ta classe.'],
])('%s reads what concerns them', async (username, given, words) => {
  await openPage(given, username);
  await expect.element(browser.getByText(words)).toBeVisible();
  await expect.element(browser.getByTestId('kid-picker')).not.toBeInTheDocument();
});
