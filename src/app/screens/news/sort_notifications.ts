/*
 * Orders notifications and counts the unread ones. Both functions are pure: they leave the list
 * they are given untouched.
 */
import { inTime } from '../../../core/rules/days';
import type { NotificationRecord } from '../../../core/server/endpoints/notifications';
import { text } from '../../../core/server/readers';
import { isUnread } from '../../shared/notifications/notification_actions';

const ranks = new Map([
  ['URGENTE', 0],
  ['IMPORTANTE', 1],
]);
/**
 * An absent or unknown urgency ranks 2, after the two named ones.
 */
const rank = ({ urgency }: NotificationRecord) => ranks.get(text(urgency)) ?? 2;

/** The newest first, or the most urgent first and the newest of each. */
export function sortNotifications(
  notifications: readonly NotificationRecord[],
  urgentFirst: boolean,
): NotificationRecord[] {
  // A rank difference of 0 falls through to the dates, whose arguments are swapped to put the
  // newest first. Two urgent ones of 1 and 3 March give 0 - 0, so that of 3 March leads.
  return notifications.toSorted(
    (one, other) =>
      (urgentFirst ? rank(one) - rank(other) : 0) || inTime(text(other.createdAt), text(one.createdAt)),
  );
}

export interface UnreadCounts {
  unread: number;
  urgent: number;
}

export function countUnread(notifications: readonly NotificationRecord[]): UnreadCounts {
  const unread = notifications.filter(isUnread);
  return { unread: unread.length, urgent: unread.filter(({ urgency }) => urgency === 'URGENTE').length };
}
