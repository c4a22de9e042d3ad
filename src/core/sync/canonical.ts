import { sha256Hex } from '../rules/digest';

/**
 * The texts whose digests the device and the school server compute alike, each on its own account: a change of one
 * character here makes the server refuse what the device sends, and the device refuse what the server sends.
 */

/** An operation as it is sent. */
export interface WireOperation {
  opId: string;
  seq: number;
  type: string;
  /** When it happened on the device, as `isoUtc` writes it. */
  deviceTime: string;
  authorUserId: string;
  payload: Record<string, unknown>;
}

export interface OperationBatch {
  clientId: string;
  batchId: string;
  sentAt: string;
  /** Operations waiting on the device, whoever recorded them. */
  pending: number;
  oldestPendingAt: string | null;
  appVersion: string;
  platform: string;
  /** `batchDigest` of the operations. */
  digest: string;
  operations: WireOperation[];
}

/** One thing kept for field work: the gate's point, a class, a badge. */
export interface ReferenceItem {
  key: string;
  /** SHA-256 of the data's `stableJson`. */
  hash: string;
  data: unknown;
}

export interface ReferenceReply {
  /** The reply replaces everything that the device holds. */
  full: boolean;
  upserts: ReferenceItem[];
  removals: string[];
  version: number | string;
  /** `referenceDigest` of the whole set once the reply is applied. */
  digest: string;
  scope?: unknown;
}

/** JSON without blanks, the keys of every object in code-unit order. */
export function stableJson(value: unknown): string {
  if (value === null || typeof value === 'string' || typeof value === 'boolean') return JSON.stringify(value);
  if (typeof value === 'number' && Number.isFinite(value)) return JSON.stringify(value);
  if (Array.isArray(value)) return `[${Array.from(value, (item) => stableJson(item)).join(',')}]`;
  const kind = Object.prototype.toString.call(value).slice('[object '.length, -1);
  if (kind !== 'Object') throw new TypeError(`Valeur non sérialisable : ${kind}`);
  const members = Object.entries(value as object).sort(([a], [b]) => (a < b ? -1 : 1));
  return `{${members.map(([key, member]) => `${JSON.stringify(key)}:${stableJson(member)}`).join(',')}}`;
}

/** The moment in UTC, always with three digits of milliseconds. */
export function isoUtc(moment: Date): string {
  return moment.toISOString();
}

/** Digest of a set of reference items, given the hash of each key. */
export function referenceDigest(hashes: ReadonlyMap<string, string>): string {
  const keys = [...hashes.keys()].sort();
  return sha256Hex(keys.map((key) => `${key}:${hashes.get(key)}`).join('\n'));
}

/** The six fields of an operation as its batch's digest covers them. */
export function operationLine(operation: WireOperation): string {
  const { opId, seq, type, deviceTime, authorUserId, payload } = operation;
  return [opId, seq, type, deviceTime, authorUserId, stableJson(payload)].join('|');
}

export function batchDigest(operations: readonly WireOperation[]): string {
  return sha256Hex(operations.map(operationLine).join('\n'));
}

/** What the reference data knows a badge by, so that no device holds the text of its QR code. */
export function qrHash(scanned: string): string {
  return sha256Hex(scanned.trim()).slice(0, 32);
}
