import { Notifier } from '../../notifier';

/** Grows each time a notification is marked read: homes that show how many wait count them again. */
export const notificationsChanged = new Notifier(0);

/** For a page that a notification opened over a home: something was read there. */
export const recountHomes = () => {
  notificationsChanged.value += 1;
};
