/*
 * Keeps a list of notifications for the person behind a request and serves it. Other code adds
 * news through `notify`; the routes of `inbox` then read the list, count what is unread and mark
 * one as read. All of them work in place on the array that `mine(c)` gives.
 */
import { type Asked, nothing, paths, personal, refuse } from './frame';
import { earlierNotifications, type Notification } from './records/notifications';

/** The newest first. */
const mine = personal(earlierNotifications);

/** Tells whoever asks what became of it. */
export function notify(c: Asked, news: Omit<Notification, 'id' | 'createdAt' | 'readAt'>): void {
  const createdAt = c.var.school.now().toISOString();
  // Put in front because the list is served as it stands, without sorting.
  mine(c).unshift({ ...news, id: crypto.randomUUID(), createdAt, readAt: null });
}

export const inbox = paths();

inbox.get('/me/notifications', (c) => c.json(mine(c)));

inbox.get('/me/notifications/unread-count', (c) => {
  const unread = mine(c).filter(({ readAt }) => !readAt);
  return c.json({
    unread: unread.length,
    urgent: unread.filter(({ urgency }) => urgency === 'URGENTE').length,
  });
});

inbox.post('/me/notifications/:id/read', (c) => {
  const notification = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!notification) refuse(404, 'NOT_FOUND', 'Cette notification n’existe pas.');
  // `??=` keeps the first reading time when the same notification is marked again.
  notification.readAt ??= c.var.school.now().toISOString();
  return nothing(c);
});
