/** Most forms take no more than this. */
export const ATTACHMENT_LIMIT = 1_500_000;

const MEBIBYTE = 1_048_576;

/** Messages, and the papers of a university's students, take this much. */
export const LARGE_ATTACHMENT_LIMIT = 5 * MEBIBYTE;

/** A file chosen or photographed, to send with a form. */
export class Attachment {
  readonly filename: string;
  readonly bytes: Uint8Array<ArrayBuffer>;
  /** Why no form sends it, however light it is. */
  readonly problem: string | null;

  constructor(filename: string, bytes: Uint8Array<ArrayBuffer>, problem: string | null = null) {
    this.filename = filename;
    this.bytes = bytes;
    this.problem = problem;
  }

  get sizeLabel(): string {
    return sizeText(this.bytes.length);
  }

  /** As files travel: inside the body of the request that carries them. */
  toJson(): { filename: string; contentBase64: string } {
    return { filename: this.filename, contentBase64: base64(this.bytes) };
  }
}

/** Stands in a form for the file that was chosen, until it is read and light enough: nothing is sent without it. */
export class ComingAttachment extends Attachment {
  constructor(filename: string) {
    super(filename, new Uint8Array(), `Préparation ${isPdf(filename) ? 'du document' : 'de la photo'}…`);
  }
}

/** 250 ko, or 2,3 Mo. */
export function sizeText(bytes: number): string {
  return bytes < 1_000_000 ? `${Math.ceil(bytes / 1000)} ko` : megabytes(bytes);
}

/** How large a file may be: 5 Mo, or 1,5 Mo. */
export function limitText(max: number): string {
  return max > 0 && max % MEBIBYTE === 0 ? `${max / MEBIBYTE} Mo` : megabytes(max);
}

/** What to tell about an attachment that is too big, or can't be sent at all; null when it may be sent. */
export function attachmentProblem(attachment: Attachment | null, max = ATTACHMENT_LIMIT): string | null {
  if (!attachment) return null;
  if (attachment.problem !== null || attachment.bytes.length <= max) return attachment.problem;
  return `Fichier trop lourd (${attachment.sizeLabel}) : ${limitText(max)} au maximum. Prenez une photo plutôt qu’un scan, ou choisissez un PDF plus léger.`;
}

/** Cameras name their photos as they like; one made lighter here is a JPEG. */
export function jpegName(name: string): string {
  return `${name.split('.')[0]}.jpg`;
}

export function isPng(name: string): boolean {
  return name.toLowerCase().endsWith('.png');
}

export function isPdf(name: string): boolean {
  return name.toLowerCase().endsWith('.pdf');
}

function megabytes(size: number): string {
  return `${(size / 1_000_000).toFixed(1).replace('.', ',')} Mo`;
}

function base64(bytes: Uint8Array): string {
  // In slices: a call takes no more than some 100,000 arguments.
  let binary = '';
  for (let start = 0; start < bytes.length; start += 32_768) {
    binary += String.fromCharCode(...bytes.subarray(start, start + 32_768));
  }
  return btoa(binary);
}
