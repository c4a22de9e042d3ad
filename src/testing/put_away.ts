import { onTestFinished, vi } from 'vitest';

/** Puts the device into a pocket. What it returns looks at it again, so many minutes later. */
export function putAway(): (minutes: number) => void {
  // The next file of tests is fetched by the time of day, before anything else is put in order there.
  onTestFinished(() => void vi.restoreAllMocks());
  const sight = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  return (minutes) => {
    const later = Date.now() + minutes * 60_000;
    const since = performance.now();
    vi.spyOn(Date, 'now').mockImplementation(() => Math.round(later + performance.now() - since));
    sight.mockReturnValue('visible');
    document.dispatchEvent(new Event('visibilitychange'));
  };
}
