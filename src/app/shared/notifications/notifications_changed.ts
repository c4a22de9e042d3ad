import { Notifier } from '../../notifier';

/** Grows each time a notification is marked read: homes that show how many wait count them again. */
export const notificationsChanged = new Notifier(0);
