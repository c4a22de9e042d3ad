import { newDevice } from '../e2e/device';
import { connect } from '../e2e/steps';

/**
 * Compressed bytes of all scripts that a new device loads up to its sign-in page, those in the page itself too. Only
 * the database engine's are left out.
 */
export async function firstScripts(url: string): Promise<number> {
  const device = await newDevice();
  try {
    const browser = await device.start();
    const page = await browser.newPage();
    await page.addInitScript(noteSignIn);
    await page.goto(url);
    await connect(page, 'palmiers');
    await page.getByTestId('username').waitFor();
    const loaded = await page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        // With the sign-in page there, the next ones load ahead.
        .filter(({ startTime }) => startTime <= performance.getEntriesByName('sign-in')[0]!.startTime)
        .map(({ name }) => name)
        .filter((name) => name.endsWith('.js') && !name.includes('/engine-')),
    );
    const sizes = await Promise.all([url, ...loaded].map(compressed));
    return sizes.reduce((sum, size) => sum + size, 0);
  } finally {
    await device.discard();
  }
}

function noteSignIn(): void {
  const watch = new MutationObserver(() => {
    if (!document.querySelector('[data-testid="username"]')) return;
    performance.mark('sign-in');
    watch.disconnect();
  });
  watch.observe(document, { childList: true, subtree: true });
}

/** As the device shell sends it: what the browser keeps by itself is no longer compressed. */
async function compressed(file: string): Promise<number> {
  const { headers } = await fetch(file, { method: 'HEAD', headers: { 'accept-encoding': 'br' } });
  return Number(headers.get('content-length'));
}
