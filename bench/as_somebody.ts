import type { Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';
import { SLOWED } from './first_minute';

export interface Somebody {
  code: string;
  /** As the first screen offers it, where it isn't the one chosen there already. */
  role?: string;
  username: string;
}

/** Slows the processor, or gives it back its pace. */
export type Slow = (slowed: boolean) => Promise<void>;

/** Measures what somebody of an establishment waits for, on a new device of theirs. */
export async function asSomebody<T>(
  url: string,
  { code, role, username }: Somebody,
  measure: (page: Page, slow: Slow) => Promise<T>,
): Promise<T> {
  const device = await newDevice();
  try {
    const browser = await device.start();
    const page = await browser.newPage();
    // A new notification comes up over the home.
    await page.addLocatorHandler(page.getByTestId('notification-close'), (close) => close.click());
    await page.goto(url);
    await connect(page, code);
    if (role) await page.getByText(role, { exact: true }).click();
    await signIn(page, username);
    const processor = await browser.newCDPSession(page);
    return await measure(page, async (slowed) => {
      await processor.send('Emulation.setCPUThrottlingRate', { rate: slowed ? SLOWED : 1 });
    });
  } finally {
    await device.discard();
  }
}
