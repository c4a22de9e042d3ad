import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContext, chromium } from 'playwright';
import { browserPath } from '../tools/browser';

export interface Device {
  /** Opens the browser, on all that it kept. */
  start(): Promise<BrowserContext>;
  /** Closes the browser and throws away what it kept. */
  discard(): Promise<void>;
}

/**
 * A person's phone: its browser keeps its files on disk from one start to the next, as no browser does by default. An
 * older one may be named.
 */
export async function newDevice(older?: string): Promise<Device> {
  const profile = await mkdtemp(join(tmpdir(), 'device-'));
  // Asked for in any case: its libraries serve the older one too.
  const today = await browserPath();
  const executablePath = older ?? today;
  let browser: BrowserContext | undefined;
  return {
    start: async () => {
      const launch = () =>
        chromium.launchPersistentContext(profile, { executablePath, viewport: { width: 390, height: 844 } });
      // One start in a thousand ends by itself, on a machine that has much to do.
      browser = await launch().catch(launch);
      return browser;
    },
    discard: async () => {
      await browser?.close();
      await rm(profile, { recursive: true, force: true, maxRetries: 5 });
    },
  };
}
