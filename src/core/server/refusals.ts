import { type HttpAnswer, HttpFailure, type HttpFailureKind } from '../platform/platform';
import { ApiException } from './api_exception';
import { isObject, object, textOrNull } from './readers';

export function accepted(answer: HttpAnswer): boolean {
  return answer.status >= 200 && answer.status < 300;
}

/**
 * A web page in the school's place, as during its maintenance or before a hotspot's sign-in: whatever its status, the
 * school did nothing. A file that the school hands out as HTML has a name.
 */
export function isForeignPage({ headers, body }: HttpAnswer): boolean {
  const mayBePage = /^text\/html\b/i.test(headers['content-type'] ?? 'text/html');
  const start = new TextDecoder().decode(body.subarray(0, 100)).trimStart();
  return mayBePage && !headers['content-disposition'] && start.startsWith('<');
}

/** The JSON value of an answer; null when it has none, or when it is not JSON. */
export function decoded(answer: HttpAnswer): unknown {
  try {
    return JSON.parse(new TextDecoder().decode(answer.body));
  } catch {
    return null;
  }
}

/** What a JSON request fails with when the server answers anything but a success. */
export function refusal(answer: HttpAnswer): ApiException {
  if (answer.status < 400 && answer.headers.location?.startsWith('https://')) {
    return new ApiException(
      0,
      'HTTPS_REQUIRED',
      'Le serveur exige désormais une connexion sécurisée (HTTPS) : Paramètres › Changer de serveur, puis saisissez la même adresse pour approuver le certificat de l’établissement.',
    );
  }
  const body = decoded(answer);
  const details = isObject(body) ? body : null;
  return new ApiException(
    answer.status,
    textOrNull(details?.code) ?? `HTTP_${answer.status}`,
    textOrNull(details?.message) ?? (answer.status < 500 ? 'Requête refusée.' : 'Erreur du serveur.'),
    { wipe: details?.wipe === true, details },
  );
}

/** The same for a request that a file should have answered. */
export function fileRefusal(answer: HttpAnswer, message: string): ApiException {
  const { code, message: reason } = object(decoded(answer));
  return new ApiException(
    answer.status,
    textOrNull(code) ?? `HTTP_${answer.status}`,
    textOrNull(reason) ?? message,
  );
}

export function certificateUntrusted(): ApiException {
  return new ApiException(
    0,
    'CERT_UNTRUSTED',
    'Certificat du serveur non reconnu : approuvez le certificat de l’établissement (saisissez l’adresse http://<serveur>:8600 dans la configuration) ou installez-le sur l’appareil.',
  );
}

export function failedBy(failure: unknown, ...kinds: HttpFailureKind[]): boolean {
  return failure instanceof HttpFailure && kinds.includes(failure.kind);
}
