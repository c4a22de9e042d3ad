/*
 * Builds small pages with the offlinePage plugin, serves them with the shell, and watches in
 * Chromium how open pages pass from one version to the next. Each publish builds into the same
 * folder and restarts the shell on the same port, while closing the shell in a test stands for a
 * lost network. The polls on kept files and on a waiting worker hold a test back until the service
 * worker has got far enough for the next step. Browser, folder, shell and port are shared, so the
 * tests can't run side by side.
 */
import { mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Browser, chromium, type Page } from 'playwright';
import { build } from 'vite';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { type RunningShell, startShell } from '../shell/serve';
import { defaultSettings } from '../shell/settings';
import { browserPath } from './browser';
import { offlinePage } from './offline_page';

/**
 * Gives an absolute path, already quoted, since the generated main.js lies in a temporary folder
 * from which the project's sources can't be reached by a fixed relative path.
 */
const code = (name: string) =>
  JSON.stringify(fileURLToPath(new URL(`../src/core/platform/${name}.ts`, import.meta.url)));

let browser: Browser;
let root: string;
let shell: RunningShell | undefined;
/**
 * Zero lets the system pick a port for the first shell. Later shells take that same port, because
 * a service worker and its caches belong to one origin, and the port is part of it.
 */
let port = 0;

/** What the page offers to the test. */
interface Spaces {
  openSpace(): Promise<string>;
  openOther(): Promise<string>;
  /** Gives up what could not be opened when the page is outdated. */
  replaceOutdated(): Promise<boolean>;
}

/** Publishes a page that loads a space when asked. What the space shares with another is a file of its own. */
async function publish(version: string, shared = ''): Promise<void> {
  await writeFile(join(root, 'index.html'), '<title>…</title><script type="module" src="/main.js"></script>');
  // With a shared file, space.js and other.js both become the same re-export: after publish('2',
  // 'shared.js') each gives "espace 2", and "autre 2" appears nowhere.
  const text = shared ? `import { text } from './${shared}'; export { text };` : '';
  await writeFile(join(root, 'space.js'), text || `export const text = 'espace ${version}';`);
  await writeFile(join(root, 'other.js'), text || `export const text = 'autre ${version}';`);
  if (shared) await writeFile(join(root, shared), `export const text = 'espace ${version}';`);
  await writeFile(
    join(root, 'main.js'),
    `import { followNewestPage, openNewestPage, stayOnPage } from ${code('newest_page')};
     import { isOutdated, keepPageOffline, replacePage } from ${code('offline_page')};
     followNewestPage(() => {});
     await openNewestPage();
     window.openSpace = async () => (await import('./space.js')).text;
     window.openOther = async () => (await import('./other.js')).text;
     window.replaceOutdated = async () => (await isOutdated()) && (setTimeout(replacePage), true);
     document.title = 'page ${version}';
     if (location.hash !== '#starting') stayOnPage();
     keepPageOffline();`,
  );
  const outDir = join(root, 'dist');
  await build({
    root,
    configFile: false,
    logLevel: 'error',
    plugins: [offlinePage()],
    build: { outDir, emptyOutDir: true },
  });
  // The old shell must give up the port before the next one takes it. A test may have closed it
  // already, so close has to bear a second call.
  await shell?.close();
  shell = await startShell({ ...defaultSettings, port, pageFolder: outDir });
  port = Number(new URL(shell.url).port);
}

async function open(page: Page): Promise<{ title: string; space: string }> {
  await page.goto(`http://127.0.0.1:${port}/`);
  // The script sets its title after openSpace and openOther, so a title that begins with "page"
  // means that both can be called. The title in the HTML doesn't match.
  await page.waitForFunction(() => document.title.startsWith('page'));
  const space = await page.evaluate(() => (window as unknown as Spaces).openSpace());
  return { title: await page.title(), space };
}

/** A start that would wait too long for the next version shows the old one, and leaves the next to a later start. */
function startUntil(page: Page, version: string): Promise<void> {
  const newest = { title: `page ${version}`, space: `espace ${version}` };
  return expect.poll(() => open(page), { timeout: 30_000 }).toEqual(newest);
}

function filesKept(page: Page): Promise<number> {
  return page.evaluate(async () => {
    // The prefix self is needed: the constant declared here hides the global caches, and reading
    // it before it is set would throw.
    const caches = await Promise.all((await self.caches.keys()).map((name) => self.caches.open(name)));
    return (await Promise.all(caches.map((cache) => cache.keys()))).flat().length;
  });
}

/**
 * True once a new worker is installed while an older one is still active. Without any active
 * worker, ready stays pending and so does this call.
 */
function newVersionWaits(page: Page): Promise<boolean> {
  return page.evaluate(async () => (await navigator.serviceWorker.ready).waiting !== null);
}

beforeAll(async () => {
  // Vitest sets NODE_ENV to "test", which the Vite builds started here would otherwise take over.
  vi.stubEnv('NODE_ENV', 'production');
  browser = await chromium.launch({ executablePath: await browserPath(), args: ['--no-sandbox'] });
  root = await mkdtemp(join(tmpdir(), 'offline-'));
});

afterAll(async () => {
  vi.unstubAllEnvs();
  await browser.close();
  await shell?.close();
});

it('opens the page without network, moves to a new version with the spaces in use, and waits for the others', async () => {
  const page = await browser.newPage();
  await publish('1');
  expect(await open(page)).toEqual({ title: 'page 1', space: 'espace 1' });
  await expect.poll(() => filesKept(page)).toBe(3);
  // From here the page can only come from what the worker has kept, which is why the poll above
  // comes first.
  await shell!.close();
  expect(await open(page)).toEqual({ title: 'page 1', space: 'espace 1' });

  await publish('2', 'shared.js');
  expect(await open(page)).toEqual({ title: 'page 1', space: 'espace 1' });
  await expect.poll(() => newVersionWaits(page)).toBe(true);
  await shell!.close();
  // What the old version waits for doesn't keep the new one waiting.
  page.evaluate(() => (window as unknown as Spaces).openOther()).catch(() => {});
  await startUntil(page, '2');
  // The shell is still closed, so the import is only started here, and awaited after the publish
  // that brings the shell back. The same content gives the same file names, so the file asked for
  // exists again.
  const other = page.evaluate(() => (window as unknown as Spaces).openOther());
  await publish('2', 'shared.js');
  expect(await other).toBe('espace 2');
});

// After the name come two switches: whether a second window moves to the next version first, and
// whether the shell still runs when the old page is replaced.
it.each([
  ['by itself', false, true],
  ['after another window has begun with the next version', true, true],
  ['after another window has begun with the next version, also without network', true, false],
])('replaces a page whose files have gone, %s', async (_, otherWindow, online) => {
  // Both windows need one context, as pages of different contexts share neither service worker nor
  // caches.
  const context = await browser.newContext();
  const page = await context.newPage();
  // The replacement runs from a timer, so that the answer gets back to the test before the
  // navigation ends the script that gives it. For a page that isn't outdated, nothing is
  // scheduled.
  const replaced = () => page.evaluate(() => (window as unknown as Spaces).replaceOutdated());
  await publish('3');
  await open(page);
  await expect.poll(() => filesKept(page)).toBe(3);
  expect(await replaced()).toBe(false);

  await publish('4');
  if (otherWindow) {
    const other = await context.newPage();
    await open(other);
    await expect.poll(() => newVersionWaits(other)).toBe(true);
    await startUntil(other, '4');
  }
  if (!online) await shell!.close();
  // This page still runs version 3 and hasn't opened this file before. The build of version 4 has
  // emptied the folder the file was served from.
  await expect(page.evaluate(() => (window as unknown as Spaces).openOther())).rejects.toThrow();
  expect(await replaced()).toBe(true);
  await page.waitForFunction(() => document.title === 'page 4');
  const space = await page.evaluate(() => (window as unknown as Spaces).openSpace());
  expect(space).toBe('espace 4');
  // No window has opened this file of version 4 yet, so it is asked for only while the shell can
  // deliver it.
  if (online) {
    expect(await page.evaluate(() => (window as unknown as Spaces).openOther())).toBe('autre 4');
  }
  await context.close();
});

it('opens a page anew that is still starting as another window moves to the next version', async () => {
  const context = await browser.newContext();
  const starting = await context.newPage();
  await publish('5');
  await open(starting);
  await expect.poll(() => filesKept(starting)).toBe(3);
  // With this hash the script skips stayOnPage, so the page goes on counting as starting. A change
  // of hash alone loads nothing, hence the reload.
  await starting.goto(`http://127.0.0.1:${port}/#starting`);
  await starting.reload();

  await publish('6');
  const other = await context.newPage();
  await open(other);
  await expect.poll(() => newVersionWaits(other)).toBe(true);
  await startUntil(other, '6');
  // Nothing is called in this window: it has to change by itself once the other one has moved on.
  await starting.waitForFunction(() => document.title === 'page 6');
  await context.close();
});
