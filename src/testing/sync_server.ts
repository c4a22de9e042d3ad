import { sha256Hex } from '../core/rules/digest';
import { ApiException } from '../core/server/api_exception';
import {
  type OperationBatch,
  operationLine,
  type ReferenceReply,
  referenceDigest,
  stableJson,
  type WireOperation,
} from '../core/sync/canonical';
import type { SyncEngineParts } from '../core/sync/sync_engine';

type Answer = Record<string, unknown>;

/** The synchronisation side of a school server, whose every answer a test can replace. */
export class SyncServer {
  readonly batches: OperationBatch[] = [];
  /** What was asked, in order: `status`, `operations`, `reference` or `schools`. */
  readonly asked: string[] = [];
  /** The acknowledgement of one operation, without its `opId`. */
  decide: (operation: WireOperation) => Answer = () => ({ outcome: 'ACCEPTEE' });
  reference: (since: number) => Answer = () => {
    throw new ApiException(403, 'NOTHING_OFFLINE', 'Rien à garder hors connexion.');
  };
  /** Null where they can't be told. */
  schools: Answer[] | null = null;
  /** Called before each answer: it may fail, or wait. */
  before: (what: string) => unknown = () => {};
  /** Called once the server has done its work: a failure here is an answer lost on the way. */
  after: (what: string) => unknown = () => {};
  private readonly _received = new Map<string, Answer>();

  /** What the synchronisation engine needs of its client. */
  client(deviceToken: string | null = null): SyncEngineParts['api'] {
    const absent = () => Promise.reject(new ApiException(404, 'NOT_FOUND', 'Introuvable.'));
    const get = (path: string, query?: Record<string, string>) =>
      this._answer(path, () => {
        if (path.endsWith('/status')) return { serverTime: new Date().toISOString() };
        return path.endsWith('/schools') ? this.schools : this.reference(Number(query?.since));
      });
    const post = (path: string, body?: object) =>
      this._answer(path, () => this._receive(body as OperationBatch));
    return { deviceToken, get, direct: get, post, put: absent, delete: absent, file: absent };
  }

  private async _answer(path: string, work: () => unknown): Promise<Answer> {
    const what = path.split('/').at(-1)!;
    this.asked.push(what);
    await this.before(what);
    const answer = work();
    await this.after(what);
    return JSON.parse(JSON.stringify(answer));
  }

  private _receive(batch: OperationBatch): Answer {
    this.batches.push(batch);
    if (sha256Hex(batch.operations.map(operationLine).join('\n')) !== batch.digest) {
      throw new ApiException(400, 'DIGEST_MISMATCH', 'Envoi altéré en route.');
    }
    return { results: batch.operations.map((operation) => this._acknowledge(operation)) };
  }

  private _acknowledge(operation: WireOperation): Answer {
    const { opId } = operation;
    const original = this._received.get(opId);
    if (original) return { opId, outcome: 'DEJA_RECUE', original };
    const decision = this.decide(operation);
    if (decision.outcome !== 'A_REESSAYER') this._received.set(opId, decision);
    return { opId, ...decision };
  }
}

/** A reply whose digests are right, for a set that holds these items and nothing else. */
export function referenceReply(version: number, items: Record<string, unknown>): ReferenceReply {
  const upserts = Object.entries(items).map(([key, data]) => ({
    key,
    hash: sha256Hex(stableJson(data)),
    data,
  }));
  const digest = referenceDigest(new Map(upserts.map(({ key, hash }) => [key, hash])));
  return { full: true, upserts, removals: [], version, digest, scope: null };
}
