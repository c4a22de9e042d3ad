import type { HttpAnswer, HttpRequest } from '../platform/platform';

const PAUSE = 50;
/** A slow line takes so long for what is sent: meanwhile the school is not silent. */
const BYTES_PER_MILLISECOND = 20;

/** What schools are being told: all but questions. */
export class UnansweredRequests {
  /** Since when the school has been silent on each. */
  private readonly _silentSince = new Map<Promise<HttpAnswer>, number>();

  follow({ method, body = '' }: HttpRequest, sending: Promise<HttpAnswer>): Promise<HttpAnswer> {
    if (method === 'GET') return sending;
    const end = () => this._silentSince.delete(sending);
    this._silentSince.set(sending, Date.now() + body.length / BYTES_PER_MILLISECOND);
    sending.then(end, end);
    return sending;
  }

  /** Resolves once nothing is on its way, or has only been met with silence for so many milliseconds. */
  async ended(silence = Number.POSITIVE_INFINITY): Promise<void> {
    const goesOn = () => [...this._silentSince.values()].some((since) => Date.now() - since < silence);
    while (goesOn()) await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
}
