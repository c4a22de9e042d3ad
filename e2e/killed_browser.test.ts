/*
 * Checks that the store survives a browser that is killed in the middle of writing. Three sessions
 * run on one profile, and each opens the page that reports what it finds, then writes numbered
 * rows without end. What one session reported as on disk, the next one must find.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { chromium } from 'playwright';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { browserPath } from '../tools/browser';
import { serveModule } from '../tools/module_page';

const SWITCHES = ['--headless', '--no-sandbox', '--disable-gpu', '--remote-debugging-port=0', 'about:blank'];

let folder: string;
let server: Awaited<ReturnType<typeof serveModule>>;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'killed-browser-'));
  server = await serveModule('e2e/endless_writes.ts');
});

afterAll(async () => {
  await server.close();
  await rm(folder, { recursive: true, force: true, maxRetries: 5 });
});

test('a browser killed while it writes loses nothing that was on disk', async () => {
  let onDisk = 0;
  // The first session finds 0 and is killed after 30 or more; the second must then find at least
  // 30. The third is there to check what the second left.
  for (const writes of [30, 64, 1]) {
    const session = await writeThenKill(writes);
    expect(session.integrity).toBe('ok');
    expect(session.found).toBeGreaterThanOrEqual(onDisk);
    onDisk = session.onDisk;
  }
});

/** Opens the page on what the last session left, and kills the browser once it has written that many times. */
async function writeThenKill(writes: number) {
  const profile = `--user-data-dir=${join(folder, 'profile')}`;
  const browser = spawn(await browserPath(), [profile, ...SWITCHES], {
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  const exit = once(browser, 'exit');
  // If the page never reports what it found, -1 and the empty text fail the checks.
  const session = { found: -1, integrity: '', onDisk: 0 };
  try {
    const connection = await chromium.connectOverCDP(await debuggingAddress(browser.stderr));
    const page = await connection.contexts()[0]!.newPage();
    await page.exposeFunction('found', (found: number, integrity: string) => {
      Object.assign(session, { found, integrity });
    });
    await new Promise<void>((resolve, reject) => {
      page.on('pageerror', reject);
      page
        .exposeFunction('onDisk', (n: number) => {
          // May still rise between the decision to kill and the end of the browser. That is right,
          // as the page reports a row only after its flush.
          session.onDisk = n;
          if (n >= session.found + writes) resolve();
        })
        .then(() => page.goto(server.address))
        .catch(reject);
    });
  } finally {
    // Leaves the browser no time to finish or tidy up. It must have ended before the next session
    // opens the same profile.
    browser.kill('SIGKILL');
    await exit;
  }
  return session;
}

/**
 * The browser picks a free port and names it in its error output. If that output ends without an
 * address, the start has failed.
 */
async function debuggingAddress(output: NodeJS.ReadableStream): Promise<string> {
  for await (const line of createInterface(output)) {
    const address = /listening on (ws:\S+)/.exec(line)?.[1];
    if (address) return address;
  }
  throw new Error('The browser did not start.');
}
