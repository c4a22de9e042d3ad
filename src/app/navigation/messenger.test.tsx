/*
 * Checks the messenger both alone and through its host, with fake timers so that display times can
 * be tested to the millisecond. Messages are read from `current` or from the element with the
 * status role, and failures go through the `useSnack` object that `Screen` hands out.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page as browser } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ApiException } from '../../core/server/api_exception';
import { sight } from '../sight';
import { Messenger } from './messenger';
import { MessengerHost, useSnack } from './messenger_host';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/**
 * Set whenever `Screen` draws, and still usable after it has gone, which the test of late failures
 * relies on.
 */
let snack: ReturnType<typeof useSnack>;

function Screen() {
  snack = useSnack();
  return null;
}

/**
 * A locator looks the element up at each use, so one serves all the tests.
 */
const message = browser.getByRole('status');

test('the newest message replaces the others and stays for its own time', async () => {
  const messenger = new Messenger();
  await render(<MessengerHost messenger={messenger}>page</MessengerHost>);
  messenger.show('first', { seconds: 2 });
  vi.advanceTimersByTime(1500);
  messenger.show('second');
  await expect.element(message).toHaveTextContent('second');
  // With the 1500 ms before, this passes the first message's 2 seconds: its old timer must not
  // remove the second, which has the default 4 seconds.
  vi.advanceTimersByTime(3999);
  expect(messenger.current?.text).toBe('second');
  vi.advanceTimersByTime(1);
  expect(messenger.current).toBeNull();
  await expect.element(message).toBeEmptyDOMElement();
});

test('a message that comes while nobody looks is there at the return, for its time', () => {
  // `sight` is shared by the whole module, so it is restored even when a check fails.
  onTestFinished(() => sight.back());
  const messenger = new Messenger();
  sight.away();
  messenger.show('Séance non publiée');
  // A minute away uses up none of the 4 seconds, which begin at the return.
  vi.advanceTimersByTime(60_000);
  sight.back();
  vi.advanceTimersByTime(3999);
  expect(messenger.current?.text).toBe('Séance non publiée');
  vi.advanceTimersByTime(1);
  expect(messenger.current).toBeNull();
});

test('a failure shows its text for 7 seconds, but not when the session ended or the screen has gone', async () => {
  const messenger = new Messenger();
  const screen = await render(
    <MessengerHost messenger={messenger}>
      <Screen />
    </MessengerHost>,
  );
  snack.error(new ApiException(401, 'SESSION_EXPIRED', 'over'));
  expect(messenger.current).toBeNull();

  snack.error(new ApiException(500, 'HTTP_500', 'Serveur en panne.'));
  await expect.element(message).toHaveTextContent('Serveur en panne.');
  vi.advanceTimersByTime(6999);
  expect(messenger.current?.alert).toBe(true);

  // The pattern is anchored at both ends, so none of the exception's own text may remain.
  snack.error(new ApiException(0, 'UNREACHABLE', 'Serveur injoignable à l’adresse …'));
  await expect.element(message).toHaveTextContent(/^Pas de connexion : réessayez dans un instant\.$/);
  snack.error(new ApiException(500, 'HTTP_500', 'Serveur en panne.'), { plain: true });
  expect(messenger.current).toMatchObject({ text: 'Serveur en panne.', alert: false });
  // Emptied first, so that a message found at the end could only come from the late failure.
  messenger.clear();

  // Drawing the host without `Screen` unmounts it while the messenger goes on.
  await screen.rerender(<MessengerHost messenger={messenger}>other</MessengerHost>);
  snack.error(new Error('late'));
  expect(messenger.current).toBeNull();
});

test('a message too high for what a page’s own bar leaves begins in sight', async () => {
  // Small enough for the message to wrap over several lines with little height left.
  await browser.viewport(200, 240);
  const messenger = new Messenger();
  await render(
    <MessengerHost messenger={messenger}>
      <div data-bottom-bar="tall" />
    </MessengerHost>,
  );
  messenger.show('Pas de connexion : votre saisie est gardée, réessayez.');
  await expect.element(message).toHaveTextContent(/^Pas de connexion/);
  expect(message.element().firstElementChild!.getBoundingClientRect().top).toBeGreaterThanOrEqual(0);
});
