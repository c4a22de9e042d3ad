import { readFile, writeFile } from 'node:fs/promises';
import { chromium } from 'playwright';
import { browserPath } from './browser.ts';

/**
 * Paints each drawing named on the command line as a picture beside it, which phones show faster than the drawing:
 * `npx tsx tools/picture.ts src/assets/famille/*.svg`
 */
const browser = await chromium.launch({ executablePath: await browserPath() });
const page = await browser.newPage();
for (const file of process.argv.slice(2)) {
  const drawing = (await readFile(file)).toString('base64');
  const painted = await page.evaluate(async (address) => {
    const image = new Image();
    image.src = address;
    await image.decode();
    const canvas = document.createElement('canvas');
    [canvas.width, canvas.height] = [image.naturalWidth, image.naturalHeight];
    canvas.getContext('2d')!.drawImage(image, 0, 0);
    return canvas.toDataURL('image/webp', 0.7);
  }, `data:image/svg+xml;base64,${drawing}`);
  await writeFile(file.replace(/svg$/, 'webp'), Buffer.from(painted.split(',')[1]!, 'base64'));
}
await browser.close();
