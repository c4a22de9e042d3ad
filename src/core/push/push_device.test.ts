/*
 * Runs the real PushDevice and LocalReminders over in-memory messaging, secrets and notifications,
 * against a school that is little more than a map from token to person. Each test builds its own
 * set with device(), then drives it as the application would: onLogout before a session goes,
 * onLogin once another is there. Results are judged from both ends: the state that the device
 * reports, and whether a token still listed at the school lets a message through.
 */
import { describe, expect, test } from 'vitest';
import { MemoryNotifications, MemoryPush } from '../../testing/memory_notifications';
import { MemorySecrets } from '../../testing/memory_platform';
import { LocalReminders } from '../reminders/local_reminders';
import type { ServerVerbs } from '../server/api';
import { PushDevice } from './push_device';

/** What a school server does of push: it knows which person each token serves. */
class School {
  /**
   * Left unknown so that a test can answer something other than a boolean: status() accepts
   * nothing but a strict true.
   */
  offers: unknown = true;
  reachable = true;
  /** It does what it is asked, and nobody learns of it. */
  answersLost = false;
  /** Answers wait for it. */
  delay: Promise<void> = Promise.resolve();
  readonly subscribers = new Map<string, string>();

  api(person: string): ServerVerbs {
    // The order matters: reachable is read once the delay is over, and the work is done before
    // answersLost is looked at, so a lost answer still leaves its change in the map.
    const answer = async (work: () => unknown) => {
      await this.delay;
      if (!this.reachable) throw new Error('unreachable');
      const done = work();
      if (this.answersLost) throw new Error('unreachable');
      return done;
    };
    return {
      get: () => answer(() => ({ fcm: this.offers })),
      post: (_: string, { token }: { token: string }) => answer(() => this.subscribers.set(token, person)),
      delete: (_: string, { token }: { token: string }) => answer(() => this.subscribers.delete(token)),
    } as unknown as ServerVerbs;
  }
}

async function device() {
  const school = new School();
  const binding = new MemoryPush();
  const notifications = new MemoryNotifications();
  // The session callback reads this object at each call, so a change of person is seen without
  // building another PushDevice.
  const state = { person: 'ada' as string | null };
  const push = new PushDevice({
    binding,
    secrets: new MemorySecrets(),
    reminders: new LocalReminders(notifications),
    session: () => (state.person === null ? null : { api: school.api(state.person), account: state.person }),
  });
  await push.init();
  const open = async (person: string) => {
    state.person = person;
    await push.onLogin();
  };
  // The person is cleared only after onLogout, which reads the session to withdraw the token from
  // the server. Cleared first, the school would keep it.
  const leave = async ({ server = true, resume = true } = {}) => {
    await push.onLogout({ server, resume });
    state.person = null;
  };
  /** Whether a message that the school sends to this person reaches the device. */
  const reached = (person: string) =>
    [...school.subscribers].some(
      ([token, served]) => served === person && binding.send(token, { notification: {} }),
    );
  return { school, binding, notifications, state, push, open, leave, reached };
}

describe('with several accounts on the device', () => {
  test('messages are those of the account in use, and come back with it', async () => {
    const { school, push, open, leave, reached } = await device();
    await push.enable();

    // Leaving deletes ada's token and marks her to resume. Bao has no mark, so opening his account
    // subscribes nothing.
    await leave();
    await open('bao');
    expect([await push.status(), reached('ada')]).toEqual(['off', false]);
    await push.enable();
    expect([reached('ada'), reached('bao')]).toEqual([false, true]);

    // Ada's mark is found when she comes back, and the permission already granted lets onLogin
    // subscribe her again without a question.
    await leave();
    await open('ada');
    expect([await push.status(), reached('ada'), reached('bao')]).toEqual(['on', true, false]);
    expect([...school.subscribers.values()]).toEqual(['ada']);
  });

  test('an account that was never subscribed, or left for good, stays without messages', async () => {
    const { push, open, leave } = await device();
    // With no subscription stored, leaving returns before it writes a mark, so there is nothing to
    // bring back.
    await leave();
    await open('ada');
    expect(await push.status()).toBe('off');

    await push.enable();
    await leave({ resume: false });
    await open('ada');
    expect(await push.status()).toBe('off');

    await push.enable();
    await leave();
    // leave() has just marked ada; forget() removes that mark, which onLogin would otherwise have
    // followed.
    await push.forget('ada');
    await open('ada');
    expect(await push.status()).toBe('off');
  });

  test('a session that was lost leaves no messages to the next person', async () => {
    const { push, open, leave, reached } = await device();
    await push.enable();

    // No leave() here: the stored subscription is still ada's when bao opens. onLogin notices the
    // other account, marks ada and deletes the token, though the school still lists it.
    await open('bao');
    expect([await push.status(), reached('ada')]).toEqual(['off', false]);

    await leave();
    await open('ada');
    expect([await push.status(), reached('ada')]).toEqual(['on', true]);
  });

  test('without network, leaving still silences the account and coming back is only put off', async () => {
    const { school, push, open, leave, reached } = await device();
    await push.enable();
    school.reachable = false;

    // The token is deleted before the server is told, so the failed call changes nothing for the
    // device, and onLogout swallows the error.
    await leave();
    expect(reached('ada')).toBe(false);
    await open('ada');
    school.reachable = true;
    expect(await push.status()).toBe('off');

    // The earlier onLogin failed when it asked for the server's configuration, which left the mark
    // in place for this call to use.
    await push.onLogin();
    expect([await push.status(), reached('ada')]).toEqual(['on', true]);
  });

  test('leaving while messages are being switched on switches them off', async () => {
    const { school, binding, push, open, leave, reached } = await device();
    // Not awaited on purpose: enable() notes the count of departures, leave() raises it, and
    // enable() finds the difference when its turn comes and gives up.
    const tooLate = push.enable();
    await leave();
    expect(await tooLate).toBe('off');

    await open('ada');
    let answer = () => {};
    school.delay = new Promise((resolve) => {
      answer = resolve;
    });
    const enabling = push.enable();
    // Once a token exists, enable() is past its check of departures and waits for the school's
    // answer. Leaving must then queue behind it, find the finished subscription and withdraw it.
    await expect.poll(() => binding.current).not.toBeNull();
    const leaving = leave();
    answer();
    await Promise.all([enabling, leaving]);

    expect(reached('ada')).toBe(false);
  });
});

describe('switching messages on', () => {
  // The last two columns are what enable() returns and what status() says next. They differ
  // without a token, because status() looks only at the permission and the stored subscription.
  test.each([
    ['refused by the person', { answer: 'denied' }, 'blocked', 'blocked'],
    ['left undecided', { answer: 'default' }, 'off', 'off'],
    ['without a token from the service', { working: false }, 'unavailable', 'off'],
  ] as const)('%s sends nothing', async (_, service, result, state) => {
    const { school, binding, push } = await device();
    // Set after device(), so the binding has already started and the setting stays visible.
    Object.assign(binding, service);

    expect(await push.enable()).toBe(result);
    expect(await push.status()).toBe(state);
    expect(school.subscribers.size).toBe(0);
  });

  test('refused by the server is told, and leaves them off', async () => {
    const { school, binding, push } = await device();
    school.reachable = false;

    // The token was new, so the failed registration deletes it before passing the error on; hence
    // the null below.
    await expect(push.enable()).rejects.toThrow('unreachable');
    school.reachable = true;
    expect([await push.status(), binding.current]).toEqual(['off', null]);
  });

  test('is not offered by every school', async () => {
    const { school, push } = await device();
    school.offers = 'true';
    expect(await push.status()).toBe('serverInactive');
  });
});

test('switching messages off works without the server, which is told of as an error', async () => {
  const { school, push, reached } = await device();
  await push.enable();
  school.reachable = false;

  // The device withdraws first and tells the server next, so the error arrives when messages are
  // already off.
  await expect(push.disable()).rejects.toThrow('unreachable');
  school.reachable = true;
  expect([await push.status(), reached('ada')]).toEqual(['off', false]);
  // Nothing is stored any more, so the server is not called.
  expect(await push.disable()).toBe('off');
});

test('the subscription follows the token that the service changes, at once or when the network is back', async () => {
  const { school, binding, push, reached } = await device();
  await push.enable();

  binding.renew();
  // The move to the new token runs in the background with no promise to await. The new token is
  // registered before the old one is removed, so the map passes through two entries.
  await expect.poll(() => [...school.subscribers.keys()]).toEqual([binding.current]);
  expect(await push.status()).toBe('on');

  school.reachable = false;
  binding.renew();
  // The move failed and gave up the new token, but ada was marked before it was tried. This call
  // fails as well and keeps the mark for the next.
  await push.onLogin();
  school.reachable = true;
  await push.onLogin();
  expect([await push.status(), reached('ada')]).toEqual(['on', true]);
});

test('a change of token whose answer was lost brings nothing more once the account is left', async () => {
  const { school, binding, push, leave, reached } = await device();
  await push.enable();
  school.answersLost = true;

  binding.renew();
  // The school took the new token, but the lost answer stopped the move before the old one was
  // removed, so both are listed.
  await expect.poll(() => school.subscribers.size).toBe(2);
  await leave();
  expect(reached('ada')).toBe(false);
});

test('a message is shown with what it lacks filled in; one that announces nothing is not', async () => {
  const { binding, notifications, push } = await device();
  await push.enable();

  binding.send(binding.current!, { notification: { title: 'Absence', body: 'Zo est absent ce matin.' } });
  // A title that is not text and a missing body both fall back to the default words. The next
  // message has no notification at all and is dropped, so three messages give two alerts.
  binding.send(binding.current!, { notification: { title: 4 } });
  binding.send(binding.current!, { data: {} });

  expect([...notifications.shown.values()].map(({ title, body }) => [title, body])).toEqual([
    ['Absence', 'Zo est absent ce matin.'],
    ['TORQUELIN', 'Nouvelle information de votre établissement'],
  ]);
});
