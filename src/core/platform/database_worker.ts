import type { FileOperation } from './platform';

export type Order =
  | { kind: 'open' | 'delete'; name: string }
  | { kind: 'apply'; operations: FileOperation[] }
  | { kind: 'close' };

export interface Answer {
  id: number;
  files?: Map<string, Uint8Array<ArrayBuffer>>;
  /** What went wrong; `in-use` when another window holds the files, `missing` where the browser keeps none. */
  failure?: string;
}

/** What only workers have, and the types of the page therefore leave out. Older browsers answer some of it later. */
interface DiskFile {
  getSize(): number | Promise<number>;
  read(target: Uint8Array, options: { at: number }): number;
  write(source: Uint8Array, options: { at: number }): number;
  truncate(size: number): void | Promise<void>;
  flush(): void | Promise<void>;
  close(): void | Promise<void>;
}
type Entry = FileSystemFileHandle & { createSyncAccessHandle(): Promise<DiskFile> };

const FOLDER = 'database';
/** A page that was just left, or loaded again, lets go of its files a moment later. */
const PATIENCE_MS = 3000;
const RETRY_MS = 50;

const open = new Map<string, DiskFile>();
/** Handed on, but not on disk yet: what a full disk refused stays first in line. */
let waiting: FileOperation[] = [];
let orders: Promise<unknown> = Promise.resolve();

addEventListener('message', ({ data: { id, order } }: MessageEvent<{ id: number; order: Order }>) => {
  orders = orders
    .then(() => obey(order))
    .then(
      (files) =>
        answer(
          { id, files },
          [...(files?.values() ?? [])].map((bytes) => bytes.buffer),
        ),
      (failure) => answer({ id, failure: nameOf(failure) }),
    );
});

function answer(message: Answer, transfer: ArrayBuffer[] = []): void {
  postMessage(message, { transfer });
}

async function obey(order: Order): Promise<Answer['files']> {
  switch (order.kind) {
    case 'open':
      return openAll(order.name);
    case 'apply':
      await catchUp(order.operations);
      return undefined;
    case 'close':
      await closeAll();
      return undefined;
    case 'delete': {
      const limit = performance.now() + PATIENCE_MS;
      for (const suffix of ['', '-wal', '-shm', '-journal']) {
        await patiently(limit, () => remove(order.name + suffix));
      }
      return undefined;
    }
  }
}

/** The main file is made at once, even empty: holding it is what keeps a second window out. */
async function openAll(name: string): Promise<Map<string, Uint8Array<ArrayBuffer>>> {
  if (open.size > 0) throw new Error('The database files are open already.');
  const files = new Map<string, Uint8Array<ArrayBuffer>>();
  const limit = performance.now() + PATIENCE_MS;
  try {
    await patiently(limit, () => diskFile(name));
    for await (const found of (await folder()).keys()) {
      if (!found.startsWith(name)) continue;
      const file = await patiently(limit, () => diskFile(found));
      const bytes = new Uint8Array(await file.getSize());
      file.read(bytes, { at: 0 });
      files.set(found, bytes);
    }
    return files;
  } catch (failure) {
    await closeAll();
    throw failure;
  }
}

async function patiently<T>(limit: number, attempt: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await attempt();
    } catch (failure) {
      if (!isHeld(failure) || performance.now() > limit) throw failure;
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    }
  }
}

async function catchUp(operations: FileOperation[]): Promise<void> {
  waiting = waiting.length > 0 ? waiting.concat(operations) : operations;
  let done = 0;
  try {
    for (const operation of waiting) {
      await repeat(operation);
      done += 1;
    }
  } finally {
    waiting = waiting.slice(done);
  }
}

async function repeat(operation: FileOperation): Promise<void> {
  const { op, name } = operation;
  if (op === 'delete') return remove(name);
  const file = await diskFile(name);
  if (op === 'sync') await file.flush();
  if (op === 'truncate') await file.truncate(operation.size);
  if (op === 'write') {
    const written = file.write(operation.bytes, { at: operation.offset });
    if (written < operation.bytes.length) throw new Error('The disk took only a part');
  }
}

async function diskFile(name: string): Promise<DiskFile> {
  const known = open.get(name);
  if (known) return known;
  const entry = (await (await folder()).getFileHandle(name, { create: true })) as Entry;
  const file = await entry.createSyncAccessHandle();
  open.set(name, file);
  return file;
}

async function remove(name: string): Promise<void> {
  await open.get(name)?.close();
  open.delete(name);
  await (await folder()).removeEntry(name).catch((failure) => {
    if (failure?.name !== 'NotFoundError') throw failure;
  });
}

async function closeAll(): Promise<void> {
  for (const file of open.values()) await file.close();
  open.clear();
  waiting = [];
}

/** What a browser says that keeps no files differs from one to the next. */
class NoFiles extends Error {}

async function folder(): Promise<FileSystemDirectoryHandle> {
  const root = await navigator.storage.getDirectory().catch(() => {
    throw new NoFiles();
  });
  return root.getDirectoryHandle(FOLDER, { create: true });
}

function nameOf(failure: unknown): string {
  if (isHeld(failure)) return 'in-use';
  return failure instanceof NoFiles ? 'missing' : String(failure);
}

function isHeld(failure: unknown): boolean {
  return failure instanceof DOMException && failure.name === 'NoModificationAllowedError';
}
