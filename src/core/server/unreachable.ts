import { HttpFailure, type HttpFailureKind, HttpRefusal } from '../platform/platform';
import { ApiException } from './api_exception';
import { isPrivateHost } from './reseau_local';

const REASONS: Record<Exclude<HttpFailureKind, 'certificate'>, string> = {
  refused:
    'l’appareil a joint la machine, mais TORQUELIN n’y répond pas sur ce port (serveur arrêté ou mauvais port)',
  'no-route':
    'aucun chemin réseau vers cette adresse (autre réseau Wi-Fi, données mobiles, ou isolation des appareils sur la box)',
  'unknown-name': 'nom de serveur inconnu sur ce réseau : utilisez plutôt l’adresse IP du serveur',
  timeout: 'pas de réponse (serveur en veille, autre réseau, ou pare-feu)',
  other: 'connexion impossible',
};

/** What to tell someone whose request never got an answer. The failure stays readable as `cause`. */
export function unreachable(address: string, failure: unknown): ApiException {
  const { host, hostname } = new URL(address);
  const kind = failure instanceof HttpFailure && failure.kind !== 'certificate' ? failure.kind : 'other';
  const hint =
    hostname === 'localhost' || hostname === '127.0.0.1'
      ? ' « localhost » désigne cet appareil lui-même : saisissez l’adresse IP du serveur (ex. 192.168.1.10:8600).'
      : '';
  const advice = isPrivateHost(hostname)
    ? `${hint} Vérifiez que l’appareil est sur le même Wi-Fi que le serveur, que l’adresse est correcte (roue dentée) et que l’ordinateur serveur est allumé et ne dort pas.`
    : ' Vérifiez la connexion Internet de l’appareil et l’adresse (roue dentée). Si le problème persiste, le service est peut-être en maintenance : réessayez plus tard ou contactez l’établissement.';
  const explained = `Serveur injoignable à l’adresse ${host} : ${REASONS[kind]}.${advice}`;
  const message = failure instanceof HttpRefusal ? failure.message : explained;
  const exception = new ApiException(0, 'UNREACHABLE', message);
  exception.cause = failure;
  return exception;
}
