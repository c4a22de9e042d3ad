/*
 * Checks both orders and the unread counts on one small list, which is shuffled so that neither
 * order is already there.
 */
import { expect, test } from 'vitest';
import { countUnread, sortNotifications } from './sort_notifications';

/**
 * "old" is the only one read, and is urgent as well; "undated" has neither urgency nor date, which
 * tests the fallbacks.
 */
const notifications = [
  { id: 'old', urgency: 'URGENTE', createdAt: '2025-03-01T08:00:00Z', readAt: '2025-03-01T09:00:00Z' },
  { id: 'undated' },
  { id: 'new', urgency: 'NORMALE', createdAt: '2025-03-05T08:00:00Z' },
  { id: 'important', urgency: 'IMPORTANTE', createdAt: '2025-03-02T08:00:00Z' },
  { id: 'urgent', urgency: 'URGENTE', createdAt: '2025-03-03T08:00:00Z' },
];

// In the second order "old" passes "important" despite its earlier date, since urgency decides
// before time.
test.each([
  [false, ['new', 'urgent', 'important', 'old', 'undated']],
  [true, ['urgent', 'old', 'important', 'new', 'undated']],
])('with the urgent ones first: %s', (urgentFirst, order) => {
  expect(sortNotifications(notifications, urgentFirst).map(({ id }) => id)).toEqual(order);
});

test('what was read counts neither as new nor as urgent', () => {
  expect(countUnread(notifications)).toEqual({ unread: 4, urgent: 1 });
});
