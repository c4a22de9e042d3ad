import type { BrowserContext, Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';

export const SLOWED = 6;
const QUESTION = '#stand-in [data-key=welcome-ecole]';
const PRESENTATION = '[data-testid=welcome-next]';
/** A test to come. Where there are several, their words belong to the key. */
const SEEN = '.last-view [data-key^=todo-controle]';
/** Whatever has opened over the home. */
const OPENED = '[data-root] [data-first] ~ *';
/** Says of a child whether it is at school. */
const STATUS = 'body:not(:has(#stand-in)) [data-root] [data-today]';
/** A name and a password take a person longer than this. */
const TYPING = 8_000;

/** All in milliseconds, on a processor slowed six times. */
export interface FirstMinute {
  /** A new device shows its first question. */
  question: number;
  /** What follows the answer shows, when that is given at once. */
  answered: number;
  /** From the password of a family that signs in for the first time until it reads whether its child is at school. */
  status: number;
  /** The next start shows the home as it was last seen. */
  seen: number;
  /** What is touched there at once opens. */
  opened: number;
  /** The home shows what its school answers. */
  home: number;
}

/** A family opens the application at this address on a new device, signs in, and comes back. */
export async function firstMinute(url: string): Promise<FirstMinute> {
  const device = await newDevice();
  try {
    const browser = await device.start();
    const first = await open(browser, url);
    const question = await painted(first, QUESTION, 'touch');
    const answered = await painted(first, PRESENTATION);
    await connect(first, 'palmiers');
    await first.getByTestId('username').waitFor();
    await first.waitForTimeout(TYPING);
    await signIn(first, 'parent');
    const signedIn = await first.evaluate(() => performance.now());
    const status = (await painted(first, STATUS)) - signedIn;
    await leave(first);

    const second = await open(browser, url);
    const seen = await painted(second, SEEN, 'touch');
    const opened = await painted(second, OPENED);
    await leave(second);

    const home = await painted(await open(browser, url), STATUS);
    return { question, answered, status, seen, opened, home };
  } finally {
    await device.discard();
  }
}

export async function open(browser: BrowserContext, url: string): Promise<Page> {
  const page = await browser.newPage();
  const processor = await browser.newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await page.goto(url, { waitUntil: 'commit' });
  return page;
}

/** Milliseconds from the opening of the page until that element is painted; it may be touched at once. */
export function painted(page: Page, element: string, then?: 'touch'): Promise<number> {
  return page.evaluate(
    async ([wanted, touch]) => {
      let found: HTMLElement | null = null;
      while (!found) {
        await new Promise(requestAnimationFrame);
        found = document.querySelector<HTMLElement>(wanted);
      }
      // Between two frames: the one that brought it has been painted.
      await new Promise((resolve) => setTimeout(resolve));
      const now = performance.now();
      if (touch) found.click();
      return now;
    },
    [element, then] as const,
  );
}

/** Leaves the browser the time that people leave it, to keep what the next opening finds ready. */
export async function leave(page: Page): Promise<void> {
  await page.waitForFunction(() => navigator.serviceWorker.controller);
  await page.waitForTimeout(10_000);
  await page.close();
}
