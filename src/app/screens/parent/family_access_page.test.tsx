/*
 * Drives the family access page in a browser against a practice school, with a signed-in parent on
 * one side and, in the first test, a relative asking the same school on the other. Comparing the
 * switch with the status the relative gets proves that the screen tells what the school really
 * applies. The other tests cover sections that stay closed, the notice, and a visit without
 * network.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { Visitor } from '../../../../practice/visitor';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { FamilyAccessPage } from './family_access_page';

const LINK = 'lien-pal-parent.proche-pal-el-1';
/**
 * The link names both the person and the child, so the same relative has another one for each
 * child.
 */
const switchOf = (section: string, link = LINK) =>
  browser.getByTestId(`acces-${link}-${section}`).getByRole('switch');

test('a relative sees what is opened and no longer what is closed; a lost answer hides neither', async () => {
  const { app, school } = await signedInApp('parent', 'parent');
  const uncle = await new Visitor(school).signIn('parent.proche');
  const homework = async () => (await uncle.ask('GET', '/me/homework?studentId=pal-el-1')).status;
  await showScreen(<FamilyAccessPage app={app} />);
  const notes = switchOf('notes');

  // The school carries out the grant, but its answer gets lost: the relative's 200 below shows
  // that the change arrived.
  school.control.loseAnswer(`POST /api/v1/me/family-access/${LINK}/grant`);
  await notes.click();
  await expect.element(notes).toBeChecked();
  expect(await homework()).toBe(200);
  // The switch is disabled during a change, so the next click must wait.
  await expect.element(notes).toBeEnabled();
  await notes.click();
  await expect.element(notes).not.toBeChecked();
  expect(await homework()).toBe(403);

  // Here the change succeeds and the read of the page's data fails; the switch must still show the
  // new state.
  school.control.refuse('GET /api/v1/me/family-access', 500, 'PANNE');
  await notes.click();
  await expect.element(notes).toBeChecked();
  await expect.element(notes).toBeEnabled();
  expect(await homework()).toBe(200);
});

test('what the school or the parent itself may not see stays closed, and the notice goes once read', async () => {
  const { app } = await signedInApp('parent', 'parent');
  await showScreen(<FamilyAccessPage app={app} />);
  await expect.element(switchOf('messages', 'lien-pal-parent.proche-pal-el-30')).toBeDisabled();
  const payments = switchOf('finances');
  await payments.click();
  await expect.element(browser.getByText('L’établissement réserve cette rubrique')).toBeVisible();
  await expect.element(payments).not.toBeChecked();

  const notice = browser.getByTestId('avis-acces-famille');
  await notice.getByRole('button', { name: 'J’ai compris' }).click();
  await expect.element(notice).not.toBeInTheDocument();
});

test('without the network the page says so, and the next visit shows it', async () => {
  const { app, device } = await signedInApp('parent', 'parent');
  device.offline = true;
  const first = await showScreen(<FamilyAccessPage app={app} />);
  await expect.element(browser.getByRole('alert')).toHaveTextContent(/^Serveur injoignable/);
  // Unmounting makes the second showing a fresh visit with its own load.
  await first.unmount();
  device.offline = false;
  await showScreen(<FamilyAccessPage app={app} />);
  await expect.element(switchOf('presences')).toBeChecked();
});
