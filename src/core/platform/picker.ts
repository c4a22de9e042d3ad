import { ATTACHMENT_LIMIT, Attachment, ComingAttachment, isPdf, isPng, jpegName } from '../files/attachment';
import type { FilePicker } from './platform';

/** Wide enough to read a photographed page. */
const PICTURE_SIDE = 1600;
const PICTURE_QUALITY = 0.7;
/** What is left of that side while a picture is still too heavy. */
const SMALLER = [0.7, 0.5];

/** Chooses through the browser's own file field, which opens the camera on a phone. */
export const browserPicker: FilePicker = {
  async pickFile(max = ATTACHMENT_LIMIT, onChosen) {
    // Phones offer other files all the same.
    const file = await choose({ accept: '.pdf,.jpg,.jpeg,.png' });
    if (!file) return null;
    const { name, type, size } = file;
    const taken = /\.(jpe?g|png)$/i.test(name);
    if (taken || type.startsWith('image/')) {
      onChosen?.(new ComingAttachment(jpegName(name)));
      // An ordinary picture of the gallery is heavier than what forms take.
      return taken && size <= wanted(max) ? attachment(name, file) : picture(file, wanted(max));
    }
    onChosen?.(new ComingAttachment(name));
    return attachment(name, file, isPdf(name) || type === 'application/pdf' ? null : OTHER_KIND);
  },

  async takePhoto(max = ATTACHMENT_LIMIT, onChosen) {
    const file = await choose({ accept: 'image/*', capture: 'environment' });
    if (!file) return null;
    onChosen?.(new ComingAttachment(jpegName(file.name)));
    return picture(file, wanted(max));
  },
};

const OTHER_KIND = 'Ce fichier ne peut pas être joint : choisissez un PDF ou une photo.';

/** A form may take more, the network is as slow. */
const wanted = (max: number) => Math.min(max, ATTACHMENT_LIMIT);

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

/** As sharp as `max` bytes allow. */
async function picture(file: File, max: number): Promise<Attachment> {
  const image = await createImageBitmap(file).catch(() => {
    throw new Error('image illisible.');
  });
  try {
    if (isPng(file.name)) {
      const exact = await draw(image, PICTURE_SIDE, 'image/png');
      if (exact.size <= max) return await attachment(file.name, exact);
    }
    let made = await draw(image, PICTURE_SIDE, 'image/jpeg');
    for (const part of SMALLER) {
      if (made.size > max) made = await draw(image, PICTURE_SIDE * part, 'image/jpeg');
    }
    return await attachment(jpegName(file.name), made);
  } finally {
    image.close();
  }
}

function draw(image: ImageBitmap, side: number, type: 'image/png' | 'image/jpeg'): Promise<Blob> {
  const scale = Math.min(1, side / image.width, side / image.height);
  const canvas = new OffscreenCanvas(Math.round(image.width * scale), Math.round(image.height * scale));
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  if (type === 'image/jpeg') {
    // What is transparent would turn black.
    context.fillStyle = '#FFFFFF';
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.convertToBlob({ type, quality: PICTURE_QUALITY });
}

async function attachment(name: string, content: Blob, problem?: string | null): Promise<Attachment> {
  return new Attachment(name, new Uint8Array(await content.arrayBuffer()), problem);
}
