/*
 * Drives the whole application in a real browser, through what goes wrong around it: no network, a
 * restart, a second window, a browser too old or too strict. One application serves all tests,
 * while each test gets a device of its own, whose files outlive the browser until the test is
 * finished. Before a test cuts the network or stops the server, it waits until the device holds
 * what it will need; `kept` and `viewKept` look into the browser's storage for that. The last test
 * stops the application for good.
 */
import type { Page } from 'playwright';
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test } from 'vitest';
import { type StartedApplication, startApplication } from './application';
import { type Device, newDevice } from './device';
import { connect, signIn } from './steps';

/** Chromium 106, which `.ci/run` fetches. */
const { OLDEST_BROWSER } = process.env;

let application: StartedApplication | undefined;
let device: Device;

beforeAll(async () => {
  application = await startApplication();
}, 120_000);
// Does no harm after the last test, which has stopped it already: no signal goes to a process that
// has ended. Without a successful start there is nothing to stop.
afterAll(() => application?.stop());

beforeEach(async () => {
  device = await newDevice();
  // Reads the variable when the test ends, so it discards the device that is there by then. A test
  // that puts another in its place must discard the first one itself.
  onTestFinished(() => device.discard());
});

/** Opens the browser, and the application in it. */
async function open(): Promise<Page> {
  const browser = await device.start();
  const page = await browser.newPage();
  await page.goto(application!.url);
  return page;
}

/** Waits until the device has the code of that screen. */
async function kept(page: Page, screen: string): Promise<void> {
  // Looks through every cache by the addresses of its files; a part of the address is enough, as
  // `gate_screen`.
  const files = () =>
    page.evaluate(async () => {
      const caches = await Promise.all((await self.caches.keys()).map((name) => self.caches.open(name)));
      const requests = await Promise.all(caches.map((cache) => cache.keys()));
      return requests.flat().map(({ url }) => url);
    });
  await expect.poll(files).toContainEqual(expect.stringContaining(screen));
}

/** Waits until the device has what it shows first at the next start. */
async function viewKept(page: Page): Promise<void> {
  const secrets = () =>
    page.evaluate(async () => {
      const result = <T>(request: IDBRequest<T>) =>
        new Promise<T>((resolve) => {
          request.onsuccess = () => resolve(request.result);
        });
      const database = await result(indexedDB.open('secrets'));
      const names = await result(database.transaction('sealed').objectStore('sealed').getAllKeys());
      // A connection left open could block the application when it wants to upgrade or delete this
      // database.
      database.close();
      return names;
    });
  await expect.poll(secrets).toContain('last_view');
}

/** What the application shows before it has started; null when the home has come before anyone could look. */
async function seenFirst(page: Page): Promise<string | null> {
  // Returns as soon as the new page begins to arrive. Waiting for it to load would often mean
  // looking after the home has replaced the last view.
  await page.reload({ waitUntil: 'commit' });
  return page
    .locator('.last-view')
    .textContent({ timeout: 5000 })
    .catch(() => null);
}

test('a gate tablet reads a badge without network, even restarts, and sends it once the network is back', async () => {
  const page = await open();
  await connect(page, 'palmiers', 'gate');
  await page.getByTestId('enroll-code').fill('TRHMZ-9QD27');
  await page.keyboard.press('Enter');
  await signIn(page, 'portail');
  await page.getByText('badges dans la liste locale').waitFor();
  // The reload below happens without network, so both the list of badges and the code of this
  // screen must be on the device by now.
  await kept(page, 'gate_screen');

  await page.context().setOffline(true);
  await page.getByTestId('badge-number').fill('B26-0000001-8');
  await page.keyboard.press('Enter');
  await page.getByTestId('feedback-reconnu').waitFor();
  // Drops all that was only in memory: the reading still waiting to be sent must come from the
  // device.
  await page.reload();
  await page.getByText('En attente d’envoi').waitFor();

  await page.context().setOffline(false);
  await page.getByRole('button', { name: 'Synchroniser maintenant' }).click();
  await page.getByText('Reçu par le serveur').waitFor();
});

test('a first start goes on by itself where the network was cut', async () => {
  const browser = await device.start();
  const page = await browser.newPage();
  let cut = true;
  // The handler looks at `cut` for each request, so changing the variable is enough to let the
  // next one through.
  await page.route('**/assets/index-*.js', (route) =>
    cut ? route.abort('connectionreset') : route.continue(),
  );
  await page.goto(application!.url);
  await page.locator('#stand-in').getByText('Vous êtes dans une école').waitFor();
  // No reload follows: the page has to ask for its script again by itself.
  cut = false;
  await connect(page, 'palmiers');
  await page.getByTestId('username').waitFor();
});

test('a browser that may keep nothing says so, and what to do', async () => {
  const browser = await device.start();
  // Set on the context before there is a page, so that it runs ahead of the application's own
  // scripts.
  await browser.addInitScript(() => {
    const get = () => {
      throw new DOMException('Access is denied for this document.', 'SecurityError');
    };
    for (const name of ['sessionStorage', 'localStorage', 'indexedDB']) {
      Object.defineProperty(globalThis, name, { get });
    }
    // This one is a method that answers with a promise, so the refusal comes as a rejection,
    // whereas merely naming one of the three above throws.
    Object.assign(navigator.serviceWorker, { getRegistration: async () => get() });
  });
  const page = await browser.newPage();
  await page.goto(application!.url);
  await page.getByText('Ce navigateur refuse de garder les données de ce site').waitFor();
});

test('a browser that can’t run the application says that it is too old, once', async () => {
  const browser = await device.start();
  const page = await browser.newPage();
  const contentType = 'text/javascript';
  // Calls a method that arrays do not have, so the script fails as it would where a browser lacks
  // something newer.
  await page.route('**/assets/index-*.js', (route) => route.fulfill({ contentType, body: '[].isMissing()' }));
  await page.goto(application!.url);
  // Playwright refuses a locator that fits several elements, so a message shown twice fails here.
  await page.getByRole('alert').getByText('Ce navigateur est trop ancien').waitFor();
});

test('a second window says that the application is open in another one, and takes over from it', async () => {
  const page = await open();
  await connect(page, 'palmiers');
  await page.getByTestId('username').waitFor();
  const second = await page.context().newPage();
  await second.goto(application!.url);
  await second.getByText('déjà ouverte dans une autre fenêtre').waitFor();
  // The first window has to be gone before the second one tries again.
  await page.close();
  await second.getByRole('button', { name: 'Réessayer' }).click();
  await second.getByTestId('username').waitFor();
});

test('a school that has its own certificate authority is reached once a person has approved it', async () => {
  const page = await open();
  await page.getByTestId('welcome-skip').click();
  await page.getByTestId('open-technical').click();
  // The port differs from run to run, so the address is taken from what the start command printed.
  await page.getByTestId('server').fill(application!.school('École Les Manguiers'));
  await page.getByTestId('tenant').fill('manguiers');
  await page.getByTestId('mode-parent').click();
  await page.getByTestId('save-setup').click();
  await page.getByTestId('cert-approve').click();
  await signIn(page, 'parent');
  await page.getByTestId('todo-card').waitFor();
});

test('a pupil reads without network a course document of which only the page was opened', readsOffline);

test.skipIf(!OLDEST_BROWSER)('so does one with the oldest browser for which this is made', async () => {
  // Replaces the device that `beforeEach` made; the hook there will discard only the new one.
  await device.discard();
  device = await newDevice(OLDEST_BROWSER);
  const page = await readsOffline();
  // Texts are found on a page without styles too; the colour shows that this browser applies them.
  const ground = await page.locator('body').evaluate((body) => getComputedStyle(body).backgroundColor);
  expect(ground).toBe('rgb(246, 248, 251)');
});

/**
 * With network it opens only the page of the document, never the document itself. Then the browser
 * closes and starts again on the same files, and the document must open without network, with no
 * new sign-in.
 */
async function readsOffline(): Promise<Page> {
  const openDocument = async (page: Page) => {
    await page.getByRole('button', { name: 'Plus', exact: true }).click();
    await page.getByText('Mes cours', { exact: true }).click();
    await page.getByRole('button', { name: 'Additionner des fractions' }).click();
  };
  let page = await open();
  await connect(page, 'palmiers');
  await page.getByText('Élève', { exact: true }).click();
  await signIn(page, 'eleve');
  // The newest notification.
  await page.getByRole('button', { name: 'Fermer' }).click();
  await openDocument(page);
  await page.getByTestId('cours-enregistre').waitFor();
  await page.context().close();

  page = await open();
  await page.context().setOffline(true);
  await page.reload();
  await openDocument(page);
  await page.getByTestId('cours-lecture-hors-connexion').waitFor();
  await page.getByTestId('cours-ouvrir').click();
  // Being in the page is enough here; the text need not be visible.
  await page
    .getByRole('group', { name: 'Page 1 sur 4' })
    .getByText('M. Konan')
    .waitFor({ state: 'attached' });
  return page;
}

test('a start asks for no file while the next version takes over', async () => {
  const page = await open();
  await connect(page, 'palmiers');
  await signIn(page, 'parent');
  await page.getByTestId('todo-all').waitFor();
  await viewKept(page);
  // Plays a new version that waits: when told to go ahead, it takes over a second later. The mark
  // in `sessionStorage` outlives the reload that follows, so this happens on one load only.
  await page.addInitScript(() => {
    const { serviceWorker } = navigator;
    if (sessionStorage.getItem('taken-over')) return;
    const takeOver = () => {
      sessionStorage.setItem('taken-over', 'yes');
      serviceWorker.dispatchEvent(new Event('controllerchange'));
    };
    const waiting = { postMessage: () => setTimeout(takeOver, 1000) };
    Object.assign(serviceWorker, { getRegistration: async () => ({ waiting }) });
  });
  const asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  await page.reload({ waitUntil: 'commit' });
  await page.getByTestId('todo-card').waitFor();
  // The page itself names the second one.
  const first = ['/', expect.stringMatching(/index-.*js$/)];
  // Keeps what was asked before the last request for the page. From `/`, the script, `/` and more,
  // the last `/` is at 2, which leaves the first two. Without a second load nothing would be left,
  // and the test would fail.
  expect(asked.slice(0, asked.lastIndexOf('/'))).toEqual(first);
});

test('a family stays signed in, and finds its home and its settings when everything has stopped, also around an addition', async () => {
  let page = await open();
  await connect(page, 'palmiers');
  await signIn(page, 'parent');
  await page.getByTestId('todo-all').waitFor();
  await viewKept(page);
  // Each try reloads the page and may wait five seconds for the view, hence the longer limit.
  await expect.poll(() => seenFirst(page), { timeout: 30_000 }).toContain('À faire cette semaine');
  await page.context().close();

  page = await open();
  await page.getByTestId('todo-card').waitFor();
  // The addition is opened after the server has gone, so its code must be here first.
  await kept(page, 'add_profile_screen');
  // No test that needs the application may come after this one.
  await application!.stop();
  await expect(fetch(application!.url)).rejects.toThrow();
  await page.reload();
  await page.getByTestId('stale-banner').waitFor();
  // Until the last view has gone, a text found could be a part of it and not of the home that has
  // started.
  await page.locator('.last-view').waitFor({ state: 'detached' });
  await page.getByText('Statut du jour').waitFor();
  await page.getByRole('button', { name: 'Plus', exact: true }).click();
  await page.getByText('Paramètres et déconnexion').click();
  await page.getByTestId('open-apparence').waitFor();
  // The addition that begins here is the first page of the next start.
  await page.getByTestId('settings-add-school').click();
  await page.getByText('Un autre rôle ou un autre établissement').waitFor();
  await page.reload();
  await page.getByTestId('mtop-back').click();
  await page.getByTestId('todo-card').waitFor();
});
