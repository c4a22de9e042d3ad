import { bytesToHex } from '@noble/hashes/utils.js';

/**
 * A version-4 UUID in its usual lower-case hyphenated form. Made from random bytes because the browser offers its
 * own generator only to pages of a secure origin.
 */
export function uuid(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  return bytesToHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
}
