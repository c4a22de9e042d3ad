import type { Recipient, Recipients } from '../../../../core/server/endpoints/reminders';
import { objects, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** Was reminded a short time ago, and can't be again yet. */
export const isBlocked = ({ nextAllowedAt }: Recipient, now: Date) =>
  Date.parse(text(nextAllowedAt)) > now.getTime();

/** Whom to propose first: somebody who can be reminded now. */
export function firstRecipient(answer: Recipients, now: Date): Recipient | undefined {
  const all = objects<Recipient>(answer.recipients);
  return all.find((one) => !isBlocked(one, now)) ?? all[0];
}

/** Whether the school tells that somebody has been reminded: a lost answer is then no failure. */
export const wasReminded =
  (userId: string) =>
  ({ recipients }: Recipients): boolean =>
    objects<Recipient>(recipients).some((one) => ds(one.userId) === userId && isBlocked(one, new Date()));

const SHORTEST = 10;
const LONGEST = 600;

/** What is wrong with a message, as far as it was begun. */
export function messageError(message: string): string {
  if (message.length > LONGEST) return 'Le message ne doit pas dépasser 600 caractères.';
  if (message !== '' && message.trim().length < SHORTEST) {
    return 'Le message doit compter au moins 10 caractères.';
  }
  return '';
}

export const canBeSent = (message: string) => message !== '' && messageError(message) === '';
