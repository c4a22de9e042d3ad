import type { HttpAnswer } from '../platform/platform';

/** A file received from the school server, or made of bytes kept on the device. */
export interface DownloadedFile {
  bytes: Uint8Array<ArrayBuffer>;
  fileName: string;
  mimeType: string;
  /** May only be read here: never handed to another application. */
  readOnly?: boolean;
}

/** Takes name and media type from the answer's headers. */
export function fileOfAnswer(answer: HttpAnswer, nameOf = fileName): DownloadedFile {
  return {
    bytes: answer.body,
    fileName: nameOf(answer.headers['content-disposition'] ?? ''),
    mimeType: answer.headers['content-type']?.split(';')[0] ?? 'application/pdf',
  };
}

function fileName(disposition: string): string {
  const encoded = /filename\*=UTF-8''([^;]+)/i.exec(disposition)?.[1];
  return encoded ? percentDecoded(encoded) : plainFileName(disposition);
}

/** The name as the print service gives it: never percent-encoded. */
export function plainFileName(disposition: string): string {
  return /filename="?([^";]+)"?/i.exec(disposition)?.[1] ?? 'document.pdf';
}

function percentDecoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
