import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import {
  type HttpAnswer,
  type HttpClient,
  HttpFailure,
  type HttpFailureKind,
  type Platform,
} from '../platform/platform';
import { ApiException } from './api_exception';
import { sendAndFollow } from './redirects';
import { LocalNetworkClient } from './reseau_local';
import { canonicalAddress } from './server_address';
import { unreachable } from './unreachable';

/** The establishment's own certificate authority, offered by a server that has moved to https. */
export interface CertificateProposal {
  pem: string;
  /** Compared by a person before the certificate is trusted. */
  fingerprint: string;
  httpsUrl: string;
}

const WAIT = 8000;
const CERTIFICATE = /-----BEGIN CERTIFICATE-----([A-Za-z0-9+/=\s]+)-----END CERTIFICATE-----/;
const FAILURE_NAMES: Record<HttpFailureKind, string> = {
  refused: 'connexion refusée',
  'no-route': 'aucun chemin réseau',
  'unknown-name': 'nom de serveur inconnu',
  timeout: 'pas de réponse',
  certificate: 'certificat non reconnu',
  other: 'connexion impossible',
};

/** Trusts the given authority alone (PEM), or the system's authorities when there is none. */
export function createServerClient(
  platform: Pick<Platform, 'createHttpClient'>,
  trustedCa: string | null,
): LocalNetworkClient {
  return new LocalNetworkClient(platform.createHttpClient(trustedCa));
}

/**
 * Finds out whether a server addressed in plain HTTP now wants https, and which certificate it then offers. Null when
 * there is nothing to approve.
 */
export async function probeHttpsUpgrade(
  client: HttpClient,
  address: string,
): Promise<CertificateProposal | null> {
  if (!address.startsWith('http://')) return null;
  const request = { method: 'GET', headers: {}, timeout: WAIT };
  const probe = await client
    .send({ ...request, url: `${address}/api/v1/auth/me`, headersOnly: true })
    .catch((failure: unknown) => {
      throw unreachable(address, failure);
    });
  const target = httpsTarget(probe);
  if (!target) return null;

  const download = await sendAndFollow(client, {
    ...request,
    url: `${address}/certificat/brindelo-ac.crt`,
  }).catch((failure: unknown) => {
    const name = FAILURE_NAMES[failure instanceof HttpFailure ? failure.kind : 'other'];
    throw new ApiException(0, 'UNREACHABLE', `Certificat du serveur non téléchargé (${name}).`);
  });
  if (download.status === 404) {
    throw new ApiException(
      404,
      'CERT_ABSENT',
      'Le serveur exige HTTPS mais ne propose aucun certificat à installer : saisissez son adresse en https://.',
    );
  }
  if (download.status !== 200) {
    throw new ApiException(download.status, 'CERT_ABSENT', 'Certificat du serveur indisponible.');
  }
  const received = new TextDecoder().decode(download.body);
  return {
    fingerprint: certificateFingerprint(received),
    // This came in clear: an authority that somebody added after the one whose fingerprint is compared stays out.
    pem: CERTIFICATE.exec(received)![0],
    httpsUrl: canonicalAddress(target, new URL(address).pathname),
  };
}

function httpsTarget({ status, headers }: HttpAnswer): URL | null {
  const location = headers.location ?? '';
  if (status < 300 || status > 399 || !URL.canParse(location)) return null;
  const target = new URL(location);
  return target.protocol === 'https:' ? target : null;
}

/** SHA-256 in sixteen groups of four signs, as people compare it. */
export function certificateFingerprint(pem: string): string {
  const digest = bytesToHex(sha256(pemToDer(pem))).toUpperCase();
  return digest.match(/.{4}/g)!.join(' ');
}

/** The bytes of the first certificate of a PEM text. */
function pemToDer(pem: string): Uint8Array {
  const body = CERTIFICATE.exec(pem)?.[1];
  try {
    if (body) return Uint8Array.from(atob(body.replace(/\s/g, '')), (sign) => sign.charCodeAt(0));
  } catch {
    // Base64 letters in an order that no encoder writes: no certificate either.
  }
  throw new ApiException(0, 'CERT_INVALID', 'Le fichier reçu n’est pas un certificat.');
}
