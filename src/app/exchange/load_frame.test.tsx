/*
 * Shows pages framed by `Online` in a browser and checks what a person sees while the school is
 * slow, out of reach or refusing. The tests steer both ends: `device.offline` cuts the network,
 * and `school.control` holds back or refuses the answer for one path. A first visit that is then
 * unmounted leaves the copy that later visits may fall back on, so the order of visit, cut and
 * second visit matters. Counting `device.requests` shows when a page must not ask.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import type { ServerVerbs } from '../../core/server/api';
import { ApiException } from '../../core/server/api_exception';
import { objects } from '../../core/server/readers';
import { signedInApp } from '../../testing/practice_app';
import { pullDown } from '../../testing/pull_down';
import { showScreen } from '../../testing/show_screen';
import { PageBody } from '../kit/page_frame';
import { Online } from './load_frame';
import { optionalOnline } from './optional_read';
import type { Reload } from './use_page_load';

interface Sheet {
  title?: string;
}

const PLACE = '/api/v1/aide/fiches';
const sheets = async (api: ServerVerbs) => objects<Sheet>(await api.get(PLACE));

let parent: Awaited<ReturnType<typeof signedInApp>>;

// Signs in anew for each test, since they change the network, the school's answers and the copies
// that are kept.
beforeEach(async () => {
  parent = await signedInApp('parent', 'parent');
});

/**
 * `draw` can be replaced to make the drawing itself fail; otherwise the number of sheets is enough
 * to show that they were read.
 */
const show = (draw = (list: Sheet[]) => <p>{list.length} fiches</p>) =>
  showScreen(
    <Online app={parent.app} title="Fiches d’aide" load={sheets}>
      {draw}
    </Online>,
  );
/**
 * Takes any number, so the tests don't depend on how many sheets the practice school has.
 */
const content = browser.getByText(/^\d+ fiches$/);
const stale = browser.getByTestId('stale-banner');
const retry = browser.getByRole('button', { name: 'Réessayer' });

test('waits, shows what the server answers, and reads again when it is pulled down', async () => {
  // Held back before the page asks; otherwise the answer could come before the progress bar is
  // seen.
  const first = parent.school.control.silence(PLACE);
  await show();
  await expect.element(browser.getByRole('progressbar')).toBeVisible();
  first();
  await expect.element(content).toBeVisible();
  await expect.element(stale).not.toBeInTheDocument();

  const second = parent.school.control.silence(PLACE);
  pullDown(content.element());
  await expect.element(browser.getByRole('progressbar')).toBeVisible();
  second();
  await expect.element(content).toBeVisible();
});

test('without the network shows the copy and its age, until the server is back', async () => {
  const first = await show();
  await expect.element(content).toBeVisible();
  await first.unmount();

  parent.device.offline = true;
  await show();
  await expect.element(content).toBeVisible();
  // Matches for example 'Données du 05/09 à 8 h 30 - hors connexion': the hour may have one digit,
  // the other numbers have two.
  await expect.element(stale).toHaveTextContent(/^Données du \d\d\/\d\d à \d+ h \d\d - hors connexion$/);

  parent.device.offline = false;
  await retry.click();
  await expect.element(content).toBeVisible();
  await expect.element(stale).not.toBeInTheDocument();
});

test('what was missed is read again once the network is back and the page in sight', async () => {
  parent.device.offline = true;
  const { stack } = await showScreen(
    <Online app={parent.app} title="Fiches d’aide" load={sheets}>
      {(list) => <p>{list.length} fiches</p>}
    </Online>,
  );
  await expect.element(retry).toBeVisible();
  // Covers the page without closing it, so it still has something to catch up on when it comes
  // back in sight.
  void stack.push(<h1>Par-dessus</h1>);
  await expect.element(browser.getByText('Par-dessus')).toBeVisible();
  const asked = parent.device.requests.length;
  parent.device.offline = false;
  // The switch above concerns the practice device only; the browser's own event has to be sent by
  // hand.
  dispatchEvent(new Event('online'));
  await expect.element(browser.getByText('Par-dessus')).toBeVisible();
  // The network is back but the page is covered, so it must not have asked yet.
  expect(parent.device.requests).toHaveLength(asked);
  await stack.back();
  // Nobody pressed the button: coming back in sight was enough.
  await expect.element(content).toBeVisible();
});

test.each(['HTTPS_REQUIRED', 'CERT_UNTRUSTED'])(
  'a school that can’t be spoken to as before (%s) is no lack of network: the page says what to do',
  async (code) => {
    // Status 0 is also what a missing network gives, so only the code can tell the two apart.
    const load = async () => Promise.reject(new ApiException(0, code, 'Saisissez la même adresse.'));
    // Once as a plain failure and once through `optionalOnline`, which must not pass it off as a
    // lack of network either.
    for (const read of [load, () => optionalOnline(load())]) {
      const { unmount } = await showScreen(
        <Online app={parent.app} title="Fiches d’aide" load={read}>
          {() => <p>lues</p>}
        </Online>,
      );
      await expect.element(browser.getByText('Fiches d’aide : chargement impossible')).toBeVisible();
      await expect.element(browser.getByText('Saisissez la même adresse.')).toBeVisible();
      // Otherwise the second round could find the notices of the first.
      await unmount();
    }
  },
);

test('a page that has gone asks for nothing more', async () => {
  let reload: Reload<Sheet[]> | undefined;
  const screen = await showScreen(
    <Online app={parent.app} title="Fiches d’aide" load={sheets}>
      {(list, again) => {
        // Carried out of the drawing so that it can still be called when the page is gone.
        reload = again;
        return <p>{list.length} fiches</p>;
      }}
    </Online>,
  );
  await expect.element(content).toBeVisible();
  await screen.unmount();
  const asked = parent.device.requests.length;
  // Awaited, so that a request it made would be counted below.
  await reload!();
  expect(parent.device.requests).toHaveLength(asked);
});

test('without the network and without a copy says that the page needs the server', async () => {
  // No visit came before, so there is no copy to show.
  parent.device.offline = true;
  await show();
  const notice = browser.getByRole('heading', { name: 'Fiches d’aide : indisponible hors ligne' });
  await expect.element(notice).toBeVisible();
  parent.device.offline = false;
  await retry.click();
  await expect.element(content).toBeVisible();
});

test('shows the message of a server that refuses, also when a copy exists', async () => {
  const first = await show();
  await expect.element(content).toBeVisible();
  await first.unmount();
  // A refusal is an answer, not a missing network: the copy from the first visit must not hide it.
  parent.school.control.refuse(PLACE, 500, 'PANNE', 'Le service des fiches est en panne.');
  await show();
  await expect
    .element(browser.getByRole('heading', { name: 'Fiches d’aide : chargement impossible' }))
    .toBeVisible();
  await expect.element(browser.getByText('Le service des fiches est en panne.')).toBeVisible();
  parent.school.control.restore();
  await retry.click();
  await expect.element(content).toBeVisible();
});

test('a failure while drawing stays in the frame, and can be tried again', async () => {
  let sound = false;
  await show((list) => {
    // The reading succeeds and the drawing throws, so this failure reaches the frame by another
    // way than those of `load`.
    if (!sound) throw new TypeError('cannot read');
    return <p>{list.length} fiches</p>;
  });
  await expect
    .element(browser.getByRole('heading', { name: 'Fiches d’aide : chargement impossible' }))
    .toBeVisible();
  // A plain variable redraws nothing; the page recovers only through the button.
  sound = true;
  await retry.click();
  await expect.element(content).toBeVisible();
});

test.each([
  ['at the top', 0, 0],
  ['further down, although something new stands above', 12, 1],
])('answers take the place of copies without moving what is read %s', async (_, place, news) => {
  let added = 0;
  // Only the moment of the answer matters, not its content. With `added` at 1 there are 31 lines,
  // from -1 to 29, so the new one stands on top and the others keep their keys.
  const lines = async (api: ServerVerbs) => {
    await api.get(PLACE);
    return Array.from({ length: 30 + added }, (_, line) => line - added);
  };
  const open = () =>
    showScreen(
      <PageBody>
        <Online app={parent.app} title="Lignes" load={lines}>
          {(list) =>
            list.map((line) => (
              <p key={line} style={{ height: 100 }}>
                ligne {line}
              </p>
            ))
          }
        </Online>
      </PageBody>,
    );
  const read = browser.getByText(`ligne ${place}`, { exact: true });
  const top = () => Math.round(read.element().getBoundingClientRect().top);

  const first = await open();
  await expect.element(read).toBeInTheDocument();
  await first.unmount();
  // Keeps the page on its copy until the place of the line has been measured.
  const answer = parent.school.control.silence(PLACE);
  await open();
  await expect.element(stale).toHaveTextContent(/^Données du .*, mise à jour…$/);
  if (place > 0) read.element().scrollIntoView({ block: 'center' });
  const before = top();
  // Set before the answer is let go, because `lines` reads it once its request has returned.
  added = news;
  answer();
  await expect.element(stale).not.toBeInTheDocument();
  // With no news this is 'ligne 0', with one it is 'ligne -1': the sign that the new list is
  // drawn.
  await expect.element(browser.getByText(`ligne ${-news}`, { exact: true })).toBeInTheDocument();
  // A line of 100 pixels more above would push the one being read down, unless the scrolling makes
  // up for it. Polled, since that may take a moment.
  await expect.poll(top).toBe(before);
});
