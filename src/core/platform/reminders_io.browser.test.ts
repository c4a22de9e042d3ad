import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BrowserNotifications } from './reminders_io';

const MORNING = new Date(2025, 2, 5, 7);
const notice = (id: number) => ({ id, title: `Avis ${id}`, body: 'À lire', secret: true });

/** What the service worker shows, by tag: a browser without a screen allows no notifications. */
const shown = new Map<string, string>();

beforeEach(() => {
  shown.clear();
  const registration = {
    showNotification: async (title: string, { tag }: { tag: string }) => shown.set(tag, title),
    getNotifications: async (which?: { tag: string }) =>
      [...shown.keys()]
        .filter((tag) => !which || tag === which.tag)
        .map((tag) => ({ close: () => shown.delete(tag) })),
  };
  vi.spyOn(navigator.serviceWorker, 'getRegistration').mockResolvedValue(registration as never);
  // Only these two are replaced: promises and other timers run as usual.
  vi.useFakeTimers({ now: MORNING, toFake: ['Date', 'setInterval'] });
  localStorage.clear();
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** The titles on the screen a moment after that day of March and time. */
async function titlesOn(day: number, hour: number, minute = 0): Promise<string[]> {
  vi.setSystemTime(new Date(2025, 2, day, hour, minute));
  // Setting the clock fires no timer; these 30 seconds let the notifications look once. Asked for
  // 7:29, it looks by 7:29:30, still before a reminder of 7:30.
  await vi.advanceTimersByTimeAsync(30_000);
  return [...shown.values()];
}

test('reminders are shown when their time comes, once or every day', async () => {
  const notifications = new BrowserNotifications();
  await notifications.scheduleDaily(notice(1), { hour: 7, minute: 30 });
  await notifications.scheduleOnce(notice(2), new Date(2025, 2, 5, 18));
  // Due at this very moment, not later, so it is never planned: no list below has `Avis 3`.
  await notifications.scheduleOnce(notice(3), MORNING);

  expect(await titlesOn(5, 7, 29)).toEqual([]);
  expect(await titlesOn(5, 7, 30)).toEqual(['Avis 1']);
  expect(await titlesOn(5, 18)).toEqual(['Avis 1', 'Avis 2']);
  shown.clear();
  expect(await titlesOn(6, 7, 29)).toEqual([]);
  expect(await titlesOn(6, 18)).toEqual(['Avis 1']);
});

test('a page that opens again shows what it missed, but nothing that was cancelled', async () => {
  const closed = new BrowserNotifications();
  for (const id of [4, 5, 6]) await closed.scheduleOnce(notice(id), new Date(2025, 2, 5, 18));
  await closed.cancel(5);
  // The same id replaces the earlier plan: notice 6 moves from the 5th to the 7th, and is missing
  // on the 6th.
  await closed.scheduleOnce(notice(6), new Date(2025, 2, 7, 18));
  // Stops the first object's interval, as closing its page would; its plans stay in local storage
  // for the next one.
  vi.clearAllTimers();

  const opened = new BrowserNotifications();
  expect(await titlesOn(6, 9)).toEqual(['Avis 4']);
  await opened.cancelAll();
  // By then notice 6 would have been due, and `Avis 4` has been closed as well.
  expect(await titlesOn(8, 9)).toEqual([]);
});
