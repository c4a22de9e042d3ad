import { X509Certificate } from 'node:crypto';
import { once } from 'node:events';
import http, { type IncomingMessage, type ServerResponse } from 'node:http';
import https from 'node:https';
import type { AddressInfo } from 'node:net';
import { deviceCalls } from './device_calls';
import { checkExposure, refuseForeignHost } from './guards';
import { pageFiles } from './page_files';
import { receivePush } from './push';
import { Refusal, sendJson } from './refusal';
import type { ShellSettings } from './settings';
import { trustSystemAuthorities } from './system_trust';

/** An hour for one request, in milliseconds: what is sent on a slow line ends when it falls silent, not before. */
const requestTimeout = 3_600_000;
/** How long a connection rests between two requests: on a slow line each new one costs a second. */
const keepAliveTimeout = 120_000;

export interface RunningShell {
  /** Where to open the page. */
  url: string;
  close(): Promise<void>;
}

/** Serves the page, and does for it what a browser won't. Fails with a French sentence when it must not start. */
export async function startShell(settings: ShellSettings): Promise<RunningShell> {
  checkExposure(settings);
  trustSystemAuthorities();
  const sendPageFile = await pageFiles(settings.pageFolder);
  const answerCall = deviceCalls(settings);

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    try {
      refuseForeignHost(request, settings.certificate);
      const path = request.url!.split('?')[0]!;
      if (path.startsWith('/device/')) await answerCall(path.slice('/device/'.length), request, response);
      else if (path.startsWith('/push/')) await receivePush(path.slice('/push/'.length), request, response);
      else await sendPageFile(path, request, response);
    } catch (failure) {
      if (!(failure instanceof Refusal)) console.error(failure);
      const { status, message } =
        failure instanceof Refusal ? failure : { status: 500, message: 'Erreur de l’appareil.' };
      sendJson(response, status, { message });
    }
  };

  const { certificate, key, address, port } = settings;
  const server =
    certificate && key
      ? https.createServer({ cert: certificate, key, requestTimeout, keepAliveTimeout }, answer)
      : http.createServer({ requestTimeout, keepAliveTimeout }, answer);
  server.listen(port, address);
  await once(server, 'listening');

  const bound = (server.address() as AddressInfo).port;
  return {
    url: new URL(`${certificate ? 'https' : 'http'}://${hostOf(settings)}:${bound}`).origin,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

/** Where people find the page: with a certificate, it answers under the names written there. */
function hostOf({ address, certificate }: ShellSettings): string {
  const names = certificate && new X509Certificate(certificate).subjectAltName;
  const name = names && /(?:DNS|IP Address):([^,]+)/.exec(names)?.[1];
  return name || (address.includes(':') ? `[${address}]` : address);
}
