import { uuid } from '../rules/uuid';
import { UnansweredRequests } from '../server/unanswered_requests';
import { askShell, isUnderWay } from './device_shell';
import {
  type HttpAnswer,
  type HttpClient,
  HttpFailure,
  type HttpFailureKind,
  HttpRefusal,
  type HttpRequest,
} from './platform';
import { SilenceLimit } from './silence_limit';

const sendings = new UnansweredRequests();

/** Resolves once nothing is on its way that a school is to apply. */
export const allSent = () => sendings.ended();

/**
 * Sends requests through the device shell: a page may neither trust one certificate authority alone nor see a
 * redirect. Closing the client hangs up on the requests under way.
 */
export function createHttpClient(trustedCa: string | null): HttpClient {
  const underWay = new Set<AbortController>();
  let closed = false;
  const exchange = async ({ signal, ...request }: HttpRequest): Promise<HttpAnswer> => {
    const closing = new AbortController();
    if (closed) closing.abort();
    underWay.add(closing);
    const silence = new SilenceLimit(request.timeout);
    const ends = AbortSignal.any([silence.signal, closing.signal, ...(signal ? [signal] : [])]);
    const call = uuid();
    const asking = request.body === undefined ? undefined : followSending(call, request.timeout, silence);
    try {
      const answer = await askShell('request', { ...request, trustedCa }, ends, call);
      clearInterval(asking);
      if (!answer.ok) throw await failureOf(answer);
      const { status, headers } = JSON.parse(decodeURIComponent(answer.headers.get('x-answer')!));
      return { status, headers, body: await wholeBody(answer, silence) };
    } catch (failure) {
      if (silence.signal.aborted) throw new HttpFailure('timeout');
      throw failure instanceof HttpFailure ? failure : new HttpFailure('other', String(failure));
    } finally {
      clearInterval(asking);
      silence.stop();
      underWay.delete(closing);
    }
  };
  return {
    send: (request) => sendings.follow(request, exchange(request)),
    close: () => {
      closed = true;
      for (const closing of underWay) closing.abort();
    },
  };
}

/** A browser doesn't tell how far it has come with what it sends: the shell does, which sees both ends. */
function followSending(call: string, timeout: number, silence: SilenceLimit) {
  return setInterval(async () => {
    if (await isUnderWay(call, timeout / 2)) silence.heard();
  }, timeout / 4);
}

async function wholeBody({ body }: Response, silence: SilenceLimit): Promise<Uint8Array<ArrayBuffer>> {
  const listening = new TransformStream({
    transform(piece, out) {
      silence.heard();
      out.enqueue(piece);
    },
  });
  return new Uint8Array(await new Response(body?.pipeThrough(listening)).arrayBuffer());
}

/** The shell names the kind of a failure on the way, and explains in words what it refuses to carry. */
async function failureOf(answer: Response): Promise<HttpFailure> {
  const { kind, message }: { kind?: HttpFailureKind; message?: string } = await answer.json();
  return message === undefined ? new HttpFailure(kind ?? 'other') : new HttpRefusal(message);
}
