import type { Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';

const SLOWED = 6;

interface FullYear {
  /** Milliseconds from the touch that opens a page until what the school answers is painted. */
  opened: number;
  /** Milliseconds from a touch inside a page to the next picture. */
  touched: number;
}

/** The slowest among the pages of a family whose school has a year of everything. */
export async function readFullYear(url: string): Promise<FullYear> {
  const device = await newDevice();
  try {
    const browser = await device.start();
    // It greets the family with what is new.
    const page = await browser.newPage();
    await page.addLocatorHandler(page.getByRole('button', { name: 'Fermer' }), (close) => close.click());
    await page.goto(url);
    await connect(page, 'flamboyants');
    await signIn(page, 'parent');
    await page.getByTestId('todo-card').waitFor();
    const processor = await browser.newCDPSession(page);
    await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });

    await page.getByRole('button', { name: 'Plus', exact: true }).click();
    const opened = await timeTo(page, '[data-testid=pay-remaining]', 'Paiements et reçus');
    const onPhone = await slowestTouch(page, ['Mariame', 'Yao']);
    await page.setViewportSize({ width: 1000, height: 800 });
    const onTablet = await slowestTouch(page, ['Historique des paiements', 'Reçus', 'Par enfant', 'Mariame']);
    return { opened, touched: Math.max(onPhone, onTablet) };
  } finally {
    await device.discard();
  }
}

async function timeTo(page: Page, element: string, entry: string): Promise<number> {
  const shown = page.evaluate(async (wanted) => {
    const touched = await new Promise<number>((resolve) => {
      addEventListener('click', ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
    });
    while (!document.querySelector(wanted)) await new Promise(requestAnimationFrame);
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now() - touched;
  }, element);
  await page.getByText(entry, { exact: true }).click();
  return shown;
}

/** Touches what bears these names one after the other, as the browser itself measures it. */
async function slowestTouch(page: Page, names: string[]): Promise<number> {
  const durations: number[] = [];
  for (const name of names) {
    const painted = page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          const observer = new PerformanceObserver((list) => {
            const click = list.getEntriesByName('click')[0];
            if (click) resolve(click.duration);
          });
          observer.observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
        }),
    );
    await page.getByRole('button', { name }).first().click();
    durations.push(await painted);
    await page.waitForTimeout(1000);
  }
  return Math.max(...durations);
}
