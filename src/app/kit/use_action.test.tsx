/*
 * Checks `useAction` with promises that each test settles by hand, so that the moments before and
 * after the answer can be looked at separately.
 */
import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useAction } from './use_action';

test('an action runs once at a time, tells that it is busy, and keeps its failure until the next run', async () => {
  const { result, act } = await renderHook(() => useAction());
  let reject!: (failure: Error) => void;
  const work = vi.fn(() => new Promise<void>((_, refused) => (reject = refused)));
  let first!: Promise<void>;
  await act(() => {
    first = result.current.run(work);
    // Comes before the hook has drawn again, so the busy state can't stop it yet; the ref inside
    // the hook must.
    void result.current.run(work);
  });
  expect(work).toHaveBeenCalledOnce();
  expect(result.current.busy).toBe(true);

  await act(() => {
    reject(new Error('refusé'));
    // Waiting for the first run lets its last state arrive before the checks.
    return first;
  });
  expect(result.current).toMatchObject({ busy: false, error: new Error('refusé') });

  await act(() => result.current.run(async () => {}));
  expect(result.current.error).toBeNull();
});

test('nothing follows an action whose screen has gone', async () => {
  const failed = vi.fn();
  const { result, unmount } = await renderHook(() => useAction(failed));
  const { run } = result.current;
  let resolve!: (text: string) => void;
  const done = vi.fn();
  const running = run(() => new Promise<string>((answered) => (resolve = answered)), done);
  await unmount();
  resolve('late');
  await running;
  // The failing path needs its own run. `run` catches the rejection, so this line doesn't throw.
  await run(() => Promise.reject(new Error('late')));
  expect(done).not.toHaveBeenCalled();
  expect(failed).not.toHaveBeenCalled();
});
