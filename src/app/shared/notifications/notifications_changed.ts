import { onAccountChange } from '../../account_caches';
import { Notifier } from '../../notifier';

/** Grows each time a notification is marked read: homes that show how many wait count them again. */
export const notificationsChanged = new Notifier(0);

/** By `id`, those marked read here: a list that was asked for before still has them as new. */
export const markedRead = new Set<string>();

onAccountChange(() => markedRead.clear());

/** The `id` of the one that was last read whole, and closed. */
export const notificationClosed = new Notifier('');

/** For a page that a notification opened over a home: something was read there. */
export const recountHomes = () => {
  notificationsChanged.value += 1;
};
