/*
 * Sends bodies to a real shell in pieces, to check how it limits the memory they take and ends
 * those that stall. `begin` announces a length and leaves the body unfinished, `call` completes
 * one, and `answerTo` reads the answer. The tests share one shell and its count of bytes, so
 * `afterEach` destroys what is still open to give the room back.
 */
import { once } from 'node:events';
import http, { type ClientRequest } from 'node:http';
import { json } from 'node:stream/consumers';
import { setTimeout as pause } from 'node:timers/promises';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { type RunningShell, startShell } from './serve';
import { defaultSettings } from './settings';
import { pageFolder } from './testing';

/**
 * Two of these fit in the 100,000,000 bytes for long calls and three don't: 78,000,000 against
 * 117,000,000. `SHORT` stays under the 100,000 that make a call long, so it may use all
 * 150,000,000.
 */
const LONG = 39_000_000;
const SHORT = 90_000;
const FULL = 'Trop d’envois sont en cours : réessayez dans un instant.';

let shell: RunningShell;
let secret: string;
const sending: ClientRequest[] = [];

/** Announces a body of that length, and brings the first bytes of it. */
function begin(length: number, bytes: number): ClientRequest {
  const headers = { origin: shell.url, 'x-device-secret': secret, 'content-length': length };
  const request = http.request(`${shell.url}/device/push-token`, { method: 'POST', headers, agent: false });
  // Without a listener, the error of a destroyed request would be thrown. JSON allows spaces
  // before a value, so a later `{}` still completes a valid body.
  request.on('error', () => {}).write(Buffer.alloc(bytes, ' '));
  sending.push(request);
  return request;
}

async function answerTo(request: ClientRequest) {
  const [answer] = await once(request, 'response');
  return { status: answer.statusCode, ...((await json(answer)) as object) };
}

/** A whole call of that length. */
function call(length: number) {
  const request = begin(length, length - 2);
  request.end('{}');
  return answerTo(request);
}

beforeAll(async () => {
  shell = await startShell({ ...defaultSettings, port: 0, pageFolder: await pageFolder() });
  const headers = { origin: shell.url };
  const welcome = await fetch(`${shell.url}/device/settings`, { method: 'POST', headers, body: '{}' });
  ({ secret } = await welcome.json());
});

afterEach(() => {
  vi.useRealTimers();
  for (const request of sending.splice(0)) request.destroy();
});

afterAll(() => shell.close());

it('keeps nobody out for hundreds of calls that announce a lot and bring nothing', async () => {
  const idle = Array.from({ length: 600 }, (_, place) => begin(place % 2 ? LONG : SHORT, 1));
  await Promise.all(idle.map((request) => once(request, 'socket')));
  expect(await call(LONG)).toMatchObject({ status: 200 });
  expect(await call(SHORT)).toMatchObject({ status: 200 });
});

it('refuses long calls once too much has come, also in their middle, and lets short ones through', async () => {
  const late = begin(LONG, 1);
  const unfinished = [1, 2].map(() => begin(LONG, LONG - 1));
  // Announced alone, it takes no room from those that still arrive.
  const announced = () => Promise.race([answerTo(begin(LONG, 1)), pause(500, 'let in')]);
  await expect.poll(announced).toMatchObject({ status: 503, message: FULL });
  // Let in while there was room, `late` is measured again at each piece: with about 78,000,000
  // taken, it is stopped some 22,000,000 bytes further on.
  late.end(Buffer.alloc(LONG - 1, ' '));
  expect(await answerTo(late)).toMatchObject({ status: 503, message: FULL });
  expect(await call(SHORT)).toMatchObject({ status: 200 });

  // The shell gives the room back only when it sees these connections close, hence the polling.
  for (const request of unfinished) request.destroy();
  await expect.poll(() => call(LONG)).toMatchObject({ status: 200 });
});

it('ends a body that hardly moves, and waits for one on a slow line', async () => {
  // The shell's watch runs in this process, so its interval is faked too; `setTimeout` stays real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const trickling = begin(SHORT, 1);
  const slow = begin(SHORT, 1);
  const ended = new Promise((resolve) => trickling.on('close', resolve));
  await expect.poll(() => vi.getTimerCount()).toBe(2);
  trickling.write('   ');
  slow.write(' '.repeat(2000));
  // A whole round trip, which gives both writes time to arrive before the clock moves. Then 3 new
  // bytes fall short of the 1000 asked for, and 2000 do not.
  await call(SHORT);
  vi.advanceTimersByTime(40_000);
  await ended;
  // 1 + 2000 + 2 + 87,997 bytes make the 90,000 announced.
  slow.end(`{}${' '.repeat(SHORT - 2003)}`);
  expect(await answerTo(slow)).toMatchObject({ status: 200 });
  expect(vi.getTimerCount()).toBe(0);
});
