/*
 * Checks how `FirstReads` repeats the questions of the last start, hands out their answers and
 * learns the list for the next one. The tests drive a fake clock past the 8000 ms of a start, at
 * which point `learn` is called and the remaining answers are dropped.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FirstReads } from './first_reads';

// A Thursday, whose week began on 2025-03-03. Without an offset the time is local, so the day is
// the same in every time zone.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2025-03-06T10:00:00') }));
afterEach(() => void vi.useRealTimers());

const read = vi.fn(async (path: string) => `answer to ${path}`);

test('what a home asked at its last start leaves at once, for today; each answer serves once', async () => {
  const reads = new FirstReads();
  const learn = vi.fn();
  reads.begin(['/homework?from={today}'], read, learn);
  expect(read).toHaveBeenCalledExactlyOnceWith('/homework?from=2025-03-06');
  expect(await reads.take('/homework?from=2025-03-06')).toBe('answer to /homework?from=2025-03-06');
  // The first `take` removed the answer. Asking again adds nothing to what is learned, which is a
  // set.
  expect(reads.take('/homework?from=2025-03-06')).toBeUndefined();
  expect(reads.take('/news')).toBeUndefined();
  vi.advanceTimersByTime(8000);
  // The date is turned back into `{today}`, so that the next start asks for its own day. `/news`
  // had no answer ready but is learned all the same.
  expect(learn).toHaveBeenCalledExactlyOnceWith(['/homework?from={today}', '/news']);
});

test('no answer serves after the start, nor after something was sent', () => {
  const reads = new FirstReads();
  reads.begin(['/news'], read, () => {});
  reads.forget();
  expect(reads.take('/news')).toBeUndefined();
  reads.begin(['/news'], read, () => {});
  vi.advanceTimersByTime(8000);
  expect(reads.take('/news')).toBeUndefined();
});

test('what failed before anybody asked for it is asked anew', async () => {
  const reads = new FirstReads();
  const failing = vi.fn(async () => Promise.reject(new Error('Pas de réseau.')));
  reads.begin(['/news', '/pupils'], failing, () => {});
  // Taken before the rejection is handled, so the caller receives the failure itself. `/pupils` is
  // still unclaimed by then, and its answer is removed.
  const taken = reads.take('/news');
  await expect(taken).rejects.toThrow('Pas de réseau.');
  expect(reads.take('/pupils')).toBeUndefined();
});

test('after an early touch the next start asks what the home has taken, or could not come to yet', async () => {
  const reads = new FirstReads();
  const learn = vi.fn();
  const school = async (path: string) => (path === '/slow' ? new Promise(() => {}) : path);
  reads.begin(['/left-out', '/news', '/slow'], school, learn);
  // Lets `/left-out` and `/news` be answered, while `/slow` stays pending. The touch then learns
  // `/slow`, and `/news` still counts afterwards because this start repeated it. `/left-out` was
  // answered but never taken, so it drops out.
  await vi.advanceTimersByTimeAsync(100);
  reads.touched();
  reads.take('/news');
  vi.advanceTimersByTime(8000);
  expect(learn).toHaveBeenCalledExactlyOnceWith(['/slow', '/news']);
});

test('what is opened by a touch is not asked by the next start, which forgets nothing of the home', () => {
  const reads = new FirstReads();
  const learn = vi.fn();
  reads.begin(['/news', '/timetable?week=2025-03-03', '/timetable?week=2025-02-24'], read, learn);
  reads.take('/students');
  reads.touched();
  reads.take('/absences');
  vi.advanceTimersByTime(8000);
  // `/students` was taken before the touch, which then added the two questions still unanswered.
  // The week of 2025-02-24 is past and was not asked; `/absences` came after the touch and was not
  // a repeated question.
  expect(learn).toHaveBeenCalledExactlyOnceWith(['/students', '/news', '/timetable?week=2025-03-03']);
  reads.begin([], read, learn);
  reads.take('/students');
  vi.advanceTimersByTime(8000);
  expect(learn).toHaveBeenLastCalledWith(['/students']);
});

test.each([
  '/api/v1/sync/reference?clientId=a&since=1',
  '/api/v1/me/conversations/c-1',
  '/api/v1/me/infirmary-messages/m-1',
  '/api/v1/me/cours/documents/d-1',
  '/api/v1/academy/jeu/duels/d-1/etat',
  '/api/v1/academy/jeu/teams/t-1/etat',
])('no start asks by itself for %s, nor does one that had learned it', (path) => {
  const reads = new FirstReads();
  const learn = vi.fn();
  const harmless = '/api/v1/me/conversations/unread';
  // `read` is shared with the tests above and keeps their calls, which would break the exact count
  // below.
  read.mockClear();
  reads.begin([path, harmless], read, learn);
  expect(read).toHaveBeenCalledExactlyOnceWith(harmless);
  for (const asked of [path, harmless]) reads.take(asked);
  vi.advanceTimersByTime(8000);
  expect(learn).toHaveBeenCalledExactlyOnceWith([harmless]);
});
