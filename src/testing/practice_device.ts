/*
 * Joins an in-memory device to practice servers without opening a socket. The network maps host
 * names to servers, and a device's HTTP client looks up the host of each request there, then calls
 * that server's `fetch` directly. Failures of the road, such as no route, an unknown name or a
 * wrong certificate, are thrown as `HttpFailure`, while an HTTP error status comes back as an
 * ordinary answer. In the other direction, a school's messages go through the network to the push
 * service of each registered device.
 */
import { createPracticeDirectory } from '../../practice/directory';
import { createPracticeSchool, type PracticeSchool } from '../../practice/school';
import {
  type HttpAnswer,
  type HttpClient,
  HttpFailure,
  type HttpRequest,
  type Platform,
} from '../core/platform/platform';
import { MemoryCamera } from './memory_camera';
import { MemoryLinks, MemoryNotifications, MemoryPush } from './memory_notifications';
import {
  MemoryClipboard,
  MemoryCoursFiles,
  MemoryOpenedFiles,
  MemoryPicker,
  MemorySecrets,
} from './memory_platform';
import { MemoryDatabaseFiles } from './memory_store';

/**
 * `control` and `authority` are optional because the directory is served through the same map as
 * the schools.
 */
interface Answering extends Partial<Pick<PracticeSchool, 'control' | 'authority'>> {
  fetch(request: Request): Promise<Response>;
}

/** The servers that practice devices reach, by host name: `https://palmiers.test` is the school "palmiers". */
class PracticeNetwork {
  static readonly DIRECTORY = 'https://annuaire.test';
  /** Those that a school's messages reach. */
  readonly devices: PracticeDevice[] = [];
  private readonly _hosts = new Map<string, Answering>();

  constructor(...schools: PracticeSchool[]) {
    for (const school of schools) this.add(school);
    const known = (code: string) => (this._hosts.has(`${code}.test`) ? `https://${code}.test` : undefined);
    this._hosts.set(new URL(PracticeNetwork.DIRECTORY).host, createPracticeDirectory(known));
  }

  add(school: PracticeSchool): void {
    // One school may answer for several establishments, each under its own host; a code already
    // present is taken over by the later school.
    for (const { code } of school.state.establishments) this._hosts.set(`${code}.test`, school);
    school.deliver = (token, message) => {
      // Offered to every device: `push.send` ignores a token that isn't its current one. The list
      // is read at delivery, so devices created later are included.
      for (const { push } of this.devices) push.send(token, message);
    };
  }

  /** The server answers at another name from now on. */
  move(host: string, to: string): void {
    this._hosts.set(to, this._hosts.get(host)!);
    this._hosts.delete(host);
  }

  at(host: string): Answering | undefined {
    return this._hosts.get(host);
  }
}

/** A device in memory, connected to practice schools: mount the real application on it. */
export class PracticeDevice implements Platform {
  readonly settings = { directoryUrl: PracticeNetwork.DIRECTORY, publisherDomain: '' };
  readonly secrets = new MemorySecrets();
  readonly database = new MemoryDatabaseFiles();
  readonly coursFiles = new MemoryCoursFiles();
  readonly picker = new MemoryPicker();
  readonly camera = new MemoryCamera();
  readonly openedFiles = new MemoryOpenedFiles();
  readonly notifications = new MemoryNotifications();
  readonly push = new MemoryPush();
  readonly links = new MemoryLinks();
  readonly clipboard = new MemoryClipboard();
  readonly voice = { prepare: async () => false, stop: async () => {} };
  readonly network: PracticeNetwork;
  /** Without any road to a server. */
  offline = false;
  /** Everything that was asked of the network, the newest last. */
  readonly requests: HttpRequest[] = [];

  constructor(network: PracticeNetwork) {
    this.network = network;
    // Registration is what lets the schools' messages reach this device.
    network.devices.push(this);
  }

  createHttpClient(trustedCa: string | null): HttpClient {
    // The trusted authority is fixed per client, so two clients of one device may trust different
    // ones.
    return { send: (request) => this._send(request, trustedCa), close: () => {} };
  }

  private async _send(request: HttpRequest, trustedCa: string | null): Promise<HttpAnswer> {
    // Recorded before the checks, so requests that fail are listed as well.
    this.requests.push(request);
    if (this.offline) throw new HttpFailure('no-route');
    const server = this.network.at(new URL(request.url).host);
    if (!server) throw new HttpFailure('unknown-name');
    if (server.control?.off) throw new HttpFailure('refused');
    // Both sides must match exactly: a server without an authority needs a client with null, and
    // one with an authority needs that same string. Plain `http:` skips the check.
    if (request.url.startsWith('https:') && (server.authority ?? null) !== trustedCa) {
      throw new HttpFailure('certificate');
    }
    const { method, url, headers, body } = request;
    const answer = await withinLimits(request, server.fetch(new Request(url, { method, headers, body })));
    // `Response.error()` has this type; here it stands for a connection that broke.
    if (answer.type === 'error') throw new HttpFailure('other', 'connection closed');
    return {
      status: answer.status,
      headers: Object.fromEntries(answer.headers),
      body: new Uint8Array(request.headersOnly ? new ArrayBuffer(0) : await answer.arrayBuffer()),
    };
  }
}

/** A device that reaches these schools; `palmiers` when none is named. */
export function practiceDevice(...schools: PracticeSchool[]): PracticeDevice {
  return new PracticeDevice(
    new PracticeNetwork(...(schools.length > 0 ? schools : [createPracticeSchool()])),
  );
}

/** The answer, unless the time is up or whoever asked gave up first. */
function withinLimits({ timeout, signal }: HttpRequest, answer: Promise<Response>): Promise<Response> {
  // The first to settle wins, since later calls to `resolve` or `reject` have no effect. Giving up
  // doesn't stop the server's work: its `fetch` runs on and its answer is dropped.
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new HttpFailure('timeout')), timeout);
    signal?.addEventListener('abort', () => reject(new HttpFailure('other', 'cancelled')));
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
