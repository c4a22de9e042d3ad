/*
 * Drives the API client over a scripted network and checks both what is sent and what the caller
 * gets back. The real local-network wrapper stays in between, so redirects, retries and refusals
 * run through production code, and the recorded requests show how many times something really
 * left. Failures are compared by status and code: status 0 means that no usable answer came, any
 * other status is the server's own.
 */
import { describe, expect, it, vi } from 'vitest';
import { ScriptedClient } from '../../testing/scripted_client';
import { HttpFailure } from '../platform/platform';
import { type ApiOptions, BrindeloApi } from './api';
import type { ApiException } from './api_exception';
import { reference } from './endpoints/sync';
import { LocalNetworkClient } from './reseau_local';

const SCHOOL = 'http://192.168.1.10:8600';
const PAGE = { 'content-type': 'text/html; charset=utf-8' };

/**
 * The retry pause is set to zero so that a repeated read does not wait the usual 300 ms. Options
 * come last and may override any of these defaults.
 */
function apiOver(client: ScriptedClient, options: Partial<ApiOptions> = {}): BrindeloApi {
  return new BrindeloApi({
    client: new LocalNetworkClient(client),
    baseUrl: SCHOOL,
    retryDelay: 0,
    ...options,
  });
}

/**
 * Turns the expected rejection into a value to inspect. Both handlers sit in one `then`, so the
 * failure raised on an unexpected success is not caught by the second and still fails the test.
 */
function failureOf(request: Promise<unknown>): Promise<ApiException> {
  return request.then(
    () => expect.fail('the request succeeded'),
    (failure) => failure,
  );
}

describe('a JSON request', () => {
  it('carries the tokens, the encoded query and the body', async () => {
    const network = new ScriptedClient({ status: 200, body: { ok: true } });
    const api = apiOver(network, { token: 'jeton', deviceToken: 'portail' });

    expect(await api.get('/api/v1/x?old=1', { q: 'Élève à', page: '2' })).toEqual({ ok: true });
    await api.put('/api/v1/x', { note: 12 });

    // The given query replaces `old=1` instead of joining it.
    expect(network.requests[0]).toMatchObject({
      method: 'GET',
      url: `${SCHOOL}/api/v1/x?q=%C3%89l%C3%A8ve+%C3%A0&page=2`,
      headers: {
        'Content-Type': 'application/json',
        Accept: 'application/json',
        Authorization: 'Bearer jeton',
        'X-Device-Token': 'portail',
      },
    });
    expect(network.requests[1]).toMatchObject({ method: 'PUT', body: '{"note":12}' });
  });

  // The second row is announced as HTML but has no content, so it counts as an empty success and
  // not as a foreign page.
  it.each([
    ['an empty body', { status: 204 }],
    ['an empty body, announced as a page', { status: 200, headers: PAGE }],
    ['a body that is not JSON', { status: 200, body: 'fait' }],
  ])('gives no value for %s', async (_, answer) => {
    expect(await apiOver(new ScriptedClient(answer)).post('/x')).toBeNull();
  });

  // A status 200 alone does not prove that the school answered: a maintenance page in its place
  // must not make a write look saved. Such a page is treated as a transport failure, hence status
  // 0. An HTML document sent with a `content-disposition` is a real file and passes.
  it('takes no web page for the school’s agreement', async () => {
    const maintenance = { status: 200, headers: PAGE, body: '\n<!doctype html><h1>Maintenance</h1>' };
    const api = apiOver(new ScriptedClient(maintenance));
    for (const request of [api.post('/x'), api.put('/x'), api.delete('/x'), api.get('/x'), api.file('/x')]) {
      expect(await failureOf(request)).toMatchObject({ status: 0, code: 'UNREACHABLE' });
    }
    const lesson = {
      ...maintenance,
      headers: { ...PAGE, 'content-disposition': 'inline; filename=cours.html' },
    };
    expect(await apiOver(new ScriptedClient(lesson)).file('/x')).toMatchObject({ fileName: 'cours.html' });
  });

  // Without a readable object in the body, the code is built from the status and the details stay
  // null. Erasing the device's data needs the boolean `true`: the string 'true' in the third row
  // leaves `wipe` false.
  it.each([
    [{ status: 500 }, { code: 'HTTP_500', message: 'Erreur du serveur.', wipe: false, details: null }],
    [
      { status: 404, body: '[1]' },
      { code: 'HTTP_404', message: 'Requête refusée.', wipe: false, details: null },
    ],
    [
      { status: 409, body: { code: 'DEJA', message: 'Déjà fait.', wipe: 'true', remaining: 2 } },
      { code: 'DEJA', message: 'Déjà fait.', wipe: false, details: { remaining: 2 } },
    ],
    [
      { status: 403, body: { code: 'REVOKED', wipe: true } },
      { code: 'REVOKED', wipe: true },
    ],
  ])('turns the refusal %j into one error', async (answer, expected) => {
    expect(await failureOf(apiOver(new ScriptedClient(answer)).get('/x'))).toMatchObject({
      status: answer.status,
      ...expected,
    });
  });
});

describe('retries', () => {
  // Only reads are repeated, and at most once. A write that timed out may already have been
  // carried out, a live read is soon followed by another, and a file that timed out has already
  // waited long. A refused certificate would be refused again; it has its own code for JSON
  // requests but not for files.
  it.each([
    ['GET', 'refused', 2, 'UNREACHABLE'],
    ['GET', 'timeout', 2, 'UNREACHABLE'],
    ['GET', 'certificate', 1, 'CERT_UNTRUSTED'],
    ['POST', 'timeout', 1, 'UNREACHABLE'],
    ['POST', 'certificate', 1, 'CERT_UNTRUSTED'],
    ['LIVE', 'timeout', 1, 'UNREACHABLE'],
    ['FILE', 'other', 2, 'UNREACHABLE'],
    ['FILE', 'timeout', 1, 'UNREACHABLE'],
    ['FILE', 'certificate', 1, 'UNREACHABLE'],
  ] as const)('sends a %s that fails by "%s" %i time(s)', async (verb, kind, times, code) => {
    const network = new ScriptedClient(new HttpFailure(kind));
    const api = apiOver(network);
    const request = {
      GET: () => api.get('/x'),
      LIVE: () => api.direct('/x', undefined, 'live'),
      POST: () => api.post('/x'),
      FILE: () => api.file('/x'),
    }[verb];

    expect(await failureOf(request())).toMatchObject({ status: 0, code });
    expect(network.requests).toHaveLength(times);
  });

  it('recovers from one failure of a read', async () => {
    const network = new ScriptedClient(new HttpFailure('other'), { status: 200, body: [1] });
    expect(await apiOver(network).get('/x')).toEqual([1]);
  });

  // The limit follows the length of the JSON text: 90,000 characters plus the wrapping stay under
  // 100,000 and keep 12 s, while 5,000,000 raise it to 40 s. The last call has the long limit
  // without any large body.
  it('lets what is long pause for longer on its way', async () => {
    const network = new ScriptedClient({ status: 200, body: {} });
    const api = apiOver(network);
    await api.post('/x', { text: 'a'.repeat(90_000) });
    await api.post('/x', { file: 'a'.repeat(5_000_000) });
    await reference(api, 'appareil', 0);
    expect(network.requests.map((request) => request.timeout)).toEqual([12_000, 40_000, 40_000]);
  });
});

describe('the end of a session', () => {
  const over = { status: 401, body: { code: 'SESSION_EXPIRED' } };

  // Both rows have status 401, so `sessionExpired` is true for both, but only the codes that
  // declare the session over reach the callback.
  it.each([
    ['a session that is over', over, 1],
    ['another refusal of the same status', { status: 401, body: { code: 'MFA_REQUIRED' } }, 0],
  ])('is told once for %s, and the caller still fails', async (_, answer, calls) => {
    for (const request of ['get', 'file'] as const) {
      const onSessionEnded = vi.fn();
      const api = apiOver(new ScriptedClient(answer), { token: 'jeton', onSessionEnded });
      expect((await failureOf(api[request]('/x'))).sessionExpired).toBe(true);
      expect(onSessionEnded).toHaveBeenCalledTimes(calls);
    }
  });

  it('leaves a session alone that began after the request', async () => {
    const onSessionEnded = vi.fn();
    const api = apiOver(new ScriptedClient(over), { token: 'ancien', onSessionEnded });
    const late = failureOf(api.get('/x'));
    // The request noted its token synchronously when `get` was called, so this change comes after
    // it. On refusal 'ancien' differs from 'nouveau', and the new session is left open.
    api.token = 'nouveau';
    expect((await late).sessionEnded).toBe(true);
    expect(onSessionEnded).not.toHaveBeenCalled();
  });
});

describe('redirects', () => {
  const to = (location: string, status = 302) => ({ status, headers: { location } });

  // The port counts as well as the host: 9000 on the same machine is another service. A redirect
  // that is not followed comes back as the answer itself, hence the code HTTP_302, while the move
  // to https gets its own code and status 0.
  it.each([
    ['to https, which the device must approve first', 'https://192.168.1.10:8443/x', 'HTTPS_REQUIRED', 0],
    ['to another machine, which must not see the token', 'http://192.168.1.99:8600/x', 'HTTP_302', 302],
    ['to another service of the same machine', 'http://192.168.1.10:9000/x', 'HTTP_302', 302],
  ])('are not followed %s', async (_, location, code, status) => {
    const network = new ScriptedClient(to(location));
    const failure = await failureOf(apiOver(network, { token: 'jeton' }).get('/x'));
    expect(failure).toMatchObject({ code, status });
    expect(network.requests).toHaveLength(1);
  });

  it('are followed on the same server, with the token', async () => {
    const network = new ScriptedClient(to('/y?z=1', 307), { status: 200, body: 'null' });
    await apiOver(network, { token: 'jeton' }).get('/x');
    expect(network.requests[1]).toMatchObject({
      url: `${SCHOOL}/y?z=1`,
      headers: { Authorization: 'Bearer jeton' },
    });
  });

  it('end after five', async () => {
    const network = new ScriptedClient(to('/x'));
    expect((await failureOf(apiOver(network).get('/x'))).code).toBe('HTTP_302');
    // The first request plus five followed redirects. The sixth 302 is an answer and not a lost
    // connection, so the retry of reads does not start the chain again.
    expect(network.requests).toHaveLength(6);
  });

  // Following could carry out the write a second time or lose its body, so even a redirect within
  // the same server ends a POST.
  it('never repeat a write', async () => {
    const network = new ScriptedClient(to('/y'));
    expect((await failureOf(apiOver(network).post('/x', {}))).code).toBe('HTTP_302');
    expect(network.requests).toHaveLength(1);
  });
});
