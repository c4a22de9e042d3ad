/*
 * Brings notifications, announcements and conversations into one common shape and picks at most
 * three to show. Each kind is first filtered by its own rule and mapped, then the kinds are joined
 * in a fixed order and cut. No dates are compared: within a kind the order is that of the list
 * received. `source` tells the caller where an entry came from.
 */
import type { Announcement } from '../../../../core/server/endpoints/announcements';
import type { ConversationSummary } from '../../../../core/server/endpoints/conversations';
import type { NotificationRecord } from '../../../../core/server/endpoints/notifications';
import { text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { annDate } from '../../../shared/ann_look';
import { isUnread } from '../../../shared/notifications/notification_actions';

/**
 * Only a notification keeps its record, which is needed to show it; the other two kinds lead to a
 * general screen.
 */
type Source =
  | { source: 'notification'; notification: NotificationRecord }
  | { source: 'announcement' }
  | { source: 'conversation' };

/** Something that the family should not miss. */
export type News = Source & {
  label: string;
  title: string;
  text: string;
  /** When it came, or when an event is, as an ISO text. */
  date: string;
  unread: boolean;
};

interface NewsSources {
  notifications: NotificationRecord[];
  announcements: Announcement[];
  conversations: ConversationSummary[];
}

const MOST = 3;
const MOST_OF_A_KIND = 2;

/** The first things to read: notifications, then announcements, then messages. */
export function newsOf({ notifications, announcements, conversations }: NewsSources): News[] {
  const notified = notifications.filter(isUnread).map(
    (notification): News => ({
      source: 'notification',
      notification,
      label: ds(notification.typeLabel, 'Notification'),
      title: text(notification.subject),
      text: text(notification.body),
      date: text(notification.createdAt),
      unread: true,
    }),
  );
  // Announcements aren't filtered, so those already read can fill a place too; `unread` tells them
  // apart.
  const announced = announcements.map(
    (announcement): News => ({
      source: 'announcement',
      label: 'Information de l’établissement',
      title: text(announcement.title),
      text: text(announcement.body),
      date: annDate(announcement),
      unread: isUnread(announcement),
    }),
  );
  // A missing count becomes NaN, which isn't above 0, so that conversation is left out.
  const written = conversations
    .filter(({ unread }) => Number(unread) > 0)
    .map(
      (conversation): News => ({
        source: 'conversation',
        label: 'Nouveau message',
        title: ds(conversation.topic, 'Conversation'),
        text: text(conversation.lastMessage),
        date: text(conversation.lastMessageAt),
        unread: true,
      }),
    );
  // Each kind is cut to two before the total is cut to three. One notification, five announcements
  // and two messages give one notification and two announcements; with four notifications and no
  // announcement, two notifications leave the third place to a message.
  return [notified, announced, written].flatMap((kind) => kind.slice(0, MOST_OF_A_KIND)).slice(0, MOST);
}
