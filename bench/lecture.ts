import { newDevice } from '../e2e/device';
import { connect, signIn } from '../e2e/steps';
import { SLOWED } from './first_minute';
import { timeFromEvent } from './large_class';
import { tab, timeToType } from './lists';

/** How many attend it. */
const STUDENTS = 300;
const MARKS = '[data-testid^=acad-roll-][data-testid$=-ABSENT]';
const GRADES = '[data-testid^=acad-note-]';

/** Milliseconds until a mark or a grade shows among the students of a lecture, for the slower, on a slow processor. */
export async function lecture(url: string): Promise<number> {
  const device = await newDevice();
  try {
    const browser = await device.start();
    const page = await browser.newPage();
    // A new notification comes up over the home.
    await page.addLocatorHandler(page.getByTestId('notification-close'), (close) => close.click());
    await page.goto(url);
    await connect(page, 'univ-demo');
    await page.getByText('Enseignant', { exact: true }).click();
    await signIn(page, 'permanent');
    await tab(page, 'Plus');
    await page.getByTestId('vmenu-appel').click();
    await page.getByTestId('acad-appel-now').getByRole('button').click();
    await page
      .locator(MARKS)
      .nth(STUDENTS - 1)
      .waitFor({ state: 'attached' });
    const processor = await browser.newCDPSession(page);
    await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    const marked = await timeFromEvent(page, 'click', `${MARKS}[aria-pressed=true]`, () =>
      page.locator(MARKS).first().click(),
    );

    await page.getByTestId('mtop-back').click();
    await page.getByRole('button', { name: 'Retour' }).click();
    await page.getByTestId('vmenu-notes').click();
    await page.getByText(`/ ${STUDENTS} ·`).first().click();
    const last = page.locator(GRADES).nth(STUDENTS - 1);
    await last.waitFor({ state: 'attached' });
    const typed = await timeToType(page, (await last.getAttribute('data-testid'))!);
    return Math.max(marked, typed);
  } finally {
    await device.discard();
  }
}
