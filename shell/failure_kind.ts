import type { Socket } from 'node:net';
import type { HttpFailureKind } from '../src/core/platform/platform';

const KINDS: Record<string, HttpFailureKind> = {
  ECONNREFUSED: 'refused',
  EHOSTUNREACH: 'no-route',
  EHOSTDOWN: 'no-route',
  ENETUNREACH: 'no-route',
  ENETDOWN: 'no-route',
  EADDRNOTAVAIL: 'no-route',
  ENOTFOUND: 'unknown-name',
  EAI_AGAIN: 'unknown-name',
  ETIMEDOUT: 'timeout',
};

/** Says why a request got no answer, in the few words that the page knows. */
export function failureKind(error: NodeJS.ErrnoException, socket?: Socket | null): HttpFailureKind {
  const code = error.code ?? '';
  if (error.cause instanceof DOMException && error.cause.name === 'TimeoutError') return 'timeout';
  // A certificate that does not pass leaves its reason on the socket; a broken handshake has only its code.
  const refused = socket && 'authorizationError' in socket && socket.authorizationError;
  if (refused || /^(EPROTO|ERR_SSL_|ERR_TLS_|ERR_OSSL_)/.test(code)) return 'certificate';
  return KINDS[code] ?? 'other';
}
