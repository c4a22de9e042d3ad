/*
 * Runs the real start command as a child process, opens the page it announces in Chromium, and
 * reaches a school through the shell behind that page. The process and the browser are kept in
 * module variables, so the clean-up after the test can end both even when an expectation fails
 * midway.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';
import { type Browser, chromium } from 'playwright';
import { afterEach, expect, test } from 'vitest';
import { browserPath } from '../tools/browser';

let started: ChildProcess | undefined;
let browser: Browser | undefined;

afterEach(async () => {
  await browser?.close();
  // The negative number addresses the whole process group, so what npm launched dies too; exitCode
  // stays null while npm runs.
  if (started?.pid && started.exitCode === null) process.kill(-started.pid, 'SIGKILL');
});

/** Runs the start command on free ports until it has said where the page is. */
async function start(): Promise<string> {
  const command = ['start', '--', '--port', '0', '--schools-port', '0'];
  started = spawn('npm', command, { detached: true, stdio: ['ignore', 'pipe', 'inherit'] });
  for await (const line of createInterface(started.stdout!)) {
    const url = /^Ouvrez (\S+)/.exec(line)?.[1];
    if (url) return url;
  }
  throw new Error('The start command ended without opening the page.');
}

interface ShellCall {
  name: string;
  body: object;
  secret: string;
}

/** Runs in the page: what the shell answers there. */
async function askShell({ name, body, secret }: ShellCall): Promise<Record<string, string>> {
  const headers = { 'content-type': 'application/json', 'x-device-secret': secret };
  // Playwright runs this function inside the page, so it can use only its argument and browser
  // globals, and the path resolves against the page's address.
  const answer = await fetch(`/device/${name}`, { method: 'POST', headers, body: JSON.stringify(body) });
  return answer.json();
}

test('one command opens a page that reaches a school by its code, and Ctrl+C stops it all', async () => {
  const url = await start();
  browser = await chromium.launch({ executablePath: await browserPath() });
  const page = await browser.newPage();
  await page.goto(url);
  const { directoryUrl, secret } = await page.evaluate(askShell, { name: 'settings', body: {}, secret: '' });
  const read = (address: string) => {
    const body = { method: 'GET', url: address, headers: {}, timeout: 5000 };
    return page.evaluate(askShell, { name: 'request', body, secret: secret! });
  };
  const school = await read(`${directoryUrl}/api/v1/annuaire/palmiers`);
  expect(await read(`${school.url}/api/v1/health`)).toEqual({ status: 'ok', edition: 'SCOLAIRE' });

  // Ctrl+C in a terminal signals the whole foreground group; the detached child leads its own
  // group, which gets the same signal here.
  process.kill(-started!.pid!, 'SIGINT');
  await once(started!, 'exit');
  await expect(fetch(url)).rejects.toThrow();
}, 120_000);
