import http, { type IncomingMessage, type ServerResponse } from 'node:http';
import https from 'node:https';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import type { HttpRequest } from '../src/core/platform/platform';
import { SilenceLimit } from '../src/core/platform/silence_limit';
import { isObject } from '../src/core/server/readers';
import { failureKind } from './failure_kind';
import { refuseForeignServer } from './guards';
import { Refusal, sendJson } from './refusal';
import type { ShellSettings } from './settings';

type Wanted = Omit<HttpRequest, 'signal' | 'url'> & { url: URL; trustedCa?: string };

/**
 * What a page may say to a school. How long its request is and which site it is for, the shell says itself: a second
 * request could otherwise hide in the first, or reach a site that is not served here.
 */
const METHODS = ['GET', 'POST', 'PUT', 'DELETE'];
const HEADERS = ['accept', 'authorization', 'content-type', 'x-device-token'];
/** The page counts the silence too, and hangs up by itself; this much later, it must have vanished. */
const GRACE = 5000;
const LONGEST_SILENCE = 600_000;
/** How much of a body is handed on at a time, in bytes. */
const PIECE = 65_536;
/** The system takes in megabytes before they leave: a body's last ones go unseen, at this rate on a slow line. */
const BYTES_PER_MILLISECOND = 20;
/** Slow networks need longer than Node's quarter of a second to try each address of a server. */
const agents = (keepAlive: boolean) => {
  const options = { keepAlive, autoSelectFamilyAttemptTimeout: 2000 };
  return { 'http:': new http.Agent(options), 'https:': new https.Agent(options) };
};
/** A kept connection may be closing as it is used again: a read is repeated then, a write must not be. */
const kept = agents(true);
const fresh = agents(false);

/**
 * Sends the page's request to a school server and gives back the answer as it comes: status and headers in the
 * header `x-answer`, then the body. A failure is told by its kind.
 */
export async function carryRequest(
  body: unknown,
  settings: ShellSettings,
  response: ServerResponse,
): Promise<void> {
  const wanted = readWanted(body);
  // The browser unpacks what the server packs.
  wanted.headers['accept-encoding'] = String(response.req.headers['accept-encoding'] ?? 'identity');
  refuseForeignServer(wanted.url, settings);
  const unseen = (wanted.body?.length ?? 0) / BYTES_PER_MILLISECOND;
  const silence = new SilenceLimit(wanted.timeout + unseen + GRACE);
  const pageLeft = new AbortController();
  response.on('close', () => {
    silence.stop();
    pageLeft.abort();
  });

  let answer: IncomingMessage;
  try {
    answer = await send(wanted, silence, AbortSignal.any([pageLeft.signal, silence.signal]));
  } catch (failure) {
    sendJson(response, 502, { kind: failure instanceof Error ? failureKind(failure) : failure });
    return;
  }
  response.writeHead(200, {
    'content-type': 'application/octet-stream',
    'cache-control': 'no-store',
    'x-answer': encodeURIComponent(JSON.stringify({ status: answer.statusCode, headers: flat(answer) })),
    ...(answer.headers['content-encoding'] && { 'content-encoding': answer.headers['content-encoding'] }),
  });
  if (wanted.headersOnly) {
    answer.destroy();
    response.end();
    return;
  }
  // An answer cut short leaves the page's own cut short, which is how the page learns of it.
  await pipeline(answer, (pieces) => listened(pieces, silence), response).catch(() => {
    dropIdleConnections();
    response.destroy();
  });
}

/** Hands the pieces on, and tells when one has gone. */
async function* listened(pieces: Iterable<Buffer> | AsyncIterable<Buffer>, silence: SilenceLimit) {
  for await (const piece of pieces) {
    yield piece;
    silence.heard();
  }
}

/** Rejects with the kind of the failure. */
function send(
  { url, method, headers, body, trustedCa }: Wanted,
  silence: SilenceLimit,
  signal: AbortSignal,
): Promise<IncomingMessage> {
  const secure = url.protocol === 'https:';
  const agent = (method === 'GET' ? kept : fresh)[secure ? 'https:' : 'http:'];
  return new Promise((resolve, reject) => {
    const options = { method, headers, agent, signal, ca: trustedCa };
    const outgoing = (secure ? https : http).request(url, options, resolve);
    // Node announces no length for the body of a deletion: the school would not read it.
    if (body !== undefined) outgoing.setHeader('content-length', Buffer.byteLength(body));
    outgoing.on('error', (error) => {
      dropIdleConnections();
      reject(failureKind(error, outgoing.socket));
    });
    Readable.from(listened(inPieces(body ?? ''), silence)).pipe(outgoing);
  });
}

function* inPieces(body: string) {
  const bytes = Buffer.from(body);
  for (let start = 0; start < bytes.length; start += PIECE) yield bytes.subarray(start, start + PIECE);
}

/** What breaks one connection, a change of network or a sleep, breaks those that lie idle: a retry must take none. */
function dropIdleConnections(): void {
  for (const { freeSockets } of Object.values(kept)) {
    for (const socket of Object.values(freeSockets).flat()) socket?.destroy();
  }
}

function readWanted(body: unknown): Wanted {
  const { url, method, headers, body: text, timeout, headersOnly, trustedCa } = isObject(body) ? body : {};
  if (typeof url !== 'string' || !URL.canParse(url) || !/^https?:$/.test(new URL(url).protocol)) {
    throw new Refusal(400, 'Adresse refusée : seules les adresses http et https sont transmises.');
  }
  if (typeof method !== 'string' || !METHODS.includes(method) || !isObject(headers) || !isWait(timeout)) {
    throw new Refusal(400, 'Demande incomplète ou mal formée.');
  }
  const refused = Object.keys(headers).find((name) => !HEADERS.includes(name.toLowerCase()));
  if (refused !== undefined) throw new Refusal(400, `En-tête refusé : ${refused}.`);
  return {
    url: new URL(url),
    method,
    headers: Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)])),
    body: typeof text === 'string' ? text : undefined,
    timeout,
    headersOnly: headersOnly === true,
    trustedCa: typeof trustedCa === 'string' ? trustedCa : undefined,
  };
}

function isWait(timeout: unknown): timeout is number {
  return typeof timeout === 'number' && timeout >= 0 && timeout <= LONGEST_SILENCE;
}

function flat({ headers }: IncomingMessage): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)]));
}
