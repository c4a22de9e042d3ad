/**
 * What device and school both compute. Written here a second time on purpose: a school that borrowed the
 * application's own functions would agree with its mistakes.
 */
import type { JsonValue } from './json';

export function sha256(text: string): Promise<string> {
  return hashOf(new TextEncoder().encode(text));
}

/** Of a certificate (PEM), in groups that people compare. */
export async function fingerprint(certificate: string): Promise<string> {
  const body = atob(certificate.replace(/-----[^-]+-----|\s/g, ''));
  const hash = await hashOf(Uint8Array.from(body, (sign) => sign.charCodeAt(0)));
  return hash.toUpperCase().match(/.{4}/g)!.join(' ');
}

async function hashOf(bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', bytes);
  return [...new Uint8Array(digest)].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** JSON with sorted keys and no blank. */
export function canonicalText(value: JsonValue): string {
  if (Array.isArray(value)) return `[${value.map(canonicalText).join(',')}]`;
  if (value === null || typeof value !== 'object') return JSON.stringify(value);
  const members = Object.keys(value)
    .sort()
    .map((key) => `${JSON.stringify(key)}:${canonicalText(value[key]!)}`);
  return `{${members.join(',')}}`;
}

/** The digest of a whole set of reference items, from their keys and hashes. */
export function digestOfItems(hashes: Map<string, string>): Promise<string> {
  return sha256(
    [...hashes.keys()]
      .sort()
      .map((key) => `${key}:${hashes.get(key)}`)
      .join('\n'),
  );
}

export interface SentOperation {
  opId: string;
  seq: number;
  type: string;
  deviceTime: string;
  authorUserId: string;
  payload: { [key: string]: JsonValue };
}

export function digestOfOperations(operations: SentOperation[]): Promise<string> {
  const lines = operations.map(({ opId, seq, type, deviceTime, authorUserId, payload }) =>
    [opId, seq, type, deviceTime, authorUserId, canonicalText(payload)].join('|'),
  );
  return sha256(lines.join('\n'));
}

/** The form under which a badge's token stands in the reference data. */
export async function tokenHash(token: string): Promise<string> {
  return (await sha256(token.trim())).slice(0, 32);
}

/** The digit that makes a card number valid: from the right, every other digit counts twice. */
export function checkDigit(digits: string): number {
  const sum = [...digits].reverse().reduce((total, digit, position) => {
    const counted = position % 2 === 0 ? Number(digit) * 2 : Number(digit);
    return total + (counted > 9 ? counted - 9 : counted);
  }, 0);
  return (10 - (sum % 10)) % 10;
}

export function isCardNumber(text: string): boolean {
  const [, year, serial, digit] = /^B(\d{2})-(\d{7})-(\d)$/.exec(text) ?? [];
  return digit !== undefined && checkDigit(`${year}${serial}`) === Number(digit);
}
