import { Notifier } from './notifier';

/**
 * When the application last came back in sight, by `performance.now()`, after a minute or more and with the session still
 * open. What was read before is of another moment: see `useReadAgain`.
 */
export const backInSight = new Notifier(0);
