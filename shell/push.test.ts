/*
 * Tries push messages from end to end, against one real shell that all the tests share. Pages
 * reach it through a stubbed `fetch` that adds their origin, while the school's posts use the real
 * one. Messages arrive some time after they are posted, so the tests poll for them, and each test
 * lets go of its tokens before the next begins.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { askShell } from '../src/core/platform/device_shell';
import { ShellPush } from '../src/core/platform/push_io';
import { type RunningShell, startShell } from './serve';
import { defaultSettings } from './settings';
import { pageFolder } from './testing';

/**
 * Kept before the stub is set: the stub calls it, and would otherwise call itself without end.
 */
const send = globalThis.fetch;
let shell: RunningShell;

beforeAll(async () => {
  // Port 0 lets the system choose a free one, so the address is known only from `shell.url`.
  shell = await startShell({ ...defaultSettings, port: 0, pageFolder: await pageFolder() });
  // What a browser adds to the calls of the page that this shell serves.
  vi.stubGlobal('fetch', (path: string, init: RequestInit) =>
    send(shell.url + path, { ...init, headers: { ...init.headers, origin: shell.url } }),
  );
});

afterAll(async () => {
  vi.unstubAllGlobals();
  await shell.close();
});

/** As a school server does. */
async function post(token: string, message: string): Promise<number> {
  return (await send(`${shell.url}/push/${token}`, { method: 'POST', body: message })).status;
}

/** An open page, and what it hears. */
async function page(lastToken: string | null = null) {
  const heard: unknown[] = [];
  const tokens: string[] = [];
  const push = new ShellPush();
  await push.start(
    { message: (message) => heard.push(message), tokenChanged: (token) => tokens.push(token) },
    lastToken,
  );
  return { push, heard, tokens };
}

test('a school’s messages reach the page that holds the token, until it lets go of it', async () => {
  const first = await page();
  const other = await page();
  const token = (await first.push.token())!;
  const otherToken = (await other.push.token())!;
  expect(await first.push.token()).toBe(token);

  expect(await post(token, '{"notification":{"title":"Absence à 8 h"}}')).toBe(202);
  await expect.poll(() => first.heard).toEqual([{ notification: { title: 'Absence à 8 h' } }]);

  await first.push.deleteToken();
  await post(token, '{"late":true}');
  await post(otherToken, '{}');
  // This message was posted after the late one. Once it has arrived, a late one still being
  // delivered would most likely have shown up too, so the count below is not simply taken too
  // early.
  await expect.poll(() => other.heard).toEqual([{}]);
  expect(first.heard).toHaveLength(1);
  await other.push.deleteToken();
});

test('messages wait for a page that is closed', async () => {
  // Takes a token without opening a page, so nobody is listening when the two messages are posted.
  const { token } = await (await askShell('push-token', {})).json();
  await post(token, '{"number":1}');
  await post(token, '{"number":2}');

  const { push, heard } = await page(token);
  await expect.poll(() => heard).toEqual([{ number: 1 }, { number: 2 }]);
  await push.deleteToken();
});

test('a page whose token the shell no longer knows takes a new one', async () => {
  // This shell never gave out such a token, just as if it had been restarted since.
  const { push, heard, tokens } = await page('before-the-restart');

  await expect.poll(() => tokens).toHaveLength(1);
  expect(await push.token()).toBe(tokens[0]);
  await post(tokens[0]!, '{}');
  await expect.poll(() => heard).toEqual([{}]);
  await push.deleteToken();
});

test('what is no message to a known device is refused', async () => {
  const { push } = await page();
  const token = (await push.token())!;

  expect(await post('unknown', '{}')).toBe(404);
  expect(await post(token, 'bonjour')).toBe(400);
  // Well-formed JSON of 10,002 bytes, quotes included: its length is what gets it refused, not its
  // syntax.
  expect(await post(token, JSON.stringify('x'.repeat(10_000)))).toBe(413);
  await push.deleteToken();
});
