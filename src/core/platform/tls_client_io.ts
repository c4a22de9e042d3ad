import { askShell } from './device_shell';
import { type HttpClient, HttpFailure, type HttpFailureKind, type HttpRequest } from './platform';

/**
 * Sends requests through the device shell: a page may neither trust one certificate authority alone nor see a
 * redirect. Closing the client hangs up on the requests under way.
 */
export function createHttpClient(trustedCa: string | null): HttpClient {
  const closing = new AbortController();
  return {
    async send({ signal, ...request }: HttpRequest) {
      const late = AbortSignal.timeout(request.timeout);
      const ends = AbortSignal.any([late, closing.signal, ...(signal ? [signal] : [])]);
      try {
        const answer = await askShell('request', { ...request, trustedCa }, ends);
        if (!answer.ok) throw await failureOf(answer);
        const { status, headers } = JSON.parse(decodeURIComponent(answer.headers.get('x-answer')!));
        return { status, headers, body: new Uint8Array(await answer.arrayBuffer()) };
      } catch (failure) {
        if (late.aborted) throw new HttpFailure('timeout');
        throw failure instanceof HttpFailure ? failure : new HttpFailure('other', String(failure));
      }
    },
    close: () => closing.abort(),
  };
}

/** The shell names the kind of a failure on the way, and explains in words what it refuses to carry. */
async function failureOf(answer: Response): Promise<HttpFailure> {
  const { kind, message }: { kind?: HttpFailureKind; message?: string } = await answer.json();
  return new HttpFailure(kind ?? 'other', message);
}
