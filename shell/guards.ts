import { createPrivateKey, timingSafeEqual, X509Certificate } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';
import { Refusal } from './refusal';
import type { ShellSettings } from './settings';

const LOOPBACK = ['localhost', '127.0.0.1', '::1'];

/** The shell may reach servers on the page's behalf: on a network, it says first for whom and for which ones. */
export function checkExposure({ address, certificate, key, schools, directoryUrl }: ShellSettings): void {
  if (certificate !== null && key !== null) checkPair(certificate, key);
  else if (certificate !== key) {
    throw new Error('Le certificat et sa clé vont ensemble : indiquez les deux, ou aucun.');
  }
  for (const school of schools) {
    if (!isAddress(school, /^https?:$/)) throw new Error(`Adresse de serveur scolaire invalide : ${school}.`);
  }
  if (directoryUrl !== '' && !isAddress(directoryUrl, /^https:$/)) {
    throw new Error(`Adresse d’annuaire invalide : ${directoryUrl}. Elle doit commencer par https://.`);
  }
  if (LOOPBACK.includes(address)) return;
  if (certificate === null) {
    throw new Error(`Pour servir d’autres appareils (${address}), indiquez un certificat et sa clé.`);
  }
  if (schools.length === 0) {
    throw new Error(
      `Pour servir d’autres appareils (${address}), indiquez les serveurs scolaires joignables.`,
    );
  }
}

const isAddress = (text: string, scheme: RegExp) => URL.canParse(text) && scheme.test(new URL(text).protocol);

function checkPair(certificate: string, key: string): void {
  const belongs = keyBelongs(certificate, key);
  if (belongs) return;
  if (belongs === false)
    throw new Error('Cette clé n’est pas celle du certificat : indiquez celle avec laquelle il a été fait.');
  if (keyBelongs(key, certificate) !== null) {
    throw new Error('Le certificat et sa clé sont inversés : échangez les deux fichiers.');
  }
  throw new Error('Certificat ou clé illisible : il faut deux fichiers PEM, et une clé sans mot de passe.');
}

/** Null when one of them is something else. */
function keyBelongs(certificate: string, key: string): boolean | null {
  try {
    return new X509Certificate(certificate).checkPrivateKey(createPrivateKey(key));
  } catch {
    return null;
  }
}

/**
 * A foreign site may give its own name the address of this machine, and so pass for the page. Only the names of this
 * machine, or those that its certificate is made for, are answered.
 */
export function refuseForeignHost(request: IncomingMessage, certificate: string | null): void {
  const { host = '' } = request.headers;
  const name = URL.canParse(`http://${host}`)
    ? new URL(`http://${host}`).hostname.replace(/^\[|\]$/g, '')
    : '';
  if (LOOPBACK.includes(name)) return;
  const names = certificate && new X509Certificate(certificate);
  if (names && (isIP(name) ? names.checkIP(name) : names.checkHost(name))) return;
  throw new Refusal(421, `Ce service ne répond pas sous le nom « ${name} ».`);
}

/** Browsers name the origin of every POST, and no page can write another's. */
export function refuseForeignPage(request: IncomingMessage, scheme: 'http' | 'https'): void {
  if (request.method !== 'POST') throw new Refusal(405, 'Seules les requêtes POST sont acceptées ici.');
  if (request.headers.origin !== `${scheme}://${request.headers.host}`) {
    throw new Refusal(403, 'Seule la page de cette application peut faire appel à cet appareil.');
  }
}

export function refuseWithoutSecret(request: IncomingMessage, secret: string): void {
  const given = Buffer.from(String(request.headers['x-device-secret'] ?? ''));
  const expected = Buffer.from(secret);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) {
    throw new Refusal(401, 'La page ne s’est pas fait reconnaître de cet appareil : rechargez-la.');
  }
}

/** Enough for whoever serves the page; whoever asks for address after address fills no log. */
const MOST_TOLD = 100;
const told = new Set<string>();

/** A school that moved to https still gives its certificate over http: either will do on the same host and port. */
export function refuseForeignServer(
  { host, origin }: URL,
  { schools, directoryUrl }: Pick<ShellSettings, 'schools' | 'directoryUrl'>,
): void {
  if (schools.length === 0) return;
  const served = [...schools, directoryUrl]
    .filter((address) => URL.canParse(address))
    .map((address) => new URL(address).host);
  if (served.includes(host)) return;
  if (!told.has(origin) && told.size < MOST_TOLD) {
    told.add(origin);
    console.error(`Adresse refusée : ${origin}. Pour desservir cet établissement, ajoutez-la à --schools.`);
  }
  throw new Refusal(403, 'Ce serveur ne fait pas partie des établissements desservis ici.');
}
