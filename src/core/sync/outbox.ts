import { uuid } from '../rules/uuid';
import type { JsonObject } from '../server/readers';
import type { LocalStore } from '../store/local_store';
import { isoUtc, stableJson } from './canonical';
import { decisionOf, type OpAck } from './op_ack';
import { type OpType, type OutboxRow, type QueuedOp, queuedOp } from './queued_op';

export interface NewOperation {
  type: OpType;
  /** The person who recorded it. */
  author: string;
  /** When it happened. */
  at: Date;
  /** What lists show for it. */
  label: string;
  payload: JsonObject;
  /** Groups the operations about one thing: a badge, the roll call of a class on a half-day. */
  subject: string | null;
}

/**
 * Operations recorded while the network may be absent. Each waits here until the server has decided on it, then
 * stays with what the server said.
 */
export class Outbox {
  private readonly _store: LocalStore;

  constructor(store: LocalStore) {
    this._store = store;
  }

  /** Resolves once the operation is on disk. */
  async enqueue(operation: NewOperation): Promise<QueuedOp> {
    const { type, author, at, label, payload, subject } = operation;
    const recorded = this._store.transaction(() => {
      const opId = `op-${uuid()}`;
      this._store.run(
        'insert into outbox (seq, op_id, type, author_user_id, device_time, payload, subject, label, created_at) values (?, ?, ?, ?, ?, ?, ?, ?, ?)',
        this._store.nextCounter(),
        opId,
        type,
        author,
        isoUtc(at),
        stableJson(payload),
        subject,
        label,
        isoUtc(new Date()),
      );
      return this.byId(opId)!;
    });
    await this._store.flush();
    return recorded;
  }

  /** Those still to be decided, oldest first; of one author, or of all when null. */
  pending(author: string | null, limit: number): QueuedOp[] {
    return author === null
      ? this._read("select * from outbox where status = 'EN_ATTENTE' order by seq limit ?", limit)
      : this._read(
          "select * from outbox where status = 'EN_ATTENTE' and author_user_id = ? order by seq limit ?",
          author,
          limit,
        );
  }

  /** Of all authors. */
  get pendingCount(): number {
    return this._store.row<{ n: number }>("select count(*) as n from outbox where status = 'EN_ATTENTE'")!.n;
  }

  get oldestPendingAt(): string | null {
    return this._store.row<{ t: string | null }>(
      "select min(device_time) as t from outbox where status = 'EN_ATTENTE'",
    )!.t;
  }

  byId(opId: string): QueuedOp | null {
    return this._read('select * from outbox where op_id = ?', opId)[0] ?? null;
  }

  lastFor(subject: string): QueuedOp | null {
    return this._read('select * from outbox where subject = ? order by seq desc limit 1', subject)[0] ?? null;
  }

  /** Newest first. */
  recent(limit: number, type?: OpType): QueuedOp[] {
    return type
      ? this._read('select * from outbox where type = ? order by seq desc limit ?', type, limit)
      : this._read('select * from outbox order by seq desc limit ?', limit);
  }

  /** The server was reached and took none of them. */
  markAttempt(operations: readonly QueuedOp[], message: string): void {
    this._store.transaction(() => {
      for (const { opId } of operations) {
        this._store.run(
          'update outbox set attempts = attempts + 1, last_error = ? where op_id = ?',
          message,
          opId,
        );
      }
    });
  }

  /** What the server decided is final: a later answer about the same operation changes nothing. */
  async applyAcks(acks: readonly OpAck[]): Promise<void> {
    const at = isoUtc(new Date());
    this._store.transaction(() => {
      for (const ack of acks) this._apply(ack, at);
    });
    await this._store.flush();
  }

  /** For an account that leaves the device: what still waits for the server stays. */
  forgetAuthor(author: string): void {
    this._store.run("delete from outbox where author_user_id = ? and status <> 'EN_ATTENTE'", author);
  }

  private _apply(ack: OpAck, at: string): void {
    const decision = decisionOf(ack);
    if (decision === null) {
      this._store.run(
        "update outbox set attempts = attempts + 1, last_error = ? where op_id = ? and status = 'EN_ATTENTE'",
        ack.message,
        ack.opId,
      );
      return;
    }
    this._store.run(
      "update outbox set status = ?, code = ?, message = ?, conflict_ref = ?, acked_at = ?, last_error = null where op_id = ? and status = 'EN_ATTENTE'",
      decision.status,
      decision.code,
      ack.message,
      ack.conflictRef,
      at,
      ack.opId,
    );
  }

  private _read(sql: string, ...params: (string | number)[]): QueuedOp[] {
    return this._store.rows<OutboxRow>(sql, ...params).map(queuedOp);
  }
}
