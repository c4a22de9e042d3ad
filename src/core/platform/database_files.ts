import type { Answer, Order } from './database_worker';
// Within the page's own script: while a version makes way, a browser can lose the question for a file.
import DatabaseWorker from './database_worker?worker&inline';
import {
  type DatabaseFiles,
  type FileOperation,
  StorageInUse,
  StorageMissing,
  StorageRefused,
} from './platform';

/** A slow phone reads a full store in less. */
const SILENCE_MS = 10_000;

interface Waiting {
  resolve(files: Answer['files']): void;
  reject(failure: Error): void;
}

/** The database on the browser's private files. Only a worker can write there in place: it repeats every write. */
export class BrowserDatabaseFiles implements DatabaseFiles {
  private _worker = this._begin();
  private readonly _waiting = new Map<number, Waiting>();
  private _lastId = 0;
  private _queued: FileOperation[] = [];
  private _stopped: Error | null = null;

  /** Nothing shows before this: a worker that never answers, whatever the cause, gives way to another, once. */
  async open(name: string): Promise<Map<string, Uint8Array<ArrayBuffer>>> {
    const order = { kind: 'open', name } as const;
    const silence = new Promise<null>((resolve) => setTimeout(resolve, SILENCE_MS, null));
    const files = await Promise.race([this._ask(order), silence]);
    if (files !== null) return files ?? new Map();
    this._worker.terminate();
    this._worker = this._begin();
    return (await this._ask(order)) ?? new Map();
  }

  apply(operations: FileOperation[]): void {
    if (this._queued.length === 0) queueMicrotask(() => this._sendQuietly());
    this._queued.push(...operations);
  }

  async flush(): Promise<void> {
    await this._send();
  }

  persist(): void {
    navigator.storage.persist().catch(() => {});
  }

  async close(): Promise<void> {
    this._sendQuietly();
    await this._ask({ kind: 'close' });
  }

  async delete(name: string): Promise<void> {
    await this._ask({ kind: 'delete', name });
  }

  private _begin(): Worker {
    const worker = new DatabaseWorker();
    worker.onmessage = ({ data }: MessageEvent<Answer>) => this._settle(data);
    worker.onerror = ({ message }) => this._stop(new Error(message || 'database worker'));
    return worker;
  }

  /** What a transaction wrote leaves together. Should the disk refuse it, the next `flush` tries again and tells. */
  private _sendQuietly(): void {
    if (this._queued.length > 0) this._send().catch(() => {});
  }

  private _send(): Promise<unknown> {
    const operations = this._queued;
    this._queued = [];
    const buffers = operations.flatMap((one) => (one.op === 'write' ? [one.bytes.buffer] : []));
    return this._ask({ kind: 'apply', operations }, buffers).catch((failure) => {
      throw new StorageRefused(failure);
    });
  }

  private _ask(order: Order, buffers: ArrayBuffer[] = []): Promise<Answer['files']> {
    if (this._stopped) return Promise.reject(this._stopped);
    return new Promise((resolve, reject) => {
      this._lastId += 1;
      this._waiting.set(this._lastId, { resolve, reject });
      this._worker.postMessage({ id: this._lastId, order }, buffers);
    });
  }

  private _settle({ id, files, failure }: Answer): void {
    const waiting = this._waiting.get(id);
    this._waiting.delete(id);
    if (failure === undefined) waiting?.resolve(files);
    else if (failure === 'in-use') waiting?.reject(new StorageInUse());
    else waiting?.reject(failure === 'missing' ? new StorageMissing() : new Error(failure));
  }

  private _stop(failure: Error): void {
    this._stopped = failure;
    for (const { reject } of this._waiting.values()) reject(failure);
    this._waiting.clear();
  }
}
