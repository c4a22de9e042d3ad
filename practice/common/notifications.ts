/*
 * Shows a person's notifications, counts the unread ones and marks them as read directly on the
 * records.
 */
import { type Asked, nothing, paths, refuse, signedIn } from '../frame';
import { notificationsOf } from '../records/notifications';

const mine = (c: Asked) => notificationsOf(c.var.school, signedIn(c).id);

export const inbox = paths();

inbox.get('/me/notifications', (c) => c.json(mine(c)));

inbox.get('/me/notifications/unread-count', (c) => {
  // The urgent ones are counted among the unread, so urgent never exceeds unread.
  const unread = mine(c).filter(({ readAt }) => !readAt);
  return c.json({
    unread: unread.length,
    urgent: unread.filter(({ urgency }) => urgency === 'URGENTE').length,
  });
});

inbox.post('/me/notifications/:id/read', (c) => {
  const notification = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!notification) refuse(404, 'NOT_FOUND', 'Cette notification n’existe pas.');
  // Reading again keeps the first time.
  notification.readAt ??= c.var.school.now().toISOString();
  return nothing(c);
});
