import { type HttpAnswer, type HttpClient, HttpFailure, type HttpRequest } from '../platform/platform';
import { UnansweredRequests } from './unanswered_requests';

const LOCAL_ENDINGS = ['.local', '.lan', '.home.arpa', '.internal'];
const IPV4 = /^(\d+)\.(\d+)\.(\d+)\.(\d+)$/;

/**
 * Chooses the wording of a failure, and tells where an establishment's data lives. Wider than
 * `isLocalNetworkHost`, so never decide with it whether a request may be sent.
 */
export function isPrivateHost(host: string): boolean {
  const name = host.toLowerCase();
  if (name === 'localhost' || LOCAL_ENDINGS.some((ending) => name.endsWith(ending))) return true;
  if (!name.includes('.')) return true;
  const groups = IPV4.exec(name);
  return groups !== null && inPrivateRange(Number(groups[1]), Number(groups[2]));
}

/** Whether plain HTTP may be used towards this host. */
export function isLocalNetworkHost(host: string): boolean {
  const name = host.toLowerCase().replace(/^\[/, '').replace(/\]$/, '');
  if (name === '') return false;
  if (name === 'localhost' || name === '::1') return true;
  const groups = IPV4.exec(name)?.slice(1).map(Number);
  if (groups) return groups.every((group) => group <= 255) && inPrivateRange(groups[0]!, groups[1]!);
  if (name.includes(':')) return /^(fc|fd|fe[89ab])/.test(name);
  return (
    !name.includes('.') || [...LOCAL_ENDINGS, '.localhost', '.test'].some((ending) => name.endsWith(ending))
  );
}

export function cleartextAllowed(address: URL): boolean {
  return address.protocol !== 'http:' || isLocalNetworkHost(address.hostname);
}

function inPrivateRange(first: number, second: number): boolean {
  return (
    first === 10 ||
    first === 127 ||
    (first === 172 && second >= 16 && second <= 31) ||
    (first === 192 && second === 168) ||
    (first === 169 && second === 254)
  );
}

/** The only client that requests to school servers go through: it sends nothing in clear outside the local network. */
export class LocalNetworkClient implements HttpClient {
  readonly sendings = new UnansweredRequests();
  private readonly _inner: HttpClient;

  constructor(inner: HttpClient) {
    this._inner = inner;
  }

  async send(request: HttpRequest): Promise<HttpAnswer> {
    if (!cleartextAllowed(new URL(request.url))) {
      throw new HttpFailure(
        'other',
        'Connexion non chiffrée refusée : hors du réseau local, l’adresse doit commencer par https://.',
      );
    }
    return this.sendings.follow(request, this._inner.send(request));
  }

  close(): void {
    this._inner.close();
  }
}
