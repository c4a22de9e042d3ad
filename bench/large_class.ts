import type { Page } from 'playwright';
import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';
import { leave, open, painted } from './first_minute';

/** In milliseconds, on a processor slowed six times. */
export interface LargeClass {
  /** From the start of the application until the roll of a class can be called, while its school says nothing. */
  offered: number;
  /** From a touch or a key until it shows among sixty pupils, for the slower of a mark and a grade. */
  shown: number;
}

const OFFERED = '[data-testid="today-3e C-AM"]';

/** A teacher of the schools at that address calls the roll of a large class, then enters its grades. */
export async function largeClass(url: string, schools: string): Promise<LargeClass> {
  const press = (name: string) =>
    fetch(`${schools}/practice/${name}`, { method: 'POST', body: new URLSearchParams() });
  const device = await newDevice();
  try {
    const browser = await device.start();
    const first = await browser.newPage();
    await first.goto(url);
    await connect(first, 'flamboyants');
    await first.getByText('Enseignant', { exact: true }).click();
    await signIn(first, 'enseignant');
    await first.locator(OFFERED).waitFor();
    await leave(first);

    await press('silence');
    const page = await open(browser, url);
    const offered = await painted(page, OFFERED, 'touch');
    const absent = page.getByRole('radio', { name: 'Absent', exact: true }).first();
    await absent.waitFor();
    const marked = await timeFromEvent(page, 'click', '[aria-label=Absent][aria-checked=true]', () =>
      absent.click(),
    );

    await press('restore');
    await page.getByTestId('mtop-back').click();
    await page.getByRole('navigation').getByRole('button', { name: 'Notes' }).click();
    await page.getByText('Convaincre et persuader').click();
    const grade = page.getByRole('textbox', { name: /^Note de/ }).first();
    await grade.focus();
    const typed = await timeFromEvent(page, 'keydown', '[data-state]', () => grade.press('1'));
    return { offered, shown: Math.max(marked, typed) };
  } finally {
    await press('restore');
    await device.discard();
  }
}

/** From what the person does until the page shows that element, in the next frame at the earliest. */
export async function timeFromEvent(
  page: Page,
  event: string,
  shown: string,
  act: () => Promise<void>,
): Promise<number> {
  const duration = page.evaluate(
    async ([event, shown]) => {
      const { timeStamp } = await new Promise<Event>((done) =>
        document.addEventListener(event, done, { once: true, capture: true }),
      );
      do await new Promise(requestAnimationFrame);
      while (!document.querySelector(shown));
      // Between two frames: the one that brought it has been painted.
      await new Promise((resolve) => setTimeout(resolve));
      return performance.now() - timeStamp;
    },
    [event, shown] as const,
  );
  await act();
  return duration;
}
