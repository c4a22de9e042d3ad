import { once } from 'node:events';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { pipeline } from 'node:stream/promises';
import { setTimeout as wait } from 'node:timers/promises';

/** What all connections get together, in bytes a millisecond: 400 kbit/s. */
const RATE = 50;
/** Until the first byte of an answer; once more to open a connection. */
const DELAY = 400;
/** Carried in turns, so that the connections share the network. */
const PIECE = 4096;

export interface SlowNetwork {
  /** The same page as at the address given, as a phone far from the next mast gets it. */
  url: string;
  close(): Promise<void>;
}

/** A way to a server that is slow for all that a browser sends, its service worker too. */
export async function slowNetwork(address: string): Promise<SlowNetwork> {
  const { hostname, port } = new URL(address);
  const open = new Set<Socket>();
  let freeAt = 0;

  async function* slowed(answers: AsyncIterable<Buffer>) {
    for await (const bytes of answers) {
      for (let at = 0; at < bytes.length; at += PIECE) {
        const piece = bytes.subarray(at, at + PIECE);
        const now = performance.now();
        freeAt = Math.max(freeAt, now) + piece.length / RATE;
        await wait(freeAt - now);
        yield piece;
      }
    }
  }
  async function* delayed(requests: AsyncIterable<Buffer>) {
    await wait(DELAY);
    for await (const bytes of requests) {
      await wait(DELAY);
      yield bytes;
    }
  }

  const server = createServer((browser) => {
    const target = connect(Number(port), hostname);
    for (const socket of [browser, target]) {
      open.add(socket);
      socket.once('close', () => open.delete(socket));
    }
    // Either side may hang up at any time.
    pipeline(browser, delayed, target).catch(() => {});
    pipeline(target, slowed, browser).catch(() => {});
  });
  server.listen(0, hostname);
  await once(server, 'listening');
  return {
    url: `http://${hostname}:${(server.address() as AddressInfo).port}`,
    close: async () => {
      for (const socket of open) socket.destroy();
      server.close();
      await once(server, 'close');
    },
  };
}
