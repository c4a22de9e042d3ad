import { type HttpAnswer, HttpFailure } from '../platform/platform';
import type { ApiException } from './api_exception';
import { type DownloadedFile, fileOfAnswer, plainFileName } from './downloaded_file';
import { FirstReads } from './first_reads';
import { sendAndFollow } from './redirects';
import {
  accepted,
  certificateUntrusted,
  decoded,
  failedBy,
  fileRefusal,
  isForeignPage,
  refusal,
} from './refusals';
import type { LocalNetworkClient } from './reseau_local';
import { schoolClock } from './school_clock';
import { type PageVerbs, pageVerbs, type Query, type SavedReads, type StaleReads } from './stale_reads';
import { unreachable } from './unreachable';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** A `long` answer may pause on its way as a file may. One read of a `live` state is tried once: another follows. */
export type Pace = 'long' | 'live';

/** What a page needs to speak to its school server. Every failure is an `ApiException`. */
export interface ServerVerbs {
  /** `keptAs` names the copy of a page's read whose query changes from day to day. */
  get(path: string, query?: Query, keptAs?: Query): Promise<unknown>;
  /** A read that only the server may answer, never a copy. */
  direct(path: string, query?: Query, pace?: Pace): Promise<unknown>;
  post(path: string, body?: object): Promise<unknown>;
  put(path: string, body?: object): Promise<unknown>;
  delete(path: string, body?: object): Promise<unknown>;
  file(path: string): Promise<DownloadedFile>;
}

export interface ApiOptions {
  client: LocalNetworkClient;
  /** As `normalizeServerUrl` gives it. */
  baseUrl: string;
  token?: string | null;
  /** The token of an enrolled gate device. */
  deviceToken?: string | null;
  /** Called when the server says that the session which asked is over. */
  onSessionEnded?: (exception: ApiException) => void;
  cache?: SavedReads | null;
  /** How long, in milliseconds, nothing may move during one try of a JSON request. */
  timeout?: number;
  /** Pause before the one retry of a read. */
  retryDelay?: number;
}

interface Sending {
  method: Method;
  path: string;
  body?: object;
  accept: string;
  timeout: number;
  /** Whether a try that got no answer is worth another. */
  retries: (failure: unknown) => boolean;
  /** What to fail with when there is no answer. */
  unanswered: (address: string, failure: unknown) => unknown;
  /** What to fail with when the answer is no success. */
  refused: (answer: HttpAnswer) => ApiException;
}

/** What takes long on a slow line may also pause longer there. */
const LONG_TIMEOUT = 40_000;
const LONG_BODY = 100_000;
const LIVE_TIMEOUT = 8_000;
const PRINT_TIMEOUT = 60_000;

/** The client of one school server and one session: the only road to the server, and to its errors. */
export class BrindeloApi implements ServerVerbs {
  readonly client: LocalNetworkClient;
  readonly baseUrl: string;
  token: string | null;
  readonly deviceToken: string | null;
  readonly cache: SavedReads | null;
  private readonly _firstReads = new FirstReads();
  private readonly _onSessionEnded: ApiOptions['onSessionEnded'];
  private readonly _timeout: number;
  private readonly _retryDelay: number;

  constructor(options: ApiOptions) {
    this.client = options.client;
    this.baseUrl = options.baseUrl;
    this.token = options.token ?? null;
    this.deviceToken = options.deviceToken ?? null;
    this.cache = options.cache ?? null;
    this._onSessionEnded = options.onSessionEnded;
    this._timeout = options.timeout ?? 12_000;
    this._retryDelay = options.retryDelay ?? 300;
  }

  get(path: string, query?: Query): Promise<unknown> {
    return this.direct(path, query);
  }

  direct(path: string, query?: Query, pace?: Pace): Promise<unknown> {
    const address = withQuery(path, query);
    return this._firstReads.take(address) ?? this._send('GET', address, undefined, pace);
  }

  post(path: string, body?: object): Promise<unknown> {
    return this._send('POST', path, body);
  }

  put(path: string, body?: object): Promise<unknown> {
    return this._send('PUT', path, body);
  }

  delete(path: string, body?: object): Promise<unknown> {
    return this._send('DELETE', path, body);
  }

  /** A home is about to open: asks at once what it `asked` last time. `learn` is given what it asks now. */
  startReads(asked: readonly string[], learn: (asked: string[]) => void): void {
    this._firstReads.begin(asked, (path) => this._send('GET', path), learn);
  }

  /** Called at each touch: the next start asks by itself only what this one asked before the first. */
  touched(): void {
    this._firstReads.touched();
  }

  /** Called when the application goes out of sight: what was asked ahead for a home would be old on the return. */
  hidden(): void {
    this._firstReads.forget();
  }

  /** The client that one load of a page receives: its reads keep copies, and fall back on them. */
  withStaleReads(collector: StaleReads): PageVerbs {
    return pageVerbs(this, this.cache, collector);
  }

  async file(path: string): Promise<DownloadedFile> {
    const answer = await this._answer({
      method: 'GET',
      path,
      accept: '*/*',
      timeout: LONG_TIMEOUT,
      retries: (failure) => !failedBy(failure, 'timeout', 'certificate'),
      unanswered: unreachable,
      refused: (answer) => fileRefusal(answer, 'Document indisponible.'),
    });
    return fileOfAnswer(answer);
  }

  /** Asks for badges or cards to print. A refused certificate leaves as the transport's own failure. */
  async postFile(body: object): Promise<{ file: DownloadedFile; headers: Record<string, string> }> {
    const answer = await this._answer({
      method: 'POST',
      path: '/api/v1/badges/print',
      body,
      accept: '*/*',
      timeout: PRINT_TIMEOUT,
      retries: () => false,
      unanswered: (address, failure) =>
        failedBy(failure, 'certificate') ? failure : unreachable(address, failure),
      refused: (answer) => fileRefusal(answer, 'Fichier indisponible.'),
    });
    return { file: fileOfAnswer(answer, plainFileName), headers: answer.headers };
  }

  close(): void {
    this.client.close();
  }

  private async _send(method: Method, path: string, body?: object, pace?: Pace): Promise<unknown> {
    if (method !== 'GET') this._firstReads.forget();
    const answer = await this._answer({
      method,
      path,
      body,
      accept: 'application/json',
      timeout: { long: LONG_TIMEOUT, live: LIVE_TIMEOUT, usual: this._timeout }[pace ?? 'usual'],
      retries: (failure) => method === 'GET' && pace !== 'live' && !failedBy(failure, 'certificate'),
      unanswered: (address, failure) =>
        failedBy(failure, 'certificate') ? certificateUntrusted() : unreachable(address, failure),
      refused: refusal,
    });
    return decoded(answer);
  }

  private async _answer(sending: Sending): Promise<HttpAnswer> {
    const startingToken = this.token;
    const answer = await this._tryTwice(sending).catch((failure: unknown) => {
      throw sending.unanswered(this.baseUrl + sending.path, failure);
    });
    if (accepted(answer)) return answer;
    const exception = sending.refused(answer);
    // A late refusal of a request that an older session sent must not end the new one.
    if (exception.sessionEnded && startingToken !== null && startingToken === this.token) {
      this._onSessionEnded?.(exception);
    }
    throw exception;
  }

  private async _tryTwice(sending: Sending): Promise<HttpAnswer> {
    try {
      return await this._try(sending);
    } catch (failure) {
      if (!sending.retries(failure)) throw failure;
      await new Promise((resolve) => setTimeout(resolve, this._retryDelay));
      return this._try(sending);
    }
  }

  private async _try({ method, path, body, accept, timeout }: Sending): Promise<HttpAnswer> {
    const text = body && JSON.stringify(body);
    const long = text !== undefined && text.length > LONG_BODY;
    const asked = Date.now();
    const answer = await sendAndFollow(this.client, {
      method,
      url: this.baseUrl + path,
      headers: this._headers(accept),
      body: text,
      timeout: long ? Math.max(timeout, LONG_TIMEOUT) : timeout,
    });
    if (accepted(answer) && isForeignPage(answer)) throw new HttpFailure('other', 'a web page, no answer');
    if (accepted(answer)) schoolClock.hear(answer.headers, asked);
    return answer;
  }

  private _headers(accept: string): Record<string, string> {
    return {
      'Content-Type': 'application/json',
      Accept: accept,
      ...(this.token !== null && { Authorization: `Bearer ${this.token}` }),
      ...(this.deviceToken !== null && { 'X-Device-Token': this.deviceToken }),
    };
  }
}

/** A query replaces the one that the path may already hold. */
function withQuery(path: string, query?: Query): string {
  const search = query && new URLSearchParams(query).toString();
  return search ? `${path.split('?')[0]}?${search}` : path;
}
