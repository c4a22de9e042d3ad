/*
 * Starts real shells in the test process and checks over the network what they answer and what
 * they refuse. `beforeAll` builds a page folder, then a shell on it, then fetches the secret that
 * calls to the device must carry. Many tests share those three; the ones that need other settings
 * go through `start` for a shell of their own. `ask` sends the requests with raw paths and
 * headers. Servers that did start gather in `running` and are closed at the end. The last tests
 * read settings alone and start nothing.
 */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import http, { type IncomingMessage } from 'node:http';
import https from 'node:https';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { type Certificate, createAuthority, issueCertificate } from '../tools/certificates';
import { certificateEnd } from './certificate_end';
import { type RunningShell, startShell } from './serve';
import { defaultSettings, readSettings, type ShellSettings } from './settings';
import { listen, pageFolder } from './testing';

/**
 * Holds shells and the plain servers of `listen` alike. A shell's `close` gives a promise and the
 * other's gives nothing; `await` takes both.
 */
const running: { close(): unknown }[] = [];
let folder: string;
let shell: RunningShell;
let secret: string;

/**
 * `settings` is spread last, so a test can replace the shared folder. Port 0 takes a free port,
 * and the shell's `url` tells which. When `startShell` rejects, nothing reaches `running`, so a
 * refused start leaves nothing to close.
 */
async function start(settings: Partial<ShellSettings>): Promise<RunningShell> {
  const started = await startShell({ ...defaultSettings, port: 0, pageFolder: folder, ...settings });
  running.push(started);
  return started;
}

interface Asked {
  status: number;
  headers: IncomingMessage['headers'];
  body: string;
}

/** Sends the path as it is written: browsers and `URL` would tidy it first. */
function ask(
  url: string,
  path: string,
  headers: Record<string, string> = {},
  body?: unknown,
): Promise<Asked> {
  const { protocol, hostname, port } = new URL(url);
  // Only `undefined` means GET: an empty object is still posted, as `{}`, which is how the
  // settings are asked for.
  const method = body === undefined ? 'GET' : 'POST';
  const options = { hostname, port, path, method, headers, agent: false as const, rejectUnauthorized: false };
  return new Promise((resolve, reject) => {
    const request = (protocol === 'https:' ? https : http).request(options, async (answer) =>
      resolve({ status: answer.statusCode!, headers: answer.headers, body: await text(answer) }),
    );
    request.on('error', reject);
    // Given whole to `end`, the body gets its `content-length` from Node unless a test sets one;
    // `receive` refuses a body of unknown length. For a GET, `JSON.stringify(undefined)` is
    // `undefined` and no body is sent.
    request.end(JSON.stringify(body));
  });
}

const wanted = (url: string) => ({ url, method: 'GET', headers: {}, timeout: 20_000 });
const withHeader = (name: string, value: string) => ({
  ...wanted('http://192.168.1.10'),
  headers: { [name]: value },
});

beforeAll(async () => {
  folder = await pageFolder();
  // Written before the shell starts: a test below deletes a folder under a running shell and still
  // expects the page, so a file added later can't be counted on.
  await mkdir(join(folder, 'assets'));
  await writeFile(join(folder, 'assets', 'engine-1a2b.wasm'), 'a'.repeat(10_000));
  shell = await start({});
  const welcome = await ask(shell.url, '/device/settings', { origin: shell.url }, {});
  secret = JSON.parse(welcome.body).secret;
});

afterAll(async () => {
  for (const { close } of running) await close();
});

describe('the page', () => {
  it('may run WebAssembly and workers, and no foreign script', async () => {
    const { status, headers } = await ask(shell.url, '/');
    expect(status).toBe(200);
    expect(headers['content-type']).toBe('text/html; charset=utf-8');
    expect(headers['content-security-policy']).toContain("script-src 'self' 'wasm-unsafe-eval';");
    expect(headers['cache-control']).toBe('no-cache');
    // The query is cut off before the file is looked up, so this is the same page with the same
    // tag.
    const again = await ask(shell.url, '/?source=icon', { 'if-none-match': headers.etag! });
    expect(again).toMatchObject({ status: 304, body: '' });
  });

  it('keeps for good, and receives packed, what the build names after its content', async () => {
    const packed = await ask(shell.url, '/assets/engine-1a2b.wasm', { 'accept-encoding': 'gzip, br' });
    expect(packed.headers).toMatchObject({
      'content-type': 'application/wasm',
      'cache-control': 'public, max-age=31536000, immutable',
      'content-encoding': 'br',
    });
    // Read from the header, because `ask` decodes bodies as text and would garble brotli. Ten
    // thousand equal letters pack far below 1000 bytes.
    expect(Number(packed.headers['content-length'])).toBeLessThan(1000);
    expect((await ask(shell.url, '/assets/engine-1a2b.wasm')).body).toHaveLength(10_000);
  });

  it('stays whole while a newer one is built in its place', async () => {
    // A folder of its own, since later tests still start shells on the shared one.
    const rebuilt = await pageFolder();
    const { url } = await start({ pageFolder: rebuilt });
    await rm(rebuilt, { recursive: true });
    expect((await ask(url, '/')).status).toBe(200);
  });

  it.each([
    '/../package.json',
    '/assets/../../package.json',
    '/%2e%2e/package.json',
    '//etc/passwd',
    '/assets',
  ])('has no file at %s', async (path) => expect((await ask(shell.url, path)).status).toBe(404));
});

describe('a call to the device', () => {
  // A function, like the headers in the rows below: tables are built while tests are collected,
  // before `beforeAll` has set `shell` and `secret`.
  const page = () => ({ origin: shell.url, 'x-device-secret': secret });

  it.each([
    ['under a foreign host name', 421, () => ({ ...page(), host: 'piege.example.org' })],
    ['from a foreign origin', 403, () => ({ ...page(), origin: 'https://piege.example.org' })],
    ['from another service of this machine', 403, () => ({ ...page(), origin: 'http://127.0.0.1:1' })],
    ['from no origin', 403, () => ({ 'x-device-secret': secret })],
    ['without the secret', 401, () => ({ origin: shell.url })],
    ['with too long a body', 413, () => ({ ...page(), 'content-length': '50000000' })],
    ['with an old secret', 401, () => ({ ...page(), 'x-device-secret': 'a'.repeat(secret.length) })],
  ])('is refused %s', async (_, status, headers) => {
    const answer = await ask(shell.url, '/device/request', headers(), wanted(shell.url));
    expect(answer.status).toBe(status);
    expect(JSON.parse(answer.body).message).toMatch(/\.$/);
  });

  // Origin and secret are good here, so it is the call itself that is refused. A refused header is
  // named in the spelling the page used. In the last row `undefined` makes `ask` send a GET, hence
  // 405.
  it.each([
    ['/device/request', 400, 'seules les adresses http et https', wanted('ftp://192.168.1.10/x')],
    ['/device/request', 400, 'seules les adresses http et https', wanted('file:///etc/passwd')],
    ['/device/request', 400, 'incomplète', { url: 'http://192.168.1.10' }],
    ['/device/request', 400, 'incomplète', { ...wanted('http://192.168.1.10'), method: 'CONNECT' }],
    ['/device/request', 400, 'En-tête refusé : Host', withHeader('Host', 'interne.ecole.lan')],
    ['/device/request', 400, 'En-tête refusé : content-length', withHeader('content-length', '0')],
    ['/device/inconnu', 404, 'n’offre pas ce service', {}],
    ['/device/request', 405, 'POST', undefined],
  ])('to %s is refused with %i', async (path, status, message, body) => {
    const answer = await ask(shell.url, path, page(), body);
    expect(answer.status).toBe(status);
    expect(JSON.parse(answer.body).message).toContain(message);
  });

  it('hands its secret to no foreign page', async () => {
    const answer = await ask(shell.url, '/device/settings', { origin: 'https://piege.example.org' }, {});
    expect(answer.status).toBe(403);
    expect(answer.body).not.toContain(secret);
  });
});

describe('a shell that serves other devices', () => {
  let certificate: Certificate;
  beforeAll(async () => {
    certificate = await issueCertificate(await createAuthority('École'), ['appli.ecole.lan']);
  });

  it('starts only with a certificate and a list of servers', async () => {
    const { cert, key } = certificate;
    const address = '0.0.0.0';
    await expect(start({ address })).rejects.toThrow('indiquez un certificat et sa clé');
    await expect(start({ address, certificate: cert })).rejects.toThrow('vont ensemble');
    await expect(start({ address, certificate: cert, key })).rejects.toThrow('serveurs scolaires joignables');
    await expect(start({ schools: ['ecole.lan'] })).rejects.toThrow('invalide : ecole.lan');
    await expect(start({ directoryUrl: 'annuaire.test' })).rejects.toThrow('commencer par https://');
  });

  it('says what is wrong with a certificate and its key', async () => {
    const { cert, key } = certificate;
    const other = await createAuthority('Ailleurs');
    await expect(start({ certificate: key, key: cert })).rejects.toThrow('sont inversés');
    await expect(start({ certificate: cert, key: other.key })).rejects.toThrow(
      'n’est pas celle du certificat',
    );
    await expect(start({ certificate: cert, key: 'clé' })).rejects.toThrow('illisible');
  });

  it('tells when its certificate ends, and that it has', () => {
    // Counts on certificates being issued for 365 days. This one was issued shortly before
    // `Date.now()` is read here, so a year and a second from now lies past its end.
    const year = 365 * 24 * 3_600_000;
    const day = new Date(Date.now() + year).toLocaleDateString('fr-FR', { dateStyle: 'long' });
    expect(certificateEnd(certificate.cert)).toBe(`certificat valable jusqu’au ${day}`);
    const later = new Date(Date.now() + year + 1000);
    expect(certificateEnd(certificate.cert, later)).toBe(`certificat expiré depuis le ${day}`);
  });

  it('answers under the name of its certificate, and reaches the listed servers alone', async () => {
    const school = await listen((_, response) => response.end('bonjour'));
    running.push(school);
    const { cert, key } = certificate;
    // Listed as people see it: a school that has moved to https.
    const schools = [`${school.url.replace('http:', 'https:')}/`];
    const { url } = await start({ address: '0.0.0.0', certificate: cert, key, schools });
    expect(url).toMatch(/^https:\/\/appli\.ecole\.lan:\d+$/);
    const local = url.replace('appli.ecole.lan', '127.0.0.1');
    const named = { host: 'appli.ecole.lan', origin: 'https://appli.ecole.lan' };

    expect((await ask(local, '/', { host: 'autre.ecole.lan' })).status).toBe(421);
    const welcome = await ask(local, '/device/settings', named, {});
    const page = { ...named, 'x-device-secret': JSON.parse(welcome.body).secret };
    // Goes to http although the list says https with a closing slash: both must count as the same
    // server.
    expect(await ask(local, '/device/request', page, wanted(`${school.url}/x`))).toMatchObject({
      body: 'bonjour',
    });
    // The school's address with another port is already off the list.
    const foreign = await ask(local, '/device/request', page, wanted('http://127.0.0.1:1/x'));
    expect(foreign.status).toBe(403);
  });
});

it('reads its settings from flags first, then from the environment', () => {
  const environment = {
    SHELL_PORT: '9000',
    SHELL_SCHOOLS: 'https://a.test, https://b.test',
    SHELL_ADDRESS: '::1',
  };
  // The flag's `0` beats 9000 and is not taken for absent, as `??` passes over null and undefined
  // alone. The rest falls through to the environment, where the list is split at commas and
  // trimmed.
  expect(readSettings(['--port', '0'], environment)).toMatchObject({
    port: 0,
    address: '::1',
    schools: ['https://a.test', 'https://b.test'],
  });
});

// 99999 is above 65535, the highest port there is. `--page` must not swallow the flag after it as
// its value.
it.each([
  [['--port', '99999'], 'Port invalide : 99999.'],
  [['--porte', '9000'], 'Option inconnue : --porte.'],
  [['--page', '--port', '9000'], 'Il manque une valeur après --page.'],
  [['9000'], 'Argument inattendu : 9000.'],
])('refuses %j with a sentence', (args, message) => {
  expect(() => readSettings(args, {})).toThrow(message);
});
