import { uuid } from '../rules/uuid';
import type { JsonObject } from '../server/readers';
import { establishmentKey } from '../server/server_address';
import type { LocalStore } from '../store/local_store';
import type { SqlValue } from '../store/sqlite_engine';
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
 * How many of the last operations stay once decided. A gate records thousands a day, and every start reads the whole
 * database into memory.
 */
const KEPT_DECIDED = 20_000;

/**
 * Operations recorded while the network may be absent. Each waits here until the server has decided on it, then stays
 * a good while with what the server said. Only those of the establishment that the device is connected to are seen:
 * another one may know other people, classes and badges by the same identifiers.
 */
export class Outbox {
  private readonly _store: LocalStore;

  constructor(store: LocalStore) {
    this._store = store;
  }

  /** Resolves once the operation is on disk: one that the disk refuses is not recorded. */
  enqueue(operation: NewOperation): Promise<QueuedOp> {
    const { type, author, at, label, payload, subject } = operation;
    const record = () => {
      const opId = `op-${uuid()}`;
      this._store.run(
        'insert into outbox (seq, op_id, type, author_user_id, device_time, payload, subject, label, created_at, establishment) values (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)',
        this._store.nextCounter(),
        opId,
        type,
        author,
        isoUtc(at),
        stableJson(payload),
        subject,
        label,
        isoUtc(new Date()),
        this._here,
      );
      return this.byId(opId)!;
    };
    return this._store.record(record, ({ opId }) =>
      this._store.run('delete from outbox where op_id = ?', opId),
    );
  }

  /** Those still to be decided, oldest first; of one author, or of all when null. */
  pending(author: string | null, limit: number, establishment = this._here): QueuedOp[] {
    const waiting = "select * from outbox where status = 'EN_ATTENTE' and establishment = ?";
    return author === null
      ? this._read(`${waiting} order by seq limit ?`, establishment, limit)
      : this._read(`${waiting} and author_user_id = ? order by seq limit ?`, establishment, author, limit);
  }

  /**
   * Those that may leave now, oldest first; of one author, or of all when null. A roll call waits for its author's older
   * ones about the same thing: the server might ask for one of these again, which would then undo it.
   */
  sendable(author: string | null, limit: number): QueuedOp[] {
    const sql = `select * from outbox as op
      where status = 'EN_ATTENTE' and establishment = ? and author_user_id = coalesce(?, author_user_id)
        and (type = 'POINTAGE' or not exists (select 1 from outbox as older
          where older.subject = op.subject and older.seq < op.seq and older.status = 'EN_ATTENTE'
            and older.author_user_id = op.author_user_id and older.establishment = op.establishment))
      order by seq limit ?`;
    return this._read(sql, this._here, author, limit);
  }

  /** Of all authors. */
  get pendingCount(): number {
    return this._store.row<{ n: number }>(
      "select count(*) as n from outbox where status = 'EN_ATTENTE' and establishment = ?",
      this._here,
    )!.n;
  }

  /** What an erasure of the device would lose: of all authors and all establishments. */
  get pendingOnDevice(): number {
    return this._store.row<{ n: number }>("select count(*) as n from outbox where status = 'EN_ATTENTE'")!.n;
  }

  get oldestPendingAt(): string | null {
    return this._store.row<{ t: string | null }>(
      "select min(device_time) as t from outbox where status = 'EN_ATTENTE' and establishment = ?",
      this._here,
    )!.t;
  }

  byId(opId: string): QueuedOp | null {
    return this._read('select * from outbox where op_id = ?', opId)[0] ?? null;
  }

  /** The newest one. To a `reader`, what somebody else recorded here counts once the server has taken it. */
  lastFor(subject: string, reader: string | null = null): QueuedOp | null {
    const sql = `select * from outbox where subject = ? and establishment = ?
        and (author_user_id = coalesce(?, author_user_id) or status in ('ACCEPTEE', 'DEJA_RECUE'))
      order by seq desc limit 1`;
    return this._read(sql, subject, this._here, reader)[0] ?? null;
  }

  /** Newest first. */
  recent(limit: number, type?: OpType): QueuedOp[] {
    const here = 'select * from outbox where establishment = ?';
    return type
      ? this._read(`${here} and type = ? order by seq desc limit ?`, this._here, type, limit)
      : this._read(`${here} order by seq desc limit ?`, this._here, limit);
  }

  /** The server was reached and took none of them. */
  markAttempt(operations: readonly QueuedOp[], message: string): void {
    this._store.transaction(() => {
      for (const { opId } of operations) this._noteAttempt(opId, message);
    });
  }

  /** What the server decided is final: a later answer about the same operation changes nothing. */
  async applyAcks(acks: readonly OpAck[]): Promise<void> {
    const at = isoUtc(new Date());
    this._store.transaction(() => {
      for (const ack of acks) this._apply(ack, at);
      this._store.run(
        "delete from outbox where status <> 'EN_ATTENTE' and seq <= (select max(seq) - ? from outbox)",
        KEPT_DECIDED,
      );
    });
    await this._store.flush();
  }

  /** The server of an establishment answers elsewhere; to one author, or to all when null. */
  follow(from: string, to: string, author: string | null = null): void {
    this._store.run(
      'update outbox set establishment = ? where establishment = ? and author_user_id = coalesce(?, author_user_id)',
      to,
      from,
      author,
    );
  }

  /** For an account that leaves the device: what still waits for the server stays. */
  forgetAuthor(author: string, establishment = this._here): void {
    this._store.run(
      "delete from outbox where author_user_id = ? and establishment = ? and status <> 'EN_ATTENTE'",
      author,
      establishment,
    );
  }

  private get _here(): string {
    return establishmentKey(this._store.meta('server_url'), this._store.meta('tenant'));
  }

  private _apply(ack: OpAck, at: string): void {
    const decision = decisionOf(ack);
    if (decision === null) {
      this._noteAttempt(ack.opId, ack.message);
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

  private _noteAttempt(opId: string, message: string): void {
    this._store.run(
      "update outbox set attempts = attempts + 1, last_error = ? where op_id = ? and status = 'EN_ATTENTE'",
      message,
      opId,
    );
  }

  private _read(sql: string, ...params: SqlValue[]): QueuedOp[] {
    return this._store.rows<OutboxRow>(sql, ...params).map(queuedOp);
  }
}
