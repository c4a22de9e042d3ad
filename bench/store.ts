import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright';
import { browserPath } from '../tools/browser';
import { serveModule } from '../tools/module_page';

export interface DurableWrites {
  median: number;
  worst: number;
}

/** Milliseconds to record the roll call of 60 pupils until it is on the disk of a real browser. */
export async function recordRollCalls(): Promise<DurableWrites> {
  const server = await serveModule('bench/store_page.ts');
  const profile = await mkdtemp(join(tmpdir(), 'bench-store-'));
  // Without a profile of its own, the browser keeps files in memory, in another process.
  const browser = await chromium.launchPersistentContext(profile, { executablePath: await browserPath() });
  try {
    const page = await browser.newPage();
    await page.goto(server.address);
    const measured = await page.waitForFunction(() => window.rollCalls);
    return (await measured.jsonValue())!;
  } finally {
    await browser.close();
    await server.close();
    await rm(profile, { recursive: true, force: true, maxRetries: 5 });
  }
}
