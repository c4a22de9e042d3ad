import type { BrowserContext, Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';

const SLOWED = 6;
const FIRST_SCREEN = '#stand-in [data-key=welcome-skip]';
const LAST_VIEW = '.last-view';
/** Comes with the first answer about a child. */
const HOME = '[data-testid=todo-card]';

interface Opening {
  /** Milliseconds to the first screen of a new device, and of one that has opened the application before. */
  cold: number;
  warm: number;
  /** Milliseconds to the first content of a family's home, on a device where it is signed in: as it was last seen. */
  homeSeen: number;
  /** Milliseconds to the first answer of the school on that home. */
  home: number;
}

/** Opens the application on a new device, then on the same one again. */
export async function openOnNewDevice(url: string): Promise<Opening> {
  const device = await newDevice();
  try {
    const browser = await device.start();
    const cold = await timeTo(FIRST_SCREEN, browser, url);
    const warm = await timeTo(FIRST_SCREEN, browser, url);

    const page = await browser.newPage();
    await page.goto(url);
    await connect(page, 'palmiers');
    await signIn(page, 'parent');
    await page.locator(HOME).waitFor();
    await settle(page);
    await page.close();
    const homeSeen = await timeTo(LAST_VIEW, browser, url);
    return { cold, warm, homeSeen, home: await timeTo(HOME, browser, url) };
  } finally {
    await device.discard();
  }
}

/** Milliseconds from the opening of the page, on a slow processor, until that element is painted. */
async function timeTo(element: string, browser: BrowserContext, url: string): Promise<number> {
  const page = await browser.newPage();
  const processor = await browser.newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await page.goto(url, { waitUntil: 'commit' });
  const milliseconds = await page.evaluate(async (wanted) => {
    while (!document.querySelector(wanted)) await new Promise(requestAnimationFrame);
    // Between two frames: the one that brought it has been painted.
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now();
  }, element);
  await processor.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await settle(page);
  await page.close();
  return milliseconds;
}

/** Leaves the browser the time that people leave it, to keep what the next opening finds ready. */
async function settle(page: Page): Promise<void> {
  await page.waitForFunction(() => navigator.serviceWorker.controller);
  await page.waitForTimeout(3000);
}
