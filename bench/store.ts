import { newDevice } from '../e2e/device';
import { serveModule } from '../tools/module_page';

/** Milliseconds to record the roll call of 60 pupils until it is on the disk of a real browser, many times over. */
export async function recordRollCalls(): Promise<number[]> {
  const server = await serveModule('bench/store_page.ts');
  const device = await newDevice();
  try {
    const browser = await device.start();
    const page = await browser.newPage();
    await page.goto(server.address);
    const measured = await page.waitForFunction(() => window.rollCalls);
    return (await measured.jsonValue())!;
  } finally {
    await device.discard();
    await server.close();
  }
}
