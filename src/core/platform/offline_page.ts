import { openNewestPage, reload } from './newest_page';

const WORKER_WAIT = 5_000;

/** Whether another version has taken over from the one that this page was opened with. */
let isTakenOver = false;
let last = globalThis.navigator?.serviceWorker?.controller;
globalThis.navigator?.serviceWorker?.addEventListener('controllerchange', () => {
  // The first one of a device takes over from nobody.
  isTakenOver ||= last != null;
  last = navigator.serviceWorker.controller;
});

/**
 * For a page left open while its establishment updated it: whether the files of this version have gone, and the next
 * one is here. Asked once one of them could not be loaded, or has not come.
 */
export async function isOutdated(): Promise<boolean> {
  if (!import.meta.env.PROD) return false;
  if (isTakenOver) return true;
  // The service worker answers for its own version; it leaves this question to the network.
  if (!(await isGone('HEAD'))) return false;
  const registration = await navigator.serviceWorker?.getRegistration();
  await registration?.update().catch(() => {});
  const next = registration?.installing;
  if (next) await new Promise((resolve) => next.addEventListener('statechange', resolve, { once: true }));
  return registration?.waiting != null || isGone('GET');
}

/** Starts the next version in the place of an outdated one. Resolves only where that fails. */
export async function replacePage(): Promise<void> {
  await openNewestPage();
  // Another window may have changed the service worker already.
  if (isTakenOver || (await isGone('GET'))) await reload();
}

/** Whether this very script is no longer to be had. */
async function isGone(method: 'GET' | 'HEAD'): Promise<boolean> {
  const answer = await fetch(import.meta.url, { method, cache: 'no-store' }).catch(() => null);
  return answer?.status === 404;
}

/** Keeps on the device what the page has loaded so far, and what it loads from now on. Call it once all has started. */
export async function keepPageOffline(): Promise<void> {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  await navigator.serviceWorker.register('/service_worker.js');
  const { active } = await navigator.serviceWorker.ready;
  const observer = new PerformanceObserver((loaded) => {
    const paths = loaded.getEntries().map(({ name }) => new URL(name).pathname);
    // What is asked of a school goes by the device shell, and is no file of the page.
    const used = paths.filter((path) => !path.startsWith('/device/'));
    if (used.length > 0) active?.postMessage({ used });
  });
  observer.observe({ type: 'resource', buffered: true });
}

/** Whether the device keeps the code of that page. What is in memory alone is missing at the next start. */
export async function isKept(page: string): Promise<boolean> {
  try {
    const names = await caches.keys();
    const requests = await Promise.all(names.map(async (name) => (await caches.open(name)).keys()));
    return requests.flat().some(({ url }) => url.includes(`/${page}-`));
  } catch {
    // A private window may offer no caches, or refuse them.
    return false;
  }
}

/** Whether files that the device doesn't keep can be had now. */
export async function isServed(): Promise<boolean> {
  // The service worker leaves this question to the network.
  const answer = await fetch('/', { method: 'HEAD', cache: 'no-store' }).catch(() => null);
  return answer?.ok === true;
}

/**
 * A page remembers for good that the network refused a script; the service worker asks again instead. Resolves once it
 * is there, or is not to be waited for.
 */
export async function networkInsists(): Promise<void> {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  await Promise.race([
    navigator.serviceWorker.ready,
    new Promise((resolve) => setTimeout(resolve, WORKER_WAIT)),
  ]);
}
