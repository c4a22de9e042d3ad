/*
 * Opens notifications in a browser against the practice school and follows what happens after the
 * click: the dialog, the read mark on the server and in the record, and the place that a button
 * leads to. A small page with one button stands in for the screens that list notifications, and a
 * stub replaces the payments page.
 */
import { beforeEach, expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { myNotifications, type NotificationRecord } from '../../../core/server/endpoints/notifications';
import { signedInApp } from '../../../testing/practice_app';
import { showScreen } from '../../../testing/show_screen';
import type { Destinations } from '../../destinations';
import type { AppState } from '../../state/app_state';
import { parentTabRequest } from '../parent_space/parent_tabs';
import { notificationsChanged } from './notifications_changed';
import { useShowNotification } from './show_notification';

const id = (name: string) => browser.getByTestId(name);

// The request lives in a module, so one left by an earlier test would otherwise still be there.
beforeEach(() => {
  parentTabRequest.value = null;
});

/** A page with one notification of the school. */
function Opener({ app, notification }: { app: AppState; notification: NotificationRecord }) {
  const showNotification = useShowNotification(app);
  return (
    <button type="button" onClick={() => void showNotification(notification)}>
      Ouvrir
    </button>
  );
}

const PaymentsPage: Destinations['PaymentsPage'] = ({ studentId }) => <h1>{`Paiements de ${studentId}`}</h1>;

async function open(type: string) {
  const parent = await signedInApp('parent', 'parent');
  const notifications = await myNotifications(parent.app.api!);
  const notification = notifications.find((one) => one.type === type)!;
  // Asks the server again instead of looking at the record in hand, which the app changes itself.
  // This shows that the mark reached the school.
  const unread = async () => {
    const now = await myNotifications(parent.app.api!);
    return now.find((one) => one.id === notification.id)?.readAt === null;
  };
  const screen = await showScreen(<Opener app={parent.app} notification={notification} />, { PaymentsPage });
  return { ...parent, ...screen, notification, unread };
}

const opener = browser.getByRole('button', { name: 'Ouvrir' });

test('marks the notification read everywhere, and leads to the tab that it is about', async () => {
  const { notification, unread } = await open('ARRIVEE_CONFIRMEE');
  // The counter is shared by the whole module and only grows, so the test compares it with its
  // value before the click, not with a fixed number.
  const before = notificationsChanged.value;
  await opener.click();
  await expect.element(id('notification-popup')).toHaveTextContent('L’appel du matin l’a trouvé en classe.');
  // The mark is made while the dialog is already open, hence the polling. The counter moves after
  // `readAt` is set, so once it has moved the next checks needn't wait.
  await expect.poll(() => notificationsChanged.value).toBe(before + 1);
  expect(notification.readAt).toEqual(expect.any(String));
  expect(await unread()).toBe(false);
  await browser.getByRole('button', { name: 'Voir les présences' }).click();
  await expect.element(id('notification-popup')).not.toBeInTheDocument();
  expect(parentTabRequest.value).toEqual({ tab: 1, studentId: notification.studentId });
});

test('opens at once on a server that doesn’t answer, and the notification stays unread', async () => {
  const { school, notification } = await open('PUBLICATION_BULLETIN');
  school.control.silence('POST /api/v1/me/notifications/*');
  await opener.click();
  await expect.element(id('notification-popup')).toBeVisible();
  await id('notification-close').click();
  await expect.element(id('notification-popup')).not.toBeInTheDocument();
  // `readAt` is filled in only after the server has answered, so with the request still hanging it
  // keeps its null.
  expect(notification.readAt).toBeNull();
});

test('opens the payments of the child that a reminder names', async () => {
  const { notification } = await open('RELANCE_IMPAYES');
  await opener.click();
  await id('notification-relance-ecole').click();
  await expect.element(browser.getByText(`Paiements de ${notification.studentId}`)).toBeVisible();
});
