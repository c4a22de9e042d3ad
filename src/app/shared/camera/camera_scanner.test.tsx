/*
 * Checks when the scanner films, when it lets go of the camera and when it tries again, with a
 * camera in memory. The camera comes in through its provider, and the page stack lets another page
 * cover the scanner. Each test shows codes to that camera and compares what onCode received.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { MemoryCamera } from '../../../testing/memory_camera';
import { Navigator } from '../../navigation/navigator';
import { PageStack } from '../../navigation/page_stack';
import { CameraProvider, CameraScanner } from './camera_scanner';

async function scanner(camera = new MemoryCamera()) {
  const [stack, codes] = [new PageStack(), [] as string[]];
  await render(
    <CameraProvider value={camera}>
      <Navigator stack={stack}>
        <CameraScanner onCode={(code) => codes.push(code)} />
      </Navigator>
    </CameraProvider>,
  );
  return { camera, stack, codes };
}

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('the camera rests while its page is out of view, and a code still held there is not read again', async () => {
  const { camera, stack, codes } = await scanner();
  camera.show('A');
  void stack.push(<p>Réglages</p>);
  await expect.poll(() => camera.filming).toBe(false);
  stack.top.close();
  await expect.poll(() => camera.filming).toBe(true);
  // The memory of the last code is kept in the component's state, which outlives the pause in
  // filming, so the same code coming back soon after is not reported twice.
  camera.show('A');
  expect(codes).toEqual(['A']);

  const hidden = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  await expect.poll(() => camera.filming).toBe(false);
  hidden.mockReturnValue('visible');
  document.dispatchEvent(new Event('visibilitychange'));
  await expect.poll(() => camera.filming).toBe(true);
});

test('a camera held by another application is taken as soon as it is free', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const camera = new MemoryCamera();
  camera.failure = 'busy';
  const { codes } = await scanner(camera);
  const notice = page.getByText('Caméra indisponible (caméra occupée)');
  await expect.element(notice).toBeVisible();
  camera.failure = null;
  // The scanner waits 5000 ms after a failure other than a refusal, so this step sets off the
  // second attempt.
  await vi.advanceTimersByTimeAsync(5000);
  // The notice goes at the first look of the camera, even one without a code.
  await expect.element(notice).not.toBeInTheDocument();
  camera.show('A');
  expect(codes).toEqual(['A']);
});
