const TAKE_OVER_WAIT = 5_000;

/**
 * A newer version of the page waits on the device until nobody uses the old one: it takes over here. Otherwise a page
 * that is only ever reloaded would never change. `begins` is called before. Resolves where there is none, or where it
 * doesn't come.
 */
export async function openNewestPage(begins = () => {}): Promise<void> {
  // Where a browser may keep nothing, even this is refused.
  const registration = await navigator.serviceWorker?.getRegistration().catch(() => undefined);
  const waiting = registration?.waiting;
  if (!waiting) return;
  begins();
  const taken = await new Promise<boolean>((resolve) => {
    navigator.serviceWorker.addEventListener('controllerchange', () => resolve(true), { once: true });
    waiting.postMessage({ takeOver: true });
    // Better the old version than none.
    setTimeout(() => resolve(false), TAKE_OVER_WAIT);
  });
  if (taken) await reload();
}

/**
 * A version that takes over late may leave the page waiting for good for files that it asked of the last one. Until
 * `stayOnPage`, the page then opens anew; `leave` is called before.
 */
export function followNewestPage(leave: () => void): void {
  onTakeOver(() => {
    leave();
    void reload();
  });
}

/** The application is there, and would lose what is typed in it. */
export function stayOnPage(): void {
  onTakeOver(null);
}

/** One for the whole page: the script that sets it and the application share no module. */
function onTakeOver(then: (() => void) | null): void {
  if (navigator.serviceWorker) navigator.serviceWorker.oncontrollerchange = then;
}

let isReloading = false;

/** Never resolves. */
export async function reload(): Promise<void> {
  // A second one would begin the first again.
  if (!isReloading) location.reload();
  isReloading = true;
  await new Promise(() => {});
}
