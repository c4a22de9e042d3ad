import { pdf } from './files';
import { file, type JsonObject, refuse } from './frame';
import type { JsonValue } from './json';

type Bytes = Uint8Array<ArrayBuffer>;

/** A file that belongs to a message, a lesson, a request. */
export interface Attachment {
  id: string;
  filename: string;
  /** Null when the school has lost it. */
  bytes: (() => Bytes | Promise<Bytes>) | null;
}

/** Of the file itself, before it is written in letters. */
const LARGEST = 1_500_000;

const TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
};

/** What somebody sends: `filename` and `contentBase64`. */
export function receive(sent: JsonValue, largest = LARGEST): Attachment {
  const { filename, contentBase64 } = sent as JsonObject;
  const text = typeof contentBase64 === 'string' ? atob(contentBase64) : '';
  if (typeof filename !== 'string' || text === '')
    refuse(400, 'FILE_INVALID', 'La pièce jointe est illisible.');
  if (text.length > largest) refuse(413, 'FILE_TOO_LARGE', 'La pièce jointe est trop lourde.');
  const bytes = Uint8Array.from(text, (sign) => sign.charCodeAt(0));
  return { id: crypto.randomUUID(), filename, bytes: () => bytes };
}

export async function hand(attachment: Attachment | undefined): Promise<Response> {
  if (!attachment?.bytes) refuse(404, 'NOT_FOUND', 'Ce fichier n’existe plus.');
  const { filename, bytes } = attachment;
  const extension = filename.split('.').at(-1)!.toLowerCase();
  return file(await bytes(), filename, TYPES[extension] ?? 'application/octet-stream');
}

/** Hands out a document of one page. */
export const handPage = (title: string, lines: string[], name = title): Response =>
  file(pdf(title, [lines]), `${name}.pdf`, 'application/pdf');

/** A page with its own name on it. */
export function sheet(id: string, filename: string): Attachment {
  return { id, filename, bytes: () => pdf(filename.replace(/\.pdf$/, ''), [['École d’entraînement']]) };
}
