import { randomBytes } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { json } from 'node:stream/consumers';
import { object, text } from '../src/core/server/readers';
import { Refusal, sendJson } from './refusal';
import type { ShellSettings } from './settings';

/*
 * The messaging service of the pages that this shell serves. A page asks for a token and gives it to its school
 * server, which then posts its messages to `/push/<token>`. Nothing outlives the shell: its next start gives new
 * tokens.
 */

interface Device {
  /** The page's open call, to which each message is written as a line. */
  page: ServerResponse | null;
  /** The last messages that came while no page listened. */
  waiting: string[];
}

const MOST_DEVICES = 10_000;
const MOST_WAITING = 20;
const LONGEST_MESSAGE = 10_000;

const devices = new Map<string, Device>();

export async function givePushToken(_: unknown, __: ShellSettings, response: ServerResponse): Promise<void> {
  const token = randomBytes(24).toString('base64url');
  devices.set(token, { page: null, waiting: [] });
  if (devices.size > MOST_DEVICES) devices.delete(devices.keys().next().value!);
  sendJson(response, 200, { token });
}

/** Stays open: every message is a line of the answer. */
export async function passPushOn(body: unknown, _: ShellSettings, response: ServerResponse): Promise<void> {
  const token = text(object(body).token);
  const device = devices.get(token);
  if (!device) throw new Refusal(404, 'Cet appareil n’est plus connu : demandez un nouveau jeton.');
  // Last in line to be forgotten.
  devices.delete(token);
  devices.set(token, device);
  device.page?.end();
  device.page = response;
  response.on('close', () => {
    if (device.page === response) device.page = null;
  });
  response.writeHead(200, { 'content-type': 'application/x-ndjson', 'cache-control': 'no-store' });
  response.flushHeaders();
  for (const line of device.waiting.splice(0)) response.write(line);
}

/** A school server's message: whoever knows the token may send. */
export async function receivePush(
  token: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  if (request.method !== 'POST') throw new Refusal(405, 'Seules les requêtes POST sont acceptées ici.');
  const device = devices.get(token);
  if (!device) throw new Refusal(404, 'Aucun appareil ne porte ce jeton.');
  if (!(Number(request.headers['content-length']) <= LONGEST_MESSAGE)) {
    throw new Refusal(413, 'Message trop long, ou de longueur inconnue.');
  }
  const message = await json(request).catch(() => {
    throw new Refusal(400, 'Message illisible.');
  });
  const line = `${JSON.stringify(message)}\n`;
  if (device.page) device.page.write(line);
  else device.waiting = [...device.waiting, line].slice(-MOST_WAITING);
  sendJson(response, 202, {});
}
