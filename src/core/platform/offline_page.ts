const TAKE_OVER_WAIT = 5_000;
const WORKER_WAIT = 5_000;

/**
 * A newer version of the page waits on the device until nobody uses the old one: it takes over here, before anything
 * is shown. Otherwise a page that is only ever reloaded would never change.
 */
export async function openNewestPage(): Promise<void> {
  const waiting = (await navigator.serviceWorker?.getRegistration())?.waiting;
  if (!waiting) return;
  const taken = await new Promise<boolean>((resolve) => {
    navigator.serviceWorker.addEventListener('controllerchange', () => resolve(true), { once: true });
    waiting.postMessage({ takeOver: true });
    // Better the old version than none.
    setTimeout(() => resolve(false), TAKE_OVER_WAIT);
  });
  if (!taken) return;
  location.reload();
  await new Promise(() => {});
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
