/*
 * Turns the code a person types into a server address by asking the directory over HTTP.
 * `lookupEstablishment` tidies both inputs and refuses a missing base or malformed code before
 * anything is sent; `entryOf` then maps the answer's status to an entry or an `ApiException`.
 * Status 0 marks a failure without an HTTP status to blame: no base, a failed request, or a 200
 * with an unusable body.
 */
import type { HttpAnswer, HttpClient } from '../platform/platform';
import { ApiException } from './api_exception';
import { object, textOrNull } from './readers';
import { sendAndFollow } from './redirects';
import { decoded } from './refusals';
import { normalizeServerUrl } from './server_address';

export interface DirectoryEntry {
  code: string;
  name: string;
  /** The establishment's server, always over https. */
  url: string;
}

/** Finds an establishment's server by the code that the establishment gave out. An empty base switches this off. */
export async function lookupEstablishment(
  client: HttpClient,
  directoryUrl: string,
  typedCode: string,
): Promise<DirectoryEntry> {
  const code = typedCode.trim().toLowerCase();
  // A base of nothing but spaces or slashes also ends up empty, and so counts as switched off.
  const base = directoryUrl.trim().replace(/\/+$/, '');
  if (base === '') {
    throw new ApiException(
      0,
      'DIRECTORY_DISABLED',
      'La recherche par code n’est pas disponible dans cette version : scannez le QR code de l’établissement ou saisissez l’adresse du serveur.',
    );
  }
  // Two to 31 characters, not starting with a hyphen: " Lycee-12 " arrives here as "lycee-12" and
  // passes. The code goes into the path unescaped, so this check also keeps out "/" and "?".
  if (!/^[a-z0-9][a-z0-9-]{1,30}$/.test(code)) {
    throw new ApiException(
      400,
      'INVALID_CODE',
      'Code d’établissement invalide : lettres, chiffres et tirets, tel que communiqué par l’établissement.',
    );
  }
  const answer = await sendAndFollow(client, {
    method: 'GET',
    url: `${base}/api/v1/annuaire/${code}`,
    headers: { Accept: 'application/json' },
    timeout: 12_000,
  }).catch(() => {
    // Replaces whatever `sendAndFollow` rejected with. `entryOf` runs after this catch, so its own
    // exceptions keep their codes.
    throw new ApiException(
      0,
      'DIRECTORY_UNREACHABLE',
      'Annuaire des établissements injoignable : vérifiez la connexion Internet de l’appareil, ou scannez le QR code de l’établissement.',
    );
  });
  return entryOf(answer);
}

function entryOf(answer: HttpAnswer): DirectoryEntry {
  const { code, name, url, message } = object(decoded(answer));
  switch (answer.status) {
    case 200:
      if (
        typeof code === 'string' &&
        typeof name === 'string' &&
        typeof url === 'string' &&
        /^https:\/\//.test(url)
      ) {
        return { code, name, url: normalizeServerUrl(url) };
      }
      throw new ApiException(
        0,
        'DIRECTORY_INVALID',
        'Réponse de l’annuaire invalide : scannez le QR code de l’établissement.',
      );
    case 404:
      throw new ApiException(404, 'UNKNOWN_CODE', textOrNull(message) ?? 'Code d’établissement inconnu.');
    case 429:
      throw new ApiException(
        429,
        'TOO_MANY_ATTEMPTS',
        textOrNull(message) ?? 'Trop de recherches : réessayez dans une minute.',
      );
    default:
      throw new ApiException(
        answer.status,
        'DIRECTORY_ERROR',
        'Annuaire momentanément indisponible : réessayez plus tard ou scannez le QR code de l’établissement.',
      );
  }
}
