/*
 * Checks how the shell's settings outlive a visit and how a failed welcome is retried. Each
 * `openPage` loads a fresh copy of the module over a stubbed `fetch`, while the stubbed storage
 * lasts for the whole test, so two openings in one test act as two visits.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const settings = { directoryUrl: 'https://annuaire.test', publisherDomain: 'editeur.test' };

/** The page as it opens: nothing but its storage is left of the visit before. */
async function openPage(answer: () => Promise<Response>) {
  // `settings` and `welcome` live in the module's scope; without this reset the second visit would
  // reuse the first one's.
  vi.resetModules();
  vi.stubGlobal('fetch', vi.fn(answer));
  return import('./device_shell');
}

const welcoming = (members: object) => async () => Response.json({ secret: 's', ...members });
const offline = () => Promise.reject(new TypeError('Failed to fetch'));

beforeEach(() => {
  const values = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => values.get(key) ?? null,
    setItem: (key: string, value: string) => values.set(key, value),
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
});

it('remembers the settings for a visit without network, and takes new ones when the shell answers', async () => {
  const first = (await openPage(welcoming(settings))).shellSettings();
  // The returned object is filled in place once the shell answers, hence the polling.
  await expect.poll(() => first).toEqual(settings);
  expect((await openPage(offline)).shellSettings()).toEqual(settings);

  const moved = { ...settings, directoryUrl: 'https://autre.test' };
  const current = (await openPage(welcoming(moved))).shellSettings();
  await expect.poll(() => current).toEqual(moved);
  expect((await openPage(offline)).shellSettings()).toEqual(moved);
});

it('tries again to be recognised after a first call without network', async () => {
  // Used up in order: the failed welcome, its retry, then the request itself.
  const answers = [offline, welcoming(settings), async () => new Response('carried')];
  const { askShell } = await openPage(() => answers.shift()!());
  await expect(askShell('request', {})).rejects.toMatchObject({ kind: 'no-route' });
  expect(await (await askShell('request', {})).text()).toBe('carried');
});
