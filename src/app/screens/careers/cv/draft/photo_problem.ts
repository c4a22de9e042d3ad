import type { Attachment } from '../../../../../core/files/attachment';

export const PHOTO_LIMIT = 1_048_576;

/** Why a photo can't go on a CV; null when it can. */
export function photoProblem(photo: Attachment): string | null {
  if (!/\.(jpe?g|png)$/i.test(photo.filename)) return 'Format refusé : la photo doit être en JPEG ou PNG.';
  if (photo.bytes.length > PHOTO_LIMIT) return `Photo trop lourde (${photo.sizeLabel}) : 1 Mo au plus.`;
  return null;
}
