import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

/** What a registration needs on paper. */
export interface PortalPieces {
  /** How many. */
  toSend?: unknown;
  /** `maxBytes` of a file. */
  limits?: unknown;
  /** A list of `yearLabel` and `pieces`. */
  registrations?: unknown;
}

export interface Piece {
  id?: unknown;
  code?: unknown;
  label?: unknown;
  /** "DEMANDEE", "MANQUANTE", "DEPOSEE", "VALIDEE", "REFUSEE". */
  status?: unknown;
  statusLabel?: unknown;
  required?: unknown;
  dueOn?: unknown;
  depositedAt?: unknown;
  receivedAt?: unknown;
  requestMessage?: unknown;
  refusalReason?: unknown;
  file?: unknown;
  canSend?: unknown;
}

export const portalPieces = (api: ServerVerbs) =>
  objectOf<PortalPieces>(api.get('/api/v1/academy/portal/pieces'));

export const portalPieceFile = (api: ServerVerbs, pieceId: string) =>
  api.file(path`/api/v1/academy/portal/pieces/${pieceId}/file`);

export const portalDepositPiece = (api: ServerVerbs, pieceId: string, file: object, operationId: string) =>
  objectOf(api.post(path`/api/v1/academy/portal/pieces/${pieceId}/deposit`, { file, operationId }));
