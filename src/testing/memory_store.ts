import { type DatabaseFiles, type FileOperation, StorageRefused } from '../core/platform/platform';
import { LocalStore } from '../core/store/local_store';
import { type HeldFile, heldFile, resize } from '../core/store/mirror_vfs';

type Files = Map<string, Uint8Array<ArrayBuffer>>;

/** The device's database files without a disk. It remembers every operation, so that a test can cut them anywhere. */
export class MemoryDatabaseFiles implements DatabaseFiles {
  readonly operations: FileOperation[] = [];
  /** Takes nothing more; what is written meanwhile waits, and is lost with the page. */
  full = false;
  private _waiting: FileOperation[] = [];
  private readonly _first: Files;

  constructor(first: Files = new Map()) {
    this._first = first;
  }

  async open(name: string): Promise<Files> {
    return new Map([...this.filesAfter(this.operations.length)].filter(([file]) => file.startsWith(name)));
  }

  apply(operations: FileOperation[]): void {
    this._waiting.push(...operations);
    if (!this.full) this.operations.push(...this._waiting.splice(0));
  }

  async flush(): Promise<void> {
    this.apply([]);
    if (this.full) throw new StorageRefused();
  }

  persist(): void {}

  async close(): Promise<void> {
    this._waiting = [];
  }

  async delete(name: string): Promise<void> {
    const suffixes = ['', '-wal', '-shm', '-journal'];
    this.apply(suffixes.map((suffix) => ({ op: 'delete', name: name + suffix })));
  }

  /** What the disk holds once that many operations were done on it. */
  filesAfter(count: number): Files {
    const files = new Map([...this._first].map(([name, bytes]) => [name, heldFile(bytes.slice())]));
    for (const operation of this.operations.slice(0, count)) repeat(operation, files);
    return new Map(
      [...files].map(([name, { data, size }]) => [name, new Uint8Array(data.subarray(0, size))]),
    );
  }
}

/** An empty store, as on the first start of a device. */
export function openMemoryStore(): Promise<LocalStore> {
  return LocalStore.open(new MemoryDatabaseFiles(), 'brindelo-terrain.db', LocalStore.newKey());
}

function repeat(operation: FileOperation, files: Map<string, HeldFile>): void {
  const { name } = operation;
  if (operation.op === 'delete') {
    files.delete(name);
    return;
  }
  const file = files.get(name) ?? heldFile(new Uint8Array(0));
  files.set(name, file);
  if (operation.op === 'truncate') {
    resize(file, operation.size);
  } else if (operation.op === 'write') {
    resize(file, Math.max(file.size, operation.offset + operation.bytes.length));
    file.data.set(operation.bytes, operation.offset);
  }
}
