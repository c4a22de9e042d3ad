/*
 * Runs the page's HTTP client against a real shell, which carries each request on to a school
 * server over local connections. `fetch` is replaced so that the client's calls reach the shell
 * chosen last with `openPage`; a test that chooses another one puts the first back in `finally`.
 * One school server, two authorities and one shell are shared, and the tests add servers that
 * answer slowly, badly or not at all. Whatever is opened goes into `cleanups`, which runs after
 * the last test.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { writeFile } from 'node:fs/promises';
import type { RequestListener } from 'node:http';
import type { Socket } from 'node:net';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout as pause } from 'node:timers/promises';
import tls from 'node:tls';
import { gzipSync } from 'node:zlib';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { allSent, createHttpClient } from '../src/core/platform/tls_client_io';
import { BrindeloApi } from '../src/core/server/api';
import { LocalNetworkClient } from '../src/core/server/reseau_local';
import { probeHttpsUpgrade } from '../src/core/server/server_trust';
import { type Certificate, createAuthority, issueCertificate } from '../tools/certificates';
import { startShell } from './serve';
import { defaultSettings } from './settings';
import { listen, pageFolder } from './testing';

const cleanups: (() => unknown)[] = [];
/**
 * Taken before `openPage` replaces the global one; the replacement would otherwise call itself.
 */
const send = globalThis.fetch;
/** Longer than a busy machine needs. */
const PATIENCE = 20_000;

let ours: Certificate;
/**
 * Signs nothing here: it is the authority that must not open the school.
 */
let foreign: Certificate;
/** A school server whose certificate comes from `ours`. */
let school: string;
/**
 * The address of the shared shell, to which tests return after using another.
 */
let page: string;

/** Acts as the page that this shell serves: browsers add its address, and its origin to every POST. */
function openPage(url: string): void {
  // The client asks for relative paths, which need the shell's address here. `origin` comes last,
  // so it wins over a header of that name.
  vi.stubGlobal('fetch', (path: string, init: RequestInit) =>
    send(new URL(path, url), { ...init, headers: { ...init.headers, origin: url } }),
  );
}

async function serve(answer: RequestListener, certificate?: Certificate): Promise<string> {
  const { url, close } = await listen(answer, certificate);
  // Registered at once, so the server is closed even if the test fails.
  cleanups.push(close);
  return url;
}

/**
 * With a null `trustedCa`, what the shell trusts by default decides.
 */
function get(url: string, trustedCa: string | null = null, timeout = PATIENCE, signal?: AbortSignal) {
  return createHttpClient(trustedCa).send({ method: 'GET', url, headers: {}, timeout, signal });
}

function apiOf(trustedCa: string | null): BrindeloApi {
  const client = new LocalNetworkClient(createHttpClient(trustedCa));
  return new BrindeloApi({ client, baseUrl: school, retryDelay: 0 });
}

beforeAll(async () => {
  [ours, foreign] = await Promise.all([createAuthority('École'), createAuthority('Ailleurs')]);
  // The certificate must name the address that the tests connect to, or even the right authority
  // would not be enough.
  const certificate = await issueCertificate(ours, ['127.0.0.1']);
  // The quotes belong to the answer: it is JSON, which the API client reads as the text bonjour.
  school = await serve((_, response) => response.end('"bonjour"'), certificate);
  // Port 0 lets the system pick a free one, so the address is known only once the shell has
  // started.
  const shell = await startShell({ ...defaultSettings, port: 0, pageFolder: await pageFolder() });
  cleanups.push(shell.close);
  page = shell.url;
  openPage(page);
});

afterAll(async () => {
  vi.unstubAllGlobals();
  for (const cleanup of cleanups) await cleanup();
});

it('trusts one authority alone when it is given one', async () => {
  expect(await apiOf(ours.cert).get('/')).toBe('bonjour');
  // Another authority, none, and text that is no certificate must all fail alike; the last must
  // not fall back on the default authorities.
  for (const trustedCa of [foreign.cert, null, 'ceci n’est pas un certificat']) {
    await expect(apiOf(trustedCa).get('/')).rejects.toMatchObject({ code: 'CERT_UNTRUSTED' });
  }
});

it('tells whoever asks for a school that is not served here, and whoever serves the page', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The test's own school is not in this list, so the shell must refuse to carry anything to it.
  const schools = ['https://ecole.example.org'];
  const shell = await startShell({ ...defaultSettings, port: 0, pageFolder: await pageFolder(), schools });
  cleanups.push(shell.close);
  openPage(shell.url);
  try {
    await expect(apiOf(null).get('/')).rejects.toMatchObject({
      code: 'UNREACHABLE',
      message: 'Ce serveur ne fait pas partie des établissements desservis ici.',
    });
    // Exactly one line is logged, and it names the refused address for whoever runs the shell.
    expect(log.mock.calls).toEqual([[expect.stringContaining(`${school}. Pour desservir`)]]);
  } finally {
    log.mockRestore();
    openPage(page);
  }
});

/** Newer versions of Node also tell which authorities are installed on the machine. */
const authorityLists = [
  'NODE_EXTRA_CA_CERTS',
  ...('setDefaultCACertificates' in tls ? ['SSL_CERT_FILE'] : []),
];

it.each(authorityLists)('trusts the authorities of %s otherwise, and those alone', async (variable) => {
  const folder = await pageFolder();
  const authorities = join(folder, 'authorities.pem');
  await writeFile(authorities, ours.cert);
  // Needs a process of its own, since Node reads such a variable when it starts.
  const shell = spawn(
    process.execPath,
    ['--import', 'tsx', 'shell/main.ts', '--port', '0', '--page', folder],
    {
      env: { ...process.env, [variable]: authorities },
      stdio: ['ignore', 'pipe', 'inherit'],
    },
  );
  cleanups.push(() => shell.kill());
  // The shell prints its address once it listens; the first output is enough to find the port it
  // was given.
  const [said] = await once(shell.stdout, 'data');
  openPage(/http:\S+/.exec(String(said))![0]);
  try {
    expect((await get(school)).status).toBe(200);
    // An authority given with the request replaces those of the variable, it does not add to them.
    await expect(get(school, foreign.cert)).rejects.toMatchObject({ kind: 'certificate' });
  } finally {
    openPage(page);
  }
});

it('shows a redirect to https, from a server that never ends its answer, and connects with what it offers', async () => {
  const old = await serve((request, response) => {
    if (request.url === '/certificat/brindelo-ac.crt') return response.end(ours.cert);
    // Written but never ended, so the probe has to act on the headers without waiting for the
    // rest.
    response.writeHead(302, { location: `${school}/api/v1/auth/me` }).write('…');
  });
  const proposal = await probeHttpsUpgrade(createHttpClient(null), old);
  // Only the origin of the redirect is kept; the path `/api/v1/auth/me` is dropped.
  expect(proposal?.httpsUrl).toBe(school);
  expect((await get(proposal!.httpsUrl, proposal!.pem)).status).toBe(200);
});

it('gives up on an answer that never ends, and hangs up when the page does', async () => {
  // Counted on the server's side, to show that giving up also closes the connection there and not
  // just in the page.
  const line = { taken: 0, hungUp: 0 };
  const endless = await serve((request, response) => {
    response.write('…');
    line.taken += 1;
    request.on('close', () => {
      line.hungUp += 1;
    });
  });
  // The server writes once and falls silent, so the one-second limit ends the request.
  await expect(get(endless, null, 1000)).rejects.toMatchObject({ kind: 'timeout' });
  await expect.poll(() => line).toEqual({ taken: 1, hungUp: 1 });

  const leaving = new AbortController();
  const cancelled = get(endless, null, PATIENCE, leaving.signal);
  // Waits until the server has the request, so that the abort meets an answer under way. The long
  // limit makes sure that the timeout is not what ends it.
  await expect.poll(() => line.taken).toBe(2);
  leaving.abort();
  await expect(cancelled).rejects.toMatchObject({ kind: 'other' });
  await expect.poll(() => line.hungUp).toBe(2);

  const client = createHttpClient(null);
  const request = { method: 'POST', url: endless, headers: {}, body: '{}', timeout: PATIENCE };
  const abandoned = client.send(request);
  await expect.poll(() => line.taken).toBe(3);
  // Closing the client abandons its pending requests in the same way as an abort does.
  client.close();
  await expect(abandoned).rejects.toMatchObject({ kind: 'other' });
  await expect.poll(() => line.hungUp).toBe(3);
});

it.each([
  ['GET', undefined],
  ['POST', 'a'.repeat(2_000_000)],
])(
  'lets a %s on a slow line last longer than its limit, as long as something moves',
  async (method, body) => {
    const timeout = 2000;
    const start = Date.now();
    // With a limit of 2000 ms the line keeps moving for 3000, so a limit on the total time would
    // fail here, while one on silence does not.
    const moves = () => Date.now() - start < 1.5 * timeout;
    const slow = await serve(async (request, response) => {
      // The large body arrives in pieces, each held for 250 ms until the time is up; the rest is
      // then read without a pause. A GET has no body and spends the time in the loop below.
      for await (const _ of request) if (moves()) await pause(250);
      while (moves()) {
        response.write('…');
        await pause(250);
      }
      response.end();
    });
    const answer = await createHttpClient(null).send({ method, url: slow, headers: {}, body, timeout });
    expect(answer.status).toBe(200);
    expect(Date.now() - start).toBeGreaterThan(timeout);
  },
);

it('tells once all that a school is to apply has been answered, whatever is still being read', async () => {
  // Keeps what ends each answer under its method, so the test decides which one finishes first.
  const held = new Map<string, () => void>();
  const slow = await serve(({ method }, response) => held.set(method!, () => response.end()));
  const client = createHttpClient(null);
  const reading = client.send({ method: 'GET', url: slow, headers: {}, timeout: PATIENCE });
  void client.send({ method: 'POST', url: slow, headers: {}, body: '{}', timeout: PATIENCE });
  await expect.poll(() => held.size).toBe(2);
  // While the POST is unanswered `allSent` must stay pending, so the pause of 200 ms wins the
  // race.
  const first = Promise.race([allSent().then(() => 'sent'), pause(200, 'waits')]);
  expect(await first).toBe('waits');
  held.get('POST')!();
  // The GET is still open at this point and is released only afterwards; if `allSent` waited for
  // it too, the test would hang.
  await allSent();
  held.get('GET')!();
  expect((await reading).status).toBe(200);
});

it('retries on a fresh connection when those that lay idle have died', async () => {
  const dead = new Set<Socket>();
  const open = new Set<Socket>();
  const sleeper = await serve(({ socket }, response) => {
    open.add(socket);
    // Closes without an answer, as a server does with a connection that it has given up.
    if (dead.has(socket)) socket.destroy();
    else setTimeout(() => response.end('"bonjour"'), 100);
  });
  const client = new LocalNetworkClient(createHttpClient(null));
  const api = new BrindeloApi({ client, baseUrl: sleeper, retryDelay: 0 });
  await Promise.all(['/1', '/2', '/3'].map((path) => api.get(path)));
  // Every idle connection is now dead, so a retry on another of them would fail as well; only a
  // new one can answer.
  for (const socket of open) dead.add(socket);
  expect(dead.size).toBe(3);
  expect(await api.get('/4')).toBe('bonjour');
});

it('gives a cut answer as a failure, and a stopped server as one that refuses', async () => {
  const cut = await serve((_, response) => {
    // Announces 100 bytes, sends the 3 of this character and cuts the line once they are written.
    // The client must not take that for a whole answer.
    response.writeHead(200, { 'content-length': '100' }).write('…', () => response.destroy());
  });
  await expect(get(cut)).rejects.toMatchObject({ kind: 'other' });

  // Opened and closed again, to get an address where nothing listens any more.
  const stopped = await listen(() => {});
  stopped.close();
  await expect(get(stopped.url)).rejects.toMatchObject({ kind: 'refused' });
});

it.each(['PUT', 'DELETE'])(
  'carries the body of a %s, packed answers and accented headers unharmed',
  async (method) => {
    const echo = await serve(async (request, response) => {
      const body = await text(request);
      // An accent, a percent sign and a quote are what a careless encoding of headers would change
      // on the way.
      response.writeHead(201, { 'content-encoding': 'gzip', 'x-name': 'é%"' });
      response.end(gzipSync(`${request.method} ${request.headers['x-device-token']} ${body}`));
    });
    const headers = { 'X-Device-Token': 'portail' };
    const request = { method, url: echo, headers, body: 'Élève', timeout: PATIENCE };
    const answer = await createHttpClient(null).send(request);
    expect(answer).toMatchObject({ status: 201, headers: { 'x-name': 'é%"' } });
    // The text shows the whole way: method, header and body reached the server, and the answer
    // came back unpacked with its accents.
    expect(new TextDecoder().decode(answer.body)).toBe(`${method} portail Élève`);
  },
);
