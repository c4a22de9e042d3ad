/*
 * Lets one TCP port serve both http and https. A plain net server accepts each socket, looks at
 * its first byte and passes it to one of two servers that never listen themselves; both use the
 * same listener, so an answer doesn't depend on the protocol.
 */
import { once } from 'node:events';
import http from 'node:http';
import https from 'node:https';
import net, { type AddressInfo, type Socket } from 'node:net';
import { getRequestListener, type HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Certificate } from '../../tools/certificates';

export interface Listening {
  port: number;
  close(): void;
}

type Answer = (request: Request) => Promise<Response>;

/** What a connection over TLS begins with. */
const HANDSHAKE = 0x16;

/** Answers http and https on one port of this machine, as people type either. Port 0 takes a free one. */
export async function listen(answer: Answer, certificate: Certificate, port: number): Promise<Listening> {
  const listener = getRequestListener(
    async (request, env) => {
      const response = await answer(request);
      if (response.type !== 'error') return response;
      // An error response has no status to send, so the socket is cut and the adapter is told to
      // write nothing more.
      (env as HttpBindings).incoming.socket.destroy();
      return RESPONSE_ALREADY_SENT;
    },
    { overrideGlobalObjects: false },
  );
  const plain = http.createServer(listener);
  const secure = https.createServer(certificate, listener);
  const sockets = new Set<Socket>();
  const entrance = net.createServer((socket) => {
    sockets.add(socket);
    socket.on('close', () => sockets.delete(socket));
    socket.on('error', () => socket.destroy());
    socket.once('readable', () => {
      const first = socket.read(1) as Buffer | null;
      if (!first) return;
      // The byte is put back because the chosen server must parse the stream from its beginning.
      socket.unshift(first);
      (first[0] === HANDSHAKE ? secure : plain).emit('connection', socket);
    });
  });
  entrance.listen(port, '127.0.0.1');
  // Rejects if listening fails, for instance on a port in use, so the caller gets the error.
  await once(entrance, 'listening');
  return {
    port: (entrance.address() as AddressInfo).port,
    close: () => {
      entrance.close();
      // Closing the server only stops new connections; those still open would otherwise linger.
      for (const socket of sockets) socket.destroy();
    },
  };
}
