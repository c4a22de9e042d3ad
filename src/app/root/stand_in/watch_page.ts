const LOOK_EVERY = 100;
/** Longer than a silent server is waited for: whatever still waits then must not hide the page for good. */
const PATIENCE = 20_000;

/**
 * Looks at the application's pages until `seen` has seen enough; `waits`: something there has nothing to show yet.
 * Returns what ends it.
 */
export function watchPage(
  seen: (pages: Element, waits: boolean) => boolean,
  giveUp: () => void = () => {},
): () => void {
  const late = Date.now() + PATIENCE;
  const look = setInterval(() => {
    const pages = document.querySelector('[data-root]');
    const waits = pages?.querySelector('[role=progressbar]:not([aria-valuenow])');
    if (pages && seen(pages, Boolean(waits))) return end();
    if (Date.now() < late) return;
    end();
    giveUp();
  }, LOOK_EVERY);
  const end = () => clearInterval(look);
  return end;
}
