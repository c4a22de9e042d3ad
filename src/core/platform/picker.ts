import { ATTACHMENT_LIMIT, Attachment, isPng, photoName } from '../files/attachment';
import type { FilePicker } from './platform';

/** Wide enough to read a photographed page, and light enough for every form. */
const PHOTO_SIDE = 1600;
const PHOTO_QUALITY = 0.7;

/** Chooses through the browser's own file field, which opens the camera on a phone. */
export const browserPicker: FilePicker = {
  async pickFile() {
    const file = await choose({ accept: '.pdf,.jpg,.jpeg,.png' });
    if (!file) return null;
    // An ordinary photo of the gallery is heavier than what forms take.
    if (file.type === 'image/jpeg' && file.size > ATTACHMENT_LIMIT) return photo(file);
    return new Attachment(file.name, new Uint8Array(await file.arrayBuffer()));
  },

  async takePhoto() {
    const file = await choose({ accept: 'image/*', capture: 'environment' });
    return file && photo(file);
  },
};

function choose(options: { accept: string; capture?: string }): Promise<File | null> {
  const field = Object.assign(document.createElement('input'), { type: 'file', hidden: true, ...options });
  // Some browsers forget a field that is not part of the page.
  document.body.append(field);
  return new Promise<File | null>((resolve) => {
    field.addEventListener('change', () => resolve(field.files?.[0] ?? null));
    field.addEventListener('cancel', () => resolve(null));
    field.click();
  }).finally(() => field.remove());
}

async function photo(file: File): Promise<Attachment> {
  const image = await createImageBitmap(file).catch(() => {
    throw new Error('image illisible.');
  });
  const scale = Math.min(1, PHOTO_SIDE / image.width, PHOTO_SIDE / image.height);
  const canvas = new OffscreenCanvas(Math.round(image.width * scale), Math.round(image.height * scale));
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  image.close();
  const type = isPng(file.name) ? 'image/png' : 'image/jpeg';
  const reduced = await canvas.convertToBlob({ type, quality: PHOTO_QUALITY });
  return new Attachment(photoName(file.name), new Uint8Array(await reduced.arrayBuffer()));
}
