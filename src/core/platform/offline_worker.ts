/*
 * Keeps the page's own files on the device, so that it opens without network, and at once on a slow one. The build
 * puts the list of its files in place of `__BUILD__`.
 */

interface Build {
  version: string;
  /** Every file of the page by its path, with those that it needs. */
  files: Record<string, string[]>;
}

/** What only service workers have, and the types of the page therefore leave out. */
interface WorkerEvent extends Event {
  waitUntil(work: Promise<unknown>): void;
  respondWith(answer: Promise<Response>): void;
  request: Request;
  data: { used?: string[]; takeOver?: boolean };
  notification: Notification;
}
interface Worker {
  registration: ServiceWorkerRegistration;
  addEventListener(name: string, listener: (event: WorkerEvent) => void): void;
  skipWaiting(): Promise<void>;
  clients: {
    claim(): Promise<void>;
    matchAll(which: { type: 'window' }): Promise<{ focus(): Promise<unknown> }[]>;
    openWindow(path: string): Promise<unknown>;
  };
}

declare const __BUILD__: Build;
const { version, files } = __BUILD__;
const worker = self as unknown as Worker;
const RETRY_MS = 2000;

/** A file's name without what the build adds to tell its versions apart. */
const stem = (path: string) => path.replace(/-[\w-]{8}(?=\.\w+$)/, '');

async function keptPaths(): Promise<string[]> {
  const names = await caches.keys();
  const requests = await Promise.all(names.map(async (name) => (await caches.open(name)).keys()));
  return requests.flat().map((request) => new URL(request.url).pathname);
}

/** What an older version kept under the same name is the same file. */
async function keep(path: string): Promise<void> {
  const cache = await caches.open(version);
  if (await cache.match(path)) return;
  const same = path === '/' ? undefined : await caches.match(path);
  await (same ? cache.put(path, same) : cache.add(path));
}

/** These files and all that they need, whatever the build has put it in. */
function complete(paths: string[], found = new Set<string>()): Set<string> {
  for (const path of paths) {
    if (found.has(path)) continue;
    found.add(path);
    complete(files[path]!, found);
  }
  return found;
}

/** The spaces that this device has used before must open offline in the new version too. */
async function install(): Promise<void> {
  const used = new Set((await keptPaths()).map(stem));
  const wanted = complete(Object.keys(files).filter((path) => path === '/' || used.has(stem(path))));
  await Promise.all([...wanted].map(keep));
}

async function activate(): Promise<void> {
  await worker.clients.claim();
  const outdated = (await caches.keys()).filter((name) => name !== version);
  await Promise.all(outdated.map((name) => caches.delete(name)));
}

/**
 * A page remembers for good that a script could not be loaded. It waits for the network instead, unless the next version
 * waits: that one comes only once nothing is asked of this one, whose files have gone from the network anyway.
 */
async function insist(request: Request): Promise<Response> {
  for (;;) {
    try {
      return await fetch(request);
    } catch (failure) {
      if (worker.registration.waiting) throw failure;
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    }
  }
}

async function answer(path: string, request: Request): Promise<Response> {
  const cache = await caches.open(version);
  const kept = await cache.match(path);
  if (kept) return kept;
  const fresh = await (path.endsWith('.js') ? insist(request) : fetch(request));
  // A full device must not keep the page from its file.
  if (fresh.ok) cache.put(path, fresh.clone()).catch(() => {});
  return fresh;
}

/** A touched notification brings the application to the front: by itself, a browser only puts it away. */
async function showPage(): Promise<void> {
  const [page] = await worker.clients.matchAll({ type: 'window' });
  await (page ? page.focus() : worker.clients.openWindow('/'));
}

worker.addEventListener('install', (event) => event.waitUntil(install()));
worker.addEventListener('activate', (event) => event.waitUntil(activate()));
worker.addEventListener('fetch', (event) => {
  const { origin, pathname } = new URL(event.request.url);
  // Everything else, the calls to the device first of all, goes its own way.
  const ours = origin === location.origin && event.request.method === 'GET' && pathname in files;
  if (ours) event.respondWith(answer(pathname, event.request));
});
worker.addEventListener('message', (event) => {
  const { used = [], takeOver } = event.data;
  if (takeOver) event.waitUntil(worker.skipWaiting());
  event.waitUntil(Promise.all(used.filter((path) => path in files).map(keep)));
});
worker.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(showPage());
});
