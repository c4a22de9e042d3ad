/*
 * Runs the notifications page in a browser as a signed-in parent and reads one notification from
 * start to finish. It checks that closing it refreshes the count without losing the order that was
 * picked.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myNotifications } from '../../../core/server/endpoints/notifications';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import { NotificationsPage } from './notifications_page';

test('a notification that was read is no longer new, in the order that was chosen', async () => {
  const { app } = await signedInApp('parent', 'parent');
  // Read from the same server as the page, so the expected counts follow the practice data. At
  // least two must be unread: with one, the last count would be 0 and the introduction would drop
  // the number.
  const unread = (await myNotifications(app.api!)).filter(({ readAt }) => !readAt);
  await showScreen(<NotificationsPage app={app} parent />);
  await expect.element(browser.getByText(`${unread.length} nouvelles ·`, { exact: false })).toBeVisible();
  const urgent = browser.getByRole('button', { name: 'Plus urgentes' });
  await urgent.click();
  await browser.getByTestId(`notif-${unread[0]!.id}`).click();
  await browser.getByTestId('notification-close').click();
  // Without its "s" the text fits the singular and the plural, since it is matched as a part of
  // the sentence.
  await expect.element(browser.getByText(`${unread.length - 1} nouvelle`, { exact: false })).toBeVisible();
  await expect.element(urgent).toHaveAttribute('aria-pressed', 'true');
});
