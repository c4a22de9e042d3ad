/*
 * Answers the calls the page makes to its device. A call passes the origin check first; the name
 * `settings` then hands out the secret, which the other calls must bring back in a header. Only
 * after that is the name looked up and the body received, and the chosen function writes the
 * response itself.
 */
import { randomBytes } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { carryRequest } from './carry_request';
import { refuseForeignPage, refuseWithoutSecret } from './guards';
import { givePushToken, passPushOn } from './push';
import { Refusal, sendJson } from './refusal';
import type { ShellSettings } from './settings';
import { receive, tellWhetherUnderWay } from './under_way';

/** Answers by itself, or throws a `Refusal`. */
type DeviceCall = (body: unknown, settings: ShellSettings, response: ServerResponse) => Promise<void>;

/** What the page may ask of the device: `POST /device/<name>` with a JSON body. */
const CALLS = new Map<string, DeviceCall>([
  ['request', carryRequest],
  ['under-way', tellWhetherUnderWay],
  ['push-token', givePushToken],
  ['push', passPushOn],
]);

export function deviceCalls(settings: ShellSettings) {
  // Drawn anew at each start, so a page loaded before a restart gets 401 until it asks for
  // `settings` again.
  const secret = randomBytes(32).toString('base64url');
  const scheme = settings.certificate ? 'https' : 'http';

  return async (name: string, request: IncomingMessage, response: ServerResponse): Promise<void> => {
    refuseForeignPage(request, scheme);
    if (name === 'settings') {
      const { directoryUrl, publisherDomain } = settings;
      sendJson(response, 200, { secret, directoryUrl, publisherDomain });
      return;
    }
    // Checked before the name, so a caller without the secret gets 401 even for an unknown call.
    refuseWithoutSecret(request, secret);
    const answer = CALLS.get(name);
    if (!answer) throw new Refusal(404, 'Cet appareil n’offre pas ce service.');
    await answer(await receive(request, response), settings, response);
  };
}
