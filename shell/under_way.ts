import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { isObject, parseJson } from '../src/core/server/readers';
import { Refusal, sendJson } from './refusal';
import type { ShellSettings } from './settings';

/*
 * What pages have sent and what is not answered yet. All of it lies in memory, so there is a limit to it. The last part
 * of that room is for short calls: however many photos are on their way, a roll call still gets through. Only what has
 * arrived takes room: announcing a lot and sending nothing keeps nobody out.
 */

const ROOM = 150_000_000;
const ROOM_FOR_LONG = 100_000_000;
const LONG = 100_000;
/** Room for a message with several attachments, and an end to anything longer. */
const LONGEST_BODY = 40_000_000;
/** A page that brings less than `FEWEST_BYTES` in so many milliseconds has gone, or was never one. */
const PATIENCE = 40_000;
const FEWEST_BYTES = 1000;

const calls = new Set<unknown>();
let taken = 0;

/** The JSON body of a call, which counts as under way until it is answered. */
export async function receive(request: IncomingMessage, response: ServerResponse): Promise<unknown> {
  const length = Number(request.headers['content-length']);
  if (!(length <= LONGEST_BODY)) throw new Refusal(413, 'Envoi trop volumineux.');
  const room = length > LONG ? ROOM_FOR_LONG : ROOM;
  refuseWithoutRoom(length, room);
  const call = request.headers['x-device-call'];
  calls.add(call);
  let arrived = 0;
  response.on('close', () => {
    taken -= arrived;
    calls.delete(call);
  });
  endWhenSlow(request);

  const counted = async function* () {
    for await (const piece of request.iterator({ destroyOnReturn: false })) {
      refuseWithoutRoom(piece.length, room);
      arrived += piece.length;
      taken += piece.length;
      yield piece;
    }
  };
  const body = await text(counted()).catch((failure) => {
    // Browsers read an answer once they have sent all: the rest is let in, and kept nowhere.
    request.resume();
    if (failure instanceof Refusal) throw failure;
    return null;
  });
  const read = parseJson(body);
  if (!isObject(read)) throw new Refusal(400, 'Demande illisible.');
  return read;
}

function refuseWithoutRoom(length: number, room: number): void {
  if (taken + length <= room) return;
  throw new Refusal(503, 'Trop d’envois sont en cours : réessayez dans un instant.');
}

function endWhenSlow(request: IncomingMessage): void {
  const { socket } = request;
  let before = socket.bytesRead;
  const watch = setInterval(() => {
    if (socket.bytesRead - before < FEWEST_BYTES) request.destroy();
    before = socket.bytesRead;
  }, PATIENCE);
  request.on('close', () => clearInterval(watch));
}

/** Whether a call still goes on, for a page that has long heard nothing of it. */
export async function tellWhetherUnderWay(
  body: unknown,
  _: ShellSettings,
  response: ServerResponse,
): Promise<void> {
  sendJson(response, 200, { underWay: isObject(body) && calls.has(body.call) });
}
