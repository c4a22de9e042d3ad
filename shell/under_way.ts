import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { isObject, parseJson } from '../src/core/server/readers';
import { Refusal, sendJson } from './refusal';
import type { ShellSettings } from './settings';

/*
 * What pages have sent and what is not answered yet. All of it lies in memory, so there is a limit to it. The last part
 * of that room is for short calls: however many photos are on their way, a roll call still gets through.
 */

const ROOM = 150_000_000;
const ROOM_FOR_LONG = 100_000_000;
const LONG = 100_000;
/** Room for a message with several attachments, and an end to anything longer. */
const LONGEST_BODY = 40_000_000;
/** A page that sends nothing more for so long, in milliseconds, has gone. */
const LONGEST_PAUSE = 40_000;

const calls = new Set<unknown>();
let taken = 0;

/** The JSON body of a call, which counts as under way until it is answered. */
export async function receive(request: IncomingMessage, response: ServerResponse): Promise<unknown> {
  const length = Number(request.headers['content-length']);
  if (!(length <= LONGEST_BODY)) throw new Refusal(413, 'Envoi trop volumineux.');
  if (taken + length > (length > LONG ? ROOM_FOR_LONG : ROOM)) {
    throw new Refusal(503, 'Trop d’envois sont en cours : réessayez dans un instant.');
  }
  const call = request.headers['x-device-call'];
  taken += length;
  calls.add(call);
  response.on('close', () => {
    taken -= length;
    calls.delete(call);
  });
  request.setTimeout(LONGEST_PAUSE, () => request.destroy());
  const body = parseJson(await text(request).catch(() => null));
  request.setTimeout(0);
  if (!isObject(body)) throw new Refusal(400, 'Demande illisible.');
  return body;
}

/** Whether a call still goes on, for a page that has long heard nothing of it. */
export async function tellWhetherUnderWay(
  body: unknown,
  _: ShellSettings,
  response: ServerResponse,
): Promise<void> {
  sendJson(response, 200, { underWay: isObject(body) && calls.has(body.call) });
}
