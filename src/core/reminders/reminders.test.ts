/*
 * Checks the rules of time and numbering behind reminders, from reading a typed hour to deciding
 * which planned notices are due. The pure functions receive fixed instants, while LocalReminders
 * runs over an in-memory store whose planned and shown notices are inspected. Tests that depend on
 * a place set process.env.TZ before they read a local time, and the hook below puts it back so
 * that no zone leaks into the next test.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { MemoryNotifications } from '../../testing/memory_notifications';
import { LocalReminders } from './local_reminders';
import { type PlannedNotice, takeDue } from './planned_notices';
import { actionReminderAt, actionReminderId, formatHm, nextDaily, parseHm } from './reminders_logic';

const homeZone = process.env.TZ;
afterEach(() => {
  // Assigning undefined to an environment variable would store the text "undefined", so an absent
  // zone has to be deleted.
  if (homeZone === undefined) delete process.env.TZ;
  else process.env.TZ = homeZone;
});

// The hour may have one digit but the minutes need two. Whatever does not match, or is out of
// range, becomes 07:30.
test.each([
  ['7:05', '07:05'],
  [' 18:30 ', '18:30'],
  ['23:59', '23:59'],
  ['24:00', '07:30'],
  ['12:60', '07:30'],
  ['7:5', '07:30'],
  ['0730', '07:30'],
  [undefined, '07:30'],
])('the time "%s" is read as %s', (typed, time) => {
  expect(formatHm(parseHm(typed))).toBe(time);
});

// The rule is two days ahead at 18:00, cut short at Sunday. On Sunday at 15 the same evening is
// still more than two hours away; at 16 it is exactly two, which is not enough, so Monday is
// taken.
describe('the reminder of an action', () => {
  // March 2025 begins on a Saturday.
  test.each([
    ['Monday morning', [3, 10], [5, 18]],
    ['Thursday morning', [6, 10], [8, 18]],
    ['Friday morning', [7, 10], [9, 18]],
    ['Saturday afternoon', [8, 17], [9, 18]],
    ['Sunday at 15', [9, 15], [9, 18]],
    ['Sunday at 16', [9, 16], [10, 18]],
  ] as const)('chosen on %s', (_, [day, hour], [expectedDay, expectedHour]) => {
    expect(actionReminderAt(new Date(2025, 2, day, hour))).toEqual(
      new Date(2025, 2, expectedDay, expectedHour),
    );
  });

  test('has a number of its own, always the same', () => {
    expect(actionReminderId('1700000000000000')).toBe(1_700_001_000);
    // 2,000,000,001 seconds wrap round at two thousand million to 1, and 1,000 is added. The
    // addition keeps these numbers clear of 1, which the word of the day uses.
    expect(actionReminderId('2000000001000000')).toBe(1_001);
    // Names that are not digits are numbered from the start of their SHA-1 digest, so they stay
    // the same from one run to the next.
    const named = ['respirer', 'marcher'].map(actionReminderId);
    expect(new Set(named).size).toBe(2);
    for (const id of named) {
      expect(id).toBeGreaterThanOrEqual(1_000);
      expect(id).toBeLessThan(2_000_001_000);
    }
  });
});

// At exactly 07:30 the next day is given, since the result must be later than the instant. In
// Paris 07:30 moves from 06:30 to 05:30 UTC that night; adding 24 hours would give 08:30 on the
// clock.
test.each([
  ['Indian/Antananarivo', '2025-03-05T04:29:59Z', '2025-03-05T04:30:00.000Z'],
  ['Indian/Antananarivo', '2025-03-05T04:30:00Z', '2025-03-06T04:30:00.000Z'],
  ['America/Martinique', '2025-03-05T04:30:00Z', '2025-03-05T11:30:00.000Z'],
  // The night when the clocks change, the day has 23 hours.
  ['Europe/Paris', '2025-03-29T12:00:00Z', '2025-03-30T05:30:00.000Z'],
])('half past seven in %s, after %s', (zone, instant, next) => {
  process.env.TZ = zone;
  expect(nextDaily(new Date(instant), { hour: 7, minute: 30 }).toISOString()).toBe(next);
});

describe('the word of the day', () => {
  const wanted = { notify: true, time: '06:45', hideLock: true };
  const offered = { enabled: true, notification: { allowed: true } };

  test.each([
    ['both want it', wanted, offered, { hour: 6, minute: 45 }],
    ['the person does not', { ...wanted, notify: 'true' }, offered, undefined],
    ['the school does not', wanted, { ...offered, notification: { allowed: 1 } }, undefined],
    ['the school says nothing', wanted, { enabled: true }, undefined],
  ])('is announced as it must be when %s', async (_, settings, answer, when) => {
    const notifications = new MemoryNotifications();
    const reminders = new LocalReminders(notifications);
    // Plans a first notice at the default time, so that the refusing rows prove a cancellation and
    // not just that nothing was planned.
    await reminders.syncMotDuJour({ notify: true }, offered);

    await reminders.syncMotDuJour(settings, answer);

    const planned = notifications.planned.get(1);
    expect(planned?.when).toEqual(when);
    if (when) expect(planned?.notice.secret).toBe(true);
  });
});

test('a reminder that cannot be planned is not promised', async () => {
  const notifications = new MemoryNotifications();
  const reminders = new LocalReminders(notifications);
  const now = new Date(2025, 2, 3, 10);

  expect(await reminders.scheduleAction('marcher', now)).toEqual(new Date(2025, 2, 5, 18));
  // The rejection is caught inside LocalReminders and turned into null, so the caller never shows
  // a time that was not planned.
  notifications.scheduleOnce = () => Promise.reject(new Error('refused'));
  expect(await reminders.scheduleAction('marcher', now)).toBeNull();
  notifications.available = false;
  expect(await reminders.scheduleAction('marcher', now)).toBeNull();
});

test('alerts of the school stand side by side, and begin again after a thousand', async () => {
  const notifications = new MemoryNotifications();
  const reminders = new LocalReminders(notifications);

  // This makes 1,001 alerts: the last one takes number 900,000 again and replaces "Avis 0".
  for (let i = 0; i <= 1_000; i++) await reminders.showPushAlert(`Avis ${i}`, 'À lire');

  expect(notifications.shown.size).toBe(1_000);
  expect(notifications.shown.get(900_000)?.title).toBe('Avis 1000');
  expect(notifications.shown.get(900_999)?.title).toBe('Avis 999');
});

describe('planned notices', () => {
  const notice = { id: 1, title: 'Titre', body: 'Texte', secret: false };
  const at = (instant: string) => new Date(instant);
  const daily = { notice, when: { hour: 7, minute: 30 }, since: at('2025-03-05T05:00:00Z').getTime() };

  test('a daily one is shown once a day, late when the device slept', () => {
    process.env.TZ = 'Indian/Antananarivo';
    // Planned at 08:00 local time on the 5th, it is first due on the 6th at 04:30 UTC. The second
    // instant finds it overdue and shows it once for the missed days; the third comes a minute
    // later and shows nothing.
    const shown = [
      '2025-03-06T04:29:00Z',
      '2025-03-08T09:00:00Z',
      '2025-03-08T09:01:00Z',
      '2025-03-09T04:30:00Z',
    ];

    let planned: PlannedNotice[] = [daily];
    const days = shown.filter((instant) => {
      const { due, left } = takeDue(planned, at(instant));
      // What is left carries the new since; reusing the first list would show the notice again at
      // the third instant.
      planned = left;
      return due.length > 0;
    });

    expect(days).toEqual([shown[1], shown[3]]);
  });

  test('a daily one keeps to the clock of the place where the device is', () => {
    // 07:00 UTC is past 07:30 on both clocks, so the next showing falls on the 6th: 04:30 UTC in
    // Antananarivo, 06:30 UTC in Paris.
    const planned = { ...daily, since: at('2025-03-05T07:00:00Z').getTime() };
    const due = (zone: string, instant: string) => {
      process.env.TZ = zone;
      return takeDue([planned], at(instant)).due;
    };

    expect(due('Indian/Antananarivo', '2025-03-06T04:30:00Z')).toEqual([notice]);
    expect(due('Europe/Paris', '2025-03-06T04:30:00Z')).toEqual([]);
    expect(due('Europe/Paris', '2025-03-06T06:30:00Z')).toEqual([notice]);
  });

  test('a single one is shown once', () => {
    // since plays no part when the time is a single instant, so 0 will do.
    const single = { notice, when: at('2025-03-05T15:00:00Z').getTime(), since: 0 };

    expect(takeDue([single], at('2025-03-05T14:59:59Z'))).toEqual({ due: [], left: [single] });
    expect(takeDue([single], at('2025-03-05T15:00:00Z'))).toEqual({ due: [notice], left: [] });
  });
});
