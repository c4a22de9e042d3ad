/*
 * Drives the first screens by test id, so that browser tests can begin with a connected device or
 * a signed-in person.
 */
import type { Page } from 'playwright';
import { PASSWORD } from '../practice/people';

/** On a new device: from the first screen to the establishment of that code. */
export async function connect(page: Page, code: string, use: 'person' | 'gate' = 'person'): Promise<void> {
  await page.getByTestId('welcome-skip').click();
  if (use === 'gate') await page.getByTestId('connect-device').click();
  await page.getByTestId('connect-code').click();
  await page.getByTestId('connect-code-field').fill(code);
  await page.getByTestId('connect-code-go').click();
  // The same button serves twice: the second click confirms the establishment, so it must wait
  // until the first has found one.
  await page.getByTestId('connect-found').waitFor();
  await page.getByTestId('connect-code-go').click();
}

export async function signIn(page: Page, username: string): Promise<void> {
  await page.getByTestId('username').fill(username);
  await page.getByTestId('password').fill(PASSWORD);
  await page.getByTestId('login').click();
}
