/*
 * Runs the picker and the file opener in a real browser, with generated pictures in place of a
 * camera. A test first asks `browserPicker` for a file, then `choose` plays the person on the
 * input field that this put in the document, and only then is the promise awaited. The last test
 * catches the click on the download link and reads the copy through its address, before and after
 * the purge.
 */
import { expect, onTestFinished, test } from 'vitest';
import { ATTACHMENT_LIMIT, attachmentProblem } from '../files/attachment';
import { BrowserOpenedFiles } from './file_view_io';
import { browserPicker } from './picker';

/** Noise, the hardest thing to compress, as a photo of a modern phone is at its worst. */
async function noisyPhoto(width: number, height: number, type: string, name: string): Promise<File> {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d')!;
  const pixels = new Uint32Array(width * height);
  let seed = 1;
  // A seeded generator gives the same noise on every run. The `>>> 0` keeps the seed an unsigned
  // 32-bit number, and the `|` sets the top byte, which is the alpha on a little-endian machine,
  // so each pixel is opaque.
  for (let place = 0; place < pixels.length; place += 1) {
    seed = (Math.imul(seed, 1_664_525) + 1_013_904_223) >>> 0;
    pixels[place] = seed | 0xff000000;
  }
  context.putImageData(new ImageData(new Uint8ClampedArray(pixels.buffer), width, height), 0, 0);
  return new File([await canvas.convertToBlob({ type, quality: 0.9 })], name, { type });
}

/** Does what a person does in the chooser: takes a file, or leaves without one. */
function choose(file: File | null): HTMLInputElement {
  // The field must already be in the document, so call this after `takePhoto` or `pickFile`.
  // Awaiting their promise first would wait forever, since the event sent below is what settles
  // it.
  const field = document.querySelector<HTMLInputElement>('input[type=file]')!;
  if (file) {
    // A script can't build a `FileList` itself; a `DataTransfer` supplies one that the field
    // accepts.
    const held = new DataTransfer();
    held.items.add(file);
    field.files = held.files;
  }
  field.dispatchEvent(new Event(file ? 'change' : 'cancel'));
  return field;
}

test('a photo is taken with the rear camera and made small enough for every form', async () => {
  const file = await noisyPhoto(3000, 2000, 'image/jpeg', 'IMG.2025.jpeg');
  expect(file.size).toBeGreaterThan(ATTACHMENT_LIMIT);
  const taken = browserPicker.takePhoto();
  expect(choose(file).capture).toBe('environment');

  const photo = (await taken)!;
  expect(photo.filename).toBe('IMG.jpg');
  const image = await createImageBitmap(new Blob([photo.bytes], { type: 'image/jpeg' }));
  // The longer side comes down to 1600 and the other follows: 2000 × 1600 / 3000 = 1066.7, rounded
  // to 1067.
  expect([image.width, image.height]).toEqual([1600, 1067]);
});

test('a small photo keeps its size, and what is no image is refused', async () => {
  const picture = await noisyPhoto(40, 30, 'image/png', 'Capture.PNG');
  const small = browserPicker.takePhoto();
  choose(picture);
  const photo = (await small)!;
  expect(photo.filename).toBe('Capture.PNG');
  expect((await createImageBitmap(new Blob([photo.bytes]))).width).toBe(40);

  const broken = browserPicker.takePhoto();
  choose(new File(['pas une image'], 'photo.jpg', { type: 'image/jpeg' }));
  await expect(broken).rejects.toThrow('image illisible');
});

test('a chosen document is taken as it is, a heavy photo is made lighter, and leaving gives nothing', async () => {
  const document_ = browserPicker.pickFile();
  choose(new File(['%PDF-1.7'], 'Certificat médical.pdf', { type: 'application/pdf' }));
  const { filename, bytes } = (await document_)!;
  expect([filename, new TextDecoder().decode(bytes)]).toEqual(['Certificat médical.pdf', '%PDF-1.7']);

  const photo = await noisyPhoto(3000, 2000, 'image/jpeg', 'galerie.jpg');
  const heavy = browserPicker.pickFile();
  choose(photo);
  expect((await heavy)!.bytes.length).toBeLessThan(photo.size / 2);

  const left = browserPicker.pickFile();
  choose(null);
  expect(await left).toBeNull();
  // The field goes away even when nothing was chosen; one left behind would be the first that
  // `choose` finds next time.
  expect(document.querySelector('input[type=file]')).toBeNull();
});

test('a picture of any kind is made as light as the form wants it', async () => {
  const screenshot = await noisyPhoto(1080, 1400, 'image/png', 'Capture.png');
  // The second limit shows that the argument is obeyed, not just the usual limit.
  for (const max of [ATTACHMENT_LIMIT, 300_000]) {
    const picked = browserPicker.pickFile(max);
    choose(screenshot);
    const { filename, bytes } = (await picked)!;
    expect([filename, bytes.length <= max]).toEqual(['Capture.jpg', true]);
    // Rejects, and so fails the test, if the bytes got small by no longer being a readable
    // picture.
    await createImageBitmap(new Blob([bytes], { type: 'image/jpeg' }));
  }
});

test('a picture of a kind that forms refuse becomes a JPEG; what is neither picture nor PDF can’t be sent', async () => {
  const capture = await noisyPhoto(40, 30, 'image/webp', 'Capture.webp');
  const picked = browserPicker.pickFile();
  choose(capture);
  const { filename, bytes } = (await picked)!;
  // Every JPEG begins with the bytes FF D8, so the content has changed along with the name.
  expect([filename, [...bytes.subarray(0, 2)]]).toEqual(['Capture.jpg', [0xff, 0xd8]]);

  // Either the type or the extension is enough to pass as a PDF: the second file has no extension,
  // the third no type.
  for (const [name, type, sent] of [
    ['lettre.docx', 'application/msword', false],
    ['certificat', 'application/pdf', true],
    ['certificat.pdf', '', true],
  ] as const) {
    const other = browserPicker.pickFile();
    choose(new File(['x'], name, { type }));
    expect(attachmentProblem(await other) === null).toBe(sent);
  }
});

test('a file for another application is downloaded under a plain name, and taken back by the purge', async () => {
  const links: HTMLAnchorElement[] = [];
  const note = (event: Event) => {
    // Keeps the browser from really downloading. The link is removed right after its click, but
    // the list still holds it.
    event.preventDefault();
    links.push(event.target as HTMLAnchorElement);
  };
  document.addEventListener('click', note);
  onTestFinished(() => document.removeEventListener('click', note));

  const files = new BrowserOpenedFiles();
  const bytes = new TextEncoder().encode('a;b');
  await files.open({ bytes, fileName: 'Notes élève (1).csv', mimeType: 'text/csv' });
  // Each run of other characters becomes one underscore: the space and "é" together give one, and
  // so do the space and the bracket before the 1.
  expect(links[0]!.download).toBe('Notes_l_ve_1_.csv');
  expect(await (await fetch(links[0]!.href)).text()).toBe('a;b');

  await files.purge();
  await expect(fetch(links[0]!.href)).rejects.toThrow();
});
