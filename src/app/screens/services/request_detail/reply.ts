import type { RequestFile, ServiceRequest } from '../../../../core/server/endpoints/services';
import { objects, text } from '../../../../core/server/readers';
import { type Piece, sentPieces } from '../pieces';
import { sinceQuestion } from '../request_status';

/** What a family writes. */
export interface Reply {
  message: string;
  pieces: readonly Piece[];
}

export const NO_REPLY: Reply = { message: '', pieces: [] };

/** What the school gets. */
export interface SentReply {
  message: string | null;
  attachments: readonly { filename: string }[];
}

export const isEmpty = ({ message, pieces }: Reply): boolean =>
  message.trim() === '' && pieces.every(({ file }) => file === null);

export const sentReply = ({ message, pieces }: Reply): SentReply => ({
  message: message.trim() || null,
  attachments: sentPieces(pieces),
});

/**
 * Whether the school shows this reply to its last question, and not the one of another parent. Phones name all photos alike:
 * of those, only who sent them tells.
 */
export function isGiven(request: ServiceRequest, { message, attachments }: SentReply, userName: unknown) {
  const named = new Set(objects<RequestFile>(request.attachments).map(({ filename }) => filename));
  return (
    attachments.every(({ filename }) => named.has(filename)) &&
    sinceQuestion(request).some(
      ({ comment, actor }) =>
        text(comment).trim() === (message ?? '') && (attachments.length === 0 || actor === userName),
    )
  );
}

/** Whether what is written is what was sent, as far as a device that keeps no files can tell. */
export const isOf = ({ message, attachments }: SentReply, { message: written, pieces }: Reply): boolean =>
  written.trim() === (message ?? '') &&
  pieces.every(({ file }) => !file || attachments.some(({ filename }) => filename === file.filename));
