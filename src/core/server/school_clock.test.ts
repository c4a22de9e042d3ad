import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { schoolClock } from './school_clock';

const NOW = '2025-03-05T09:00:00.000Z';
const MINUTE = 60_000;

const header = (time: string) => ({ date: new Date(time).toUTCString() });

/** The phone is right, as far as it knows. */
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(NOW), toFake: ['Date'] });
  schoolClock.hear(header(NOW), Date.now());
});
afterEach(() => void vi.useRealTimers());

test.each<[string, Record<string, string>, number, string]>([
  ['a phone a day ahead', header('2025-03-04T09:00:00Z'), 0, '2025-03-04T09:00:00.000Z'],
  ['a phone a day behind', header('2025-03-06T09:00:00Z'), 0, '2025-03-06T09:00:00.000Z'],
  ['a phone a minute off', header('2025-03-05T09:01:00Z'), 0, NOW],
  ['a document that took half an hour', header('2025-03-05T08:31:00Z'), 30 * MINUTE, NOW],
  ['an answer that a cache kept for a day', { ...header('2025-03-04T09:00:00Z'), age: '86400' }, 0, NOW],
  ['an answer without a time', {}, 0, NOW],
  ['an answer whose time is none', { date: 'hier' }, 0, NOW],
])('the school’s time after %s', (_, headers, lasted, expected) => {
  schoolClock.hear(headers, Date.now() - lasted);
  expect(schoolClock.now().toISOString()).toBe(expected);
});

test('a phone whose date is put right follows at the next answer', () => {
  schoolClock.hear(header('2025-03-04T09:00:00Z'), Date.now());
  vi.setSystemTime(new Date('2025-03-04T09:05:00Z'));
  schoolClock.hear(header('2025-03-04T09:05:00Z'), Date.now());
  expect(schoolClock.now().toISOString()).toBe('2025-03-04T09:05:00.000Z');
});

test('what the school dates to the second is no older than what was sent in that second', () => {
  vi.setSystemTime(new Date('2025-03-05T09:00:00.900Z'));
  schoolClock.hear(header(NOW), Date.now() - 400);
  vi.setSystemTime(new Date('2025-03-05T09:00:07.950Z'));
  const dated = new Date('2025-03-05T09:00:07Z');
  expect(schoolClock.earliest().getTime()).toBeLessThanOrEqual(dated.getTime());
  expect(schoolClock.earliest().getTime()).toBeGreaterThan(dated.getTime() - 3000);
});
