import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FirstReads } from './first_reads';

beforeEach(() => void vi.useFakeTimers({ now: new Date('2025-03-06T10:00:00') }));
afterEach(() => void vi.useRealTimers());

const read = vi.fn(async (path: string) => `answer to ${path}`);

test('what a home asked at its last start leaves at once, for today; each answer serves once', async () => {
  const reads = new FirstReads();
  const learn = vi.fn();
  reads.begin(['/homework?from={today}'], read, learn);
  expect(read).toHaveBeenCalledExactlyOnceWith('/homework?from=2025-03-06');
  expect(await reads.take('/homework?from=2025-03-06')).toBe('answer to /homework?from=2025-03-06');
  expect(reads.take('/homework?from=2025-03-06')).toBeUndefined();
  expect(reads.take('/news')).toBeUndefined();
  vi.advanceTimersByTime(8000);
  expect(learn).toHaveBeenCalledExactlyOnceWith(['/homework?from={today}', '/news']);
});

test('no answer serves after the start, nor after something was sent', () => {
  const reads = new FirstReads();
  reads.begin(['/news'], read, () => {});
  reads.end();
  expect(reads.take('/news')).toBeUndefined();
  reads.begin(['/news'], read, () => {});
  vi.advanceTimersByTime(8000);
  expect(reads.take('/news')).toBeUndefined();
});
