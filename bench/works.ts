import type { Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';
import { SLOWED } from './first_minute';
import { type List, timeToChange, timeToShow } from './lists';

export interface Work extends List {
  /** A touch that changes what the list shows. */
  change?: (page: Page) => Promise<void>;
}

/** Somebody of an establishment, with the pages that cost them most; those that cover the tabs come last. */
export interface Person {
  code: string;
  /** As the first screen offers it. */
  role: string;
  username: string;
  works: Work[];
}

export interface SlowestWorks {
  /** Milliseconds from the school's last answer until it is painted, for the slowest page. */
  shown: number;
  /** Milliseconds from a tick or a filter until it is painted, for the slowest one. */
  changed: number;
}

/** What these people wait for on a slow processor. */
export async function slowestWorks(url: string, people: readonly Person[]): Promise<SlowestWorks> {
  const shown: number[] = [];
  const changed: number[] = [];
  for (const { code, role, username, works } of people) {
    const device = await newDevice();
    try {
      const browser = await device.start();
      const page = await browser.newPage();
      // A new notification comes up over the home.
      await page.addLocatorHandler(page.getByTestId('notification-close'), (close) => close.click());
      await page.goto(url);
      await connect(page, code);
      await page.getByText(role, { exact: true }).click();
      await signIn(page, username);
      const processor = await browser.newCDPSession(page);
      for (const work of works) {
        await work.reach(page);
        await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
        shown.push(await timeToShow(page, work));
        const { change } = work;
        if (change) changed.push(await timeToChange(page, () => change(page)));
        await processor.send('Emulation.setCPUThrottlingRate', { rate: 1 });
      }
    } finally {
      await device.discard();
    }
  }
  return { shown: Math.max(...shown), changed: Math.max(...changed) };
}
