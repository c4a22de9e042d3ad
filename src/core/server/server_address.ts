import { ApiException } from './api_exception';
import { cleartextAllowed } from './reseau_local';

const INVALID = 'Adresse du serveur invalide (ex. 192.168.1.10:3000 ou ecole.example.org).';

/** Turns what was typed, scanned or looked up into the one form of a server address that is stored. */
export function normalizeServerUrl(typed: string): string {
  const trimmed = typed.trim();
  if (trimmed === '') throw new ApiException(0, 'URL_EMPTY', 'Indiquez l’adresse du serveur.');
  const address = parseAddress(trimmed.includes('://') ? trimmed : `${defaultScheme(trimmed)}://${trimmed}`);
  if (!address) throw new ApiException(0, 'URL_INVALID', INVALID);
  if (!cleartextAllowed(address)) {
    throw new ApiException(
      0,
      'HTTPS_REQUIRED',
      'Hors du réseau de l’établissement, l’adresse doit commencer par https:// (connexion chiffrée).',
    );
  }
  return canonicalAddress(address, address.pathname);
}

/** Scheme, host and unusual port of an address, followed by a path without its trailing slashes. */
export function canonicalAddress(address: URL, path: string): string {
  return address.origin + path.replace(/\/+$/, '');
}

/** The name of the machine at an address; null without an address, or when it is none. */
export function hostOf(address: string | null): string | null {
  return address !== null && URL.canParse(address) ? new URL(address).hostname : null;
}

/** Tells establishments apart. The address of one may change on the same machine, as when it moves to https. */
export function establishmentKey(serverUrl: string | null, tenant: string | null): string {
  return `${hostOf(serverUrl) ?? ''}/${tenant ?? ''}`;
}

/** A machine named by its number, or this very one, is on the local network and rarely has a certificate. */
function defaultScheme(typed: string): 'http' | 'https' {
  return /^(localhost|\d+\.\d+\.\d+\.\d+)/i.test(typed) ? 'http' : 'https';
}

/** An http or https address that names a machine; null otherwise. */
export function parseAddress(text: string): URL | null {
  // The browser's parser would take the first word of the path for a missing host.
  if (!/^https?:\/\/[^/\\?#]/i.test(text)) return null;
  const url = URL.canParse(text) ? new URL(text) : null;
  // Chrome lets a name with spaces pass, written with "%20".
  return url?.hostname.includes('%') ? null : url;
}
