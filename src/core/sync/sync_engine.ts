import { uuid } from '../rules/uuid';
import type { ServerVerbs } from '../server/api';
import { ApiException, isUnreachable } from '../server/api_exception';
import { invalidAnswer } from '../server/endpoints/request';
import { schools } from '../server/endpoints/session';
import { pushOperations, reference, syncStatus } from '../server/endpoints/sync';
import { textOrNull } from '../server/readers';
import type { LocalStore } from '../store/local_store';
import { batchDigest, isoUtc, type OperationBatch } from './canonical';
import { opAck } from './op_ack';
import type { Outbox } from './outbox';
import { type QueuedOp, wireOperation } from './queued_op';
import { ReferenceIntegrityError, type ReferenceStore } from './reference_store';
import { storedInteger, storedMoment } from './stored_values';
import {
  countOutcome,
  LINK_STATES,
  type LinkState,
  noCounts,
  type SyncCounts,
  type SyncReport,
} from './sync_report';

/** The version of the exchange with the server, not the one that people see. */
export const APP_VERSION = '1.0.0';
export const PLATFORM = 'android';
const BATCH_SIZE = 100;
const REFERENCE_TRIES = 2;

export interface SyncEngineParts {
  store: LocalStore;
  outbox: Outbox;
  referenceStore: ReferenceStore;
  api: ServerVerbs & { readonly deviceToken: string | null };
  /** Erases everything on the device, on the server's order. */
  wipeLocal: () => Promise<void>;
  authorUserId: string | null;
}

/** Sends what was recorded on the device, and brings what field work needs without the network. */
export class SyncEngine {
  /** Whose operations are sent. A gate device sends everyone's. */
  authorUserId: string | null;
  private readonly _store: LocalStore;
  private readonly _outbox: Outbox;
  private readonly _referenceStore: ReferenceStore;
  private readonly _api: SyncEngineParts['api'];
  private readonly _wipeLocal: () => Promise<void>;
  private _running = false;
  private _stopped = false;
  private _heardAt = 0;
  private _lastReport: SyncReport | null = null;

  constructor(parts: SyncEngineParts) {
    this._store = parts.store;
    this._outbox = parts.outbox;
    this._referenceStore = parts.referenceStore;
    this._api = parts.api;
    this._wipeLocal = parts.wipeLocal;
    this.authorUserId = parts.authorUserId;
  }

  /** For good, when its client is replaced: answers still on their way are dropped, so that none lands elsewhere. */
  stop(): void {
    this._stopped = true;
  }

  /**
   * One pass. While another is running, gives the last report at once. Null when the engine was stopped: there is
   * then nothing to tell anyone.
   */
  async syncOnce(): Promise<SyncReport | null> {
    if (this._stopped) return null;
    if (this._running) return this._lastReport ?? this._report(this.linkState, noCounts());
    this._running = true;
    this._heardAt = Date.now();
    const counts = noCounts();
    try {
      await this._measureClock();
      await this._sendOperations(counts);
      const referenceChanged = await this._pullReference();
      await this._nameSchools();
      this._store.setMeta('last_sync_at', isoUtc(new Date()));
      this._link('enLigne');
      this._lastReport = { ...this._report('enLigne', counts), referenceChanged };
    } catch (failure) {
      if (this._stopped) return null;
      if (!(failure instanceof ApiException)) throw failure;
      if (failure.wipe) return await this._revoked(failure);
      const state = failure.offline ? 'horsLigne' : failure.sessionExpired ? 'sessionExpiree' : 'erreur';
      this._link(state);
      const unreachable = isUnreachable(failure);
      this._lastReport = { ...this._report(state, counts), error: failure.message, unreachable };
    } finally {
      this._running = false;
    }
    return this._lastReport;
  }

  /** For how long, in milliseconds, the pass under way has had no answer. */
  get silence(): number {
    return Date.now() - this._heardAt;
  }

  /** Names this installation to the server, for as long as its database lives. */
  get clientId(): string {
    const known = this._store.meta('client_id');
    if (known !== null) return known;
    const made = uuid();
    this._store.setMeta('client_id', made);
    return made;
  }

  get linkState(): LinkState {
    const stored = this._store.meta('link_state');
    return LINK_STATES.find((state) => state === stored) ?? 'jamais';
  }

  /** Of all authors. */
  get pendingCount(): number {
    return this._outbox.pendingCount;
  }

  /** Something waits that this client may send. */
  get hasToSend(): boolean {
    return this._nextBatch(1).length > 0;
  }

  /** Server time minus device time. For information: no time of the application is corrected with it. */
  get clockOffsetMs(): number | null {
    return storedInteger(this._store.meta('clock_offset_ms'));
  }

  /** The server's time, as far as this device knows. */
  get serverTime(): Date {
    const now = Date.now();
    // Put back since, the clock of the device no longer differs as it did.
    const putBack = this.lastSyncAt !== null && this.lastSyncAt.getTime() > now;
    return new Date(now + (putBack ? 0 : (this.clockOffsetMs ?? 0)));
  }

  get lastSyncAt(): Date | null {
    return storedMoment(this._store.meta('last_sync_at'));
  }

  get offlineSince(): Date | null {
    return storedMoment(this._store.meta('offline_since'));
  }

  private async _measureClock(): Promise<void> {
    const asked = Date.now();
    const { serverTime } = await this._current(syncStatus(this._api, this.clientId));
    const answered = Date.now();
    const server = storedMoment(textOrNull(serverTime));
    if (!server) throw invalidAnswer();
    const offset = Math.trunc(server.getTime() - (asked + answered) / 2);
    this._store.setMeta('clock_offset_ms', String(offset));
  }

  private async _sendOperations(counts: SyncCounts): Promise<void> {
    let batch = this._nextBatch();
    while (batch.length > 0) {
      const answer = await this._current(this._send(batch));
      if (!Array.isArray(answer.results)) throw invalidAnswer();
      const acks = answer.results.map(opAck);
      await this._current(this._outbox.applyAcks(acks));
      counts.sent += batch.length;
      for (const { outcome } of acks) countOutcome(counts, outcome);

      // Read again each time: what is recorded during the pass leaves with it.
      const next = this._nextBatch();
      // The server decided on none of them: asking again at once would go on for ever.
      if (batch.every(({ opId }, index) => next[index]?.opId === opId)) return;
      batch = next;
    }
  }

  private _nextBatch(limit = BATCH_SIZE): QueuedOp[] {
    return this._outbox.sendable(this._api.deviceToken === null ? this.authorUserId : null, limit);
  }

  private async _send(batch: QueuedOp[]) {
    const operations = batch.map(wireOperation);
    const body: OperationBatch = {
      clientId: this.clientId,
      batchId: `lot-${uuid()}`,
      sentAt: isoUtc(new Date()),
      pending: this._outbox.pendingCount,
      oldestPendingAt: this._outbox.oldestPendingAt,
      appVersion: APP_VERSION,
      platform: PLATFORM,
      digest: batchDigest(operations),
      operations,
    };
    try {
      return await pushOperations(this._api, body);
    } catch (failure) {
      const answered = failure instanceof ApiException && !failure.offline;
      if (answered && !this._stopped) this._outbox.markAttempt(batch, failure.message);
      throw failure;
    }
  }

  /** Whether something changed. */
  private async _pullReference(): Promise<boolean> {
    for (let tries = 0; tries < REFERENCE_TRIES; tries += 1) {
      const since = this._referenceStore.version;
      const answer = await this._current(reference(this._api, this.clientId, since).catch(nothingOffline));
      if (answer === null) {
        // Lists that are still kept are as old as they were.
        if (this._referenceStore.count === 0) this._store.setMeta('ref_at', isoUtc(new Date()));
        return false;
      }
      const changed =
        answer.full === true ||
        !isEmptyList(answer.upserts) ||
        !isEmptyList(answer.removals) ||
        answer.version !== since;
      try {
        if (changed) this._referenceStore.apply(answer);
        else this._store.setMeta('ref_at', isoUtc(new Date()));
        await this._current(this._store.flush());
        return changed;
      } catch (failure) {
        if (!(failure instanceof ReferenceIntegrityError)) throw failure;
        this._store.log(failure.message);
      }
    }
    return false;
  }

  /** Two schools of a group may each have a class "6e A". What fails here is asked again by the next pass. */
  private async _nameSchools(): Promise<void> {
    if (!this._referenceStore.lacksSchools) return;
    const told = await this._current(schools(this._api).catch(() => null));
    if (told) this._referenceStore.nameSchools(told);
  }

  /** Every wait of a pass goes through here: a stopped engine reads and writes nothing more. */
  private async _current<T>(work: Promise<T>): Promise<T> {
    const result = await work;
    if (this._stopped) throw new Error('This synchronisation was stopped');
    this._heardAt = Date.now();
    return result;
  }

  private async _revoked(order: ApiException): Promise<SyncReport> {
    this._store.log(`Révocation reçue du serveur (${order.code}) : effacement local.`);
    const report = { ...this._report('revoque', noCounts()), pending: 0, error: order.message };
    this._lastReport = report;
    await this._wipeLocal();
    return report;
  }

  private _link(state: LinkState): void {
    this._store.transaction(() => {
      this._store.setMeta('link_state', state);
      if (state === 'enLigne') this._store.setMeta('offline_since', null);
      // Kept from the first failure on: it tells how long the device has been alone.
      if (state === 'horsLigne' && this._store.meta('offline_since') === null) {
        this._store.setMeta('offline_since', isoUtc(new Date()));
      }
    });
  }

  private _report(state: LinkState, counts: SyncCounts): SyncReport {
    return { state, ...counts, pending: this._outbox.pendingCount, referenceChanged: false, error: null };
  }
}

const isEmptyList = (value: unknown) => Array.isArray(value) && value.length === 0;

/** The account has nothing to keep for offline work. */
function nothingOffline(failure: unknown): null {
  if (failure instanceof ApiException && failure.code === 'NOTHING_OFFLINE') return null;
  throw failure;
}
