/*
 * Follows `useAnswer` through a failure without network, a second one once the network is back,
 * and a retry by hand that succeeds.
 */
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { signedInApp } from '../../testing/practice_app';
import { useAnswer } from './use_answer';

test('what a form needs is asked for again by hand, or once the network is back', async () => {
  const { app, device, school } = await signedInApp('parent', 'parent');
  device.offline = true;
  const { result } = await renderHook(() =>
    useAnswer(app, 'fiches', (api) => api.get('/api/v1/aide/fiches')),
  );
  await expect.poll(() => result.current.failure).not.toBeNull();
  // Used up by the read that the `online` event sets off: the code `PANNE` proves that it took
  // place, and the retry then gets through.
  school.control.refuse('GET /api/v1/aide/fiches', 500, 'PANNE', 'Panne.', { once: true });
  device.offline = false;
  dispatchEvent(new Event('online'));
  await expect.poll(() => result.current.failure).toMatchObject({ code: 'PANNE' });
  result.current.retry();
  await expect.poll(() => result.current.data).not.toBeNull();
});
