import type { DatabaseFiles, FileOperation } from '../core/platform/platform';
import { LocalStore } from '../core/store/local_store';

type Files = Map<string, Uint8Array<ArrayBuffer>>;

/** The device's database files without a disk. It remembers every operation, so that a test can cut them anywhere. */
export class MemoryDatabaseFiles implements DatabaseFiles {
  readonly operations: FileOperation[] = [];
  private readonly _first: Files;
  private readonly _now: Files;

  constructor(first: Files = new Map()) {
    this._first = first;
    this._now = new Map(first);
  }

  async open(name: string): Promise<Files> {
    const found = [...this._now].filter(([file]) => file.startsWith(name));
    return new Map(found.map(([file, bytes]) => [file, bytes.slice()]));
  }

  apply(operations: FileOperation[]): void {
    for (const operation of operations) {
      this.operations.push(operation);
      repeat(operation, this._now);
    }
  }

  async flush(): Promise<void> {}

  persist(): void {}

  async close(): Promise<void> {}

  async delete(name: string): Promise<void> {
    for (const suffix of ['', '-wal', '-shm', '-journal']) this._now.delete(name + suffix);
  }

  /** What the disk would hold if the device had stopped after that many operations. */
  cutAfter(count: number): MemoryDatabaseFiles {
    const files: Files = new Map(this._first);
    for (const operation of this.operations.slice(0, count)) repeat(operation, files);
    return new MemoryDatabaseFiles(files);
  }
}

/** An empty store, as on the first start of a device. */
export function openMemoryStore(): Promise<LocalStore> {
  return LocalStore.open(new MemoryDatabaseFiles(), 'brindelo-terrain.db', LocalStore.newKey());
}

function repeat(operation: FileOperation, files: Files): void {
  const { name } = operation;
  const before = files.get(name) ?? new Uint8Array(0);
  if (operation.op === 'delete') {
    files.delete(name);
  } else if (operation.op === 'truncate') {
    files.set(name, resized(before, operation.size));
  } else if (operation.op === 'write') {
    const after = resized(before, Math.max(before.length, operation.offset + operation.bytes.length));
    after.set(operation.bytes, operation.offset);
    files.set(name, after);
  }
}

function resized(bytes: Uint8Array, size: number): Uint8Array<ArrayBuffer> {
  const copy = new Uint8Array(size);
  copy.set(bytes.subarray(0, size));
  return copy;
}
