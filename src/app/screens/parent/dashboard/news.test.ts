/*
 * Checks which news are picked, in which order and with which date. Titles serve as names, so that
 * an expected list shows at a glance what was kept.
 */
import { expect, test } from 'vitest';
import { newsOf } from './news';

const notification = (id: string, readAt: string | null = null) => ({ id, subject: id, readAt });
const announcement = (title: string) => ({ title, readAt: '2025-03-04T08:00:00Z' });
/**
 * With no topic, its title falls back to "Conversation", the name used in the expected lists.
 */
const conversation = { topic: null, unread: 1, lastMessage: 'Bonsoir' };

test('an event shows its own day, other announcements that of their publication', () => {
  const publishedAt = '2025-03-04T08:00:00Z';
  const eventStartsAt = '2025-03-20T17:00:00Z';
  const announcements = [
    { publishedAt, eventStartsAt, isEvent: true },
    { publishedAt, eventStartsAt, isEvent: false },
  ];
  const news = newsOf({ notifications: [], announcements, conversations: [] });
  expect(news.map(({ date }) => date)).toEqual([eventStartsAt, publishedAt]);
});

// The numbers are the unread notifications, the announcements and the unread conversations. In the
// first case 2 + 1 fill the three places, so the message is left out.
test.each([
  ['two notifications leave room for one announcement', 2, 3, 1, ['n0', 'n1', 'a0']],
  ['no kind takes more than two places', 4, 0, 1, ['n0', 'n1', 'Conversation']],
  ['an unread message alone', 0, 0, 1, ['Conversation']],
  ['announcements show also once read', 0, 3, 0, ['a0', 'a1']],
])('%s', (_, notified, announced, written, expected) => {
  // A read notification and a read conversation stand first in their lists: if they weren't
  // filtered out before the cut, they would take a place and change the result.
  const news = newsOf({
    notifications: [
      notification('lue', '2025-03-04'),
      ...Array.from({ length: notified }, (_, i) => notification(`n${i}`)),
    ],
    announcements: Array.from({ length: announced }, (_, i) => announcement(`a${i}`)),
    conversations: [{ ...conversation, unread: 0 }, ...Array(written).fill(conversation)],
  });
  expect(news.map(({ title }) => title)).toEqual(expected);
});
