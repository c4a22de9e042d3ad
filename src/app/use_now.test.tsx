/*
 * Drives useNow through fake timers, which move both the device's time and the minute timer it
 * waits on. One test lets the school's clock hear a server date and expects the hook to follow
 * that one; the other hides and shows the document to see the timer pause and resume.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { hhmm, isoDay } from '../core/rules/days';
import { schoolClock } from '../core/server/school_clock';
import { useNow } from './use_now';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('the hour is the school’s, as soon as an answer has told it', async () => {
  vi.useFakeTimers({ now: new Date('2026-03-02T23:10:00') });
  const { result, act } = await renderHook(() => isoDay(useNow()));
  // A day behind the device: 50 minutes after 23:10 on the 1st, the hook reaches the 2nd, while
  // the device is on the 3rd.
  const date = new Date('2026-03-01T23:10:00').toUTCString();
  await act(() => schoolClock.hear({ date }, Date.now()));
  expect(result.current).toBe('2026-03-01');
  await act(() => void vi.advanceTimersByTime(50 * 60_000));
  expect(result.current).toBe('2026-03-02');
});

test('the hour follows the minutes in sight, and stands still out of it until the return', async () => {
  vi.useFakeTimers({ now: new Date('2026-03-02T09:58:30') });
  const sight = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  const { result, act } = await renderHook(() => hhmm(useNow()));
  const after = (minutes: number) => act(() => void vi.advanceTimersByTime(minutes * 60_000));
  const turn = (state: DocumentVisibilityState) =>
    act(() => {
      sight.mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
    });
  // From 09:58:30 the first wait lasts 30 seconds, up to the full minute, and the following ones
  // 60.
  await after(0.5);
  expect(result.current).toBe('09:59');
  await after(1);
  expect(result.current).toBe('10:00');
  await turn('hidden');
  await after(90);
  expect(result.current).toBe('10:00');
  await turn('visible');
  expect(result.current).toBe('11:30');
});
