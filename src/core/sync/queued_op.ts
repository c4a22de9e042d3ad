import { isObject, type JsonObject } from '../server/readers';
import type { WireOperation } from './canonical';

const OP_STATUSES = ['EN_ATTENTE', 'ACCEPTEE', 'DEJA_RECUE', 'CONFLIT', 'REFUSEE'] as const;
export type OpStatus = (typeof OP_STATUSES)[number];

/** A gate read, the roll call of a class, the roll call of a university session. */
export type OpType = 'POINTAGE' | 'APPEL' | 'APPEL_SEANCE';

/** An operation recorded on the device, with what the server said of it. */
export interface QueuedOp {
  seq: number;
  opId: string;
  type: OpType;
  authorUserId: string;
  deviceTime: string;
  label: string;
  payload: JsonObject;
  status: OpStatus;
  code: string | null;
  message: string | null;
  conflictRef: string | null;
  /** When the server's answer came; null before. */
  ackedAt: string | null;
}

/** The columns of the table `outbox` that are read back. */
export interface OutboxRow {
  seq: number;
  op_id: string;
  type: OpType;
  author_user_id: string;
  device_time: string;
  label: string;
  payload: string;
  status: string;
  code: string | null;
  message: string | null;
  conflict_ref: string | null;
  acked_at: string | null;
}

export function isOpStatus(text: string | null): text is OpStatus {
  return OP_STATUSES.includes(text as OpStatus);
}

/** An unknown status is one that the server has still to decide. */
export function statusOf(text: string): OpStatus {
  return isOpStatus(text) ? text : 'EN_ATTENTE';
}

export function queuedOp(row: OutboxRow): QueuedOp {
  const payload: unknown = JSON.parse(row.payload);
  if (!isObject(payload)) throw new TypeError(`The content of ${row.op_id} is not an object`);
  return {
    seq: row.seq,
    opId: row.op_id,
    type: row.type,
    authorUserId: row.author_user_id,
    deviceTime: row.device_time,
    label: row.label,
    payload,
    status: statusOf(row.status),
    code: row.code,
    message: row.message,
    conflictRef: row.conflict_ref,
    ackedAt: row.acked_at,
  };
}

export function wireOperation(operation: QueuedOp): WireOperation {
  const { opId, seq, type, deviceTime, authorUserId, payload } = operation;
  return { opId, seq, type, deviceTime, authorUserId, payload };
}
