/*
 * Checks in a browser that the mark follows the school's day rather than the device's, and goes
 * away once that day has passed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { schoolClock } from '../../../core/server/school_clock';
import { TodayMark } from './today_mark';

afterEach(() => void vi.useRealTimers());

test('a pupil at school is so by the school’s day, and no longer on the next one', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-03T09:00') });
  const present = page.getByText('Arrivée à 07:14');
  await render(<TodayMark today={{ day: '2026-03-02', portalIn: '07:14' }} />);
  await expect.element(present).not.toBeInTheDocument();
  // The device is a day ahead of the pupil's day. Once the clock hears the server's date, 2 March
  // becomes the current day and the arrival shows.
  schoolClock.hear({ date: new Date('2026-03-02T09:00').toUTCString() }, Date.now());
  await expect.element(present).toBeVisible();
  // The home was left open overnight.
  vi.setSystemTime(new Date('2026-03-04T07:00'));
  document.dispatchEvent(new Event('visibilitychange'));
  await expect.element(present).not.toBeInTheDocument();
});
