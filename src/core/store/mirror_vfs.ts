import type initSqlite from '@evolu/sqlite-wasm';
import type { FileOperation } from '../platform/platform';

type Sqlite = Awaited<ReturnType<typeof initSqlite>>;

/** A file held whole in memory. `data` may be longer than the file: it grows by doubling. */
export interface HeldFile {
  data: Uint8Array;
  size: number;
}

/** The files of one database, and who repeats on disk what is done to them. */
export interface Mount {
  files: Map<string, HeldFile>;
  apply(operations: FileOperation[]): void;
}

interface OpenFile {
  file: HeldFile;
  name: string;
  /** Null for the engine's temporary files, which nobody repeats. */
  mount: Mount | null;
}

/** The engine's C structures, whose fields its published types name otherwise. */
interface Struct {
  [field: `$${string}`]: number;
  pointer: number;
  dispose(): void;
}
interface StructClass {
  new (pointer?: number): Struct;
  structInfo: { sizeof: number };
}
type Structs = Record<'sqlite3_file' | 'sqlite3_io_methods' | 'sqlite3_vfs', StructClass>;
type Install = (layer: Record<'io' | 'vfs', { struct: Struct; methods: object }>) => void;

const FIRST_SIZE = 65_536;
const JULIAN_DAY_OF_1970 = 2_440_587.5;
const DAY_MS = 86_400_000;

/**
 * Gives SQLite files that live in memory, so that every statement is synchronous. Each write, truncation, deletion
 * and sync is handed on in order: as SQLite's journal makes any prefix of that sequence recoverable, the copy on
 * disk may be cut anywhere. A path is `/<mount>/<name>`, so that one installed layer serves every open database.
 */
export function installMirrorVfs(sqlite: Sqlite, vfsName: string, mounts: Map<string, Mount>): void {
  const { capi, wasm } = sqlite;
  const structs = capi as unknown as Structs;
  const open = new Map<number, OpenFile>();

  const locate = (zName: number): { mount: Mount; name: string } => {
    const [, mount = '', name = ''] = (wasm.cstrToJs(zName) ?? '').split('/');
    const found = mounts.get(mount);
    if (!found) throw new Error(`No files mounted for ${mount}/${name}`);
    return { mount: found, name };
  };

  const fileMethods = {
    xClose(pFile: number) {
      open.delete(pFile);
      return 0;
    },
    xRead(pFile: number, target: number, length: number, offset64: bigint) {
      const { file } = open.get(pFile)!;
      const offset = Number(offset64);
      const found = Math.max(0, Math.min(file.size - offset, length));
      const heap = wasm.heap8u();
      if (found > 0) heap.set(file.data.subarray(offset, offset + found), target);
      if (found === length) return 0;
      heap.fill(0, target + found, target + length);
      return capi.SQLITE_IOERR_SHORT_READ;
    },
    xWrite(pFile: number, source: number, length: number, offset64: bigint) {
      const { file, name, mount } = open.get(pFile)!;
      const offset = Number(offset64);
      const bytes = wasm.heap8u().slice(source, source + length) as Uint8Array<ArrayBuffer>;
      resize(file, Math.max(file.size, offset + length));
      file.data.set(bytes, offset);
      mount?.apply([{ op: 'write', name, offset, bytes }]);
      return 0;
    },
    xTruncate(pFile: number, size64: bigint) {
      const { file, name, mount } = open.get(pFile)!;
      const size = Number(size64);
      resize(file, size);
      mount?.apply([{ op: 'truncate', name, size }]);
      return 0;
    },
    xSync(pFile: number) {
      const { name, mount } = open.get(pFile)!;
      mount?.apply([{ op: 'sync', name }]);
      return 0;
    },
    xFileSize(pFile: number, pSize: number) {
      wasm.poke64(pSize, BigInt(open.get(pFile)!.file.size));
      return 0;
    },
    // One connection holds the files: there is nobody to lock out.
    xLock: (_pFile: number, _level: number) => 0,
    xUnlock: (_pFile: number, _level: number) => 0,
    xCheckReservedLock(_pFile: number, pResult: number) {
      wasm.poke32(pResult, 0);
      return 0;
    },
    xFileControl: (_pFile: number, _op: number, _pArg: number) => capi.SQLITE_NOTFOUND,
    xSectorSize: (_pFile: number) => 4096,
    // As on every usual system, a write cut short never damages the bytes beside it: no padding between commits.
    xDeviceCharacteristics: (_pFile: number) =>
      capi.SQLITE_IOCAP_UNDELETABLE_WHEN_OPEN | capi.SQLITE_IOCAP_POWERSAFE_OVERWRITE,
  };

  const layerMethods = {
    xOpen(_pVfs: number, zName: number, pFile: number, flags: number, pOutFlags: number) {
      const temporary = { file: emptyFile(), name: '', mount: null };
      const opened = zName ? openNamed(locate(zName), (flags & capi.SQLITE_OPEN_CREATE) !== 0) : temporary;
      if (!opened) return capi.SQLITE_CANTOPEN;
      open.set(pFile, opened);
      const struct = new structs.sqlite3_file(pFile);
      struct.$pMethods = ioStruct.pointer;
      struct.dispose();
      if (pOutFlags) wasm.poke32(pOutFlags, flags);
      return 0;
    },
    xDelete(_pVfs: number, zName: number, _syncFolder: number) {
      const { mount, name } = locate(zName);
      if (mount.files.delete(name)) mount.apply([{ op: 'delete', name }]);
      return 0;
    },
    xAccess(_pVfs: number, zName: number, _flags: number, pResult: number) {
      const { mount, name } = locate(zName);
      wasm.poke32(pResult, mount.files.has(name) ? 1 : 0);
      return 0;
    },
    xFullPathname(_pVfs: number, zName: number, length: number, pOut: number) {
      return wasm.cstrncpy(pOut, zName, length) < length ? 0 : capi.SQLITE_CANTOPEN;
    },
    xGetLastError: (_pVfs: number, _length: number, _pOut: number) => 0,
    xCurrentTime(_pVfs: number, pOut: number) {
      wasm.poke(pOut, JULIAN_DAY_OF_1970 + Date.now() / DAY_MS, 'double');
      return 0;
    },
    xCurrentTimeInt64(_pVfs: number, pOut: number) {
      wasm.poke64(pOut, BigInt(JULIAN_DAY_OF_1970 * DAY_MS + Date.now()));
      return 0;
    },
  };

  const ioStruct = new structs.sqlite3_io_methods();
  ioStruct.$iVersion = 1;
  const vfsStruct = new structs.sqlite3_vfs();
  const standard = new structs.sqlite3_vfs(capi.sqlite3_vfs_find(null));
  vfsStruct.$iVersion = 2;
  vfsStruct.$szOsFile = structs.sqlite3_file.structInfo.sizeof;
  vfsStruct.$mxPathname = 512;
  vfsStruct.$xRandomness = standard.$xRandomness!;
  vfsStruct.$xSleep = standard.$xSleep!;
  standard.dispose();
  vfsStruct.$zName = wasm.allocCString(vfsName, false);
  (sqlite.vfs.installVfs as unknown as Install)({
    io: { struct: ioStruct, methods: fileMethods },
    vfs: { struct: vfsStruct, methods: layerMethods },
  });
}

export function heldFile(data: Uint8Array): HeldFile {
  return { data, size: data.length };
}

function emptyFile(): HeldFile {
  return heldFile(new Uint8Array(0));
}

function openNamed({ mount, name }: { mount: Mount; name: string }, create: boolean): OpenFile | null {
  let file = mount.files.get(name);
  if (!file) {
    if (!create) return null;
    file = emptyFile();
    mount.files.set(name, file);
  }
  return { file, name, mount };
}

/** What lies beyond the old end reads as zeros, as on a disk. */
export function resize(file: HeldFile, size: number): void {
  if (size > file.data.length) {
    const grown = new Uint8Array(Math.max(size, file.data.length * 2, FIRST_SIZE));
    grown.set(file.data.subarray(0, file.size));
    file.data = grown;
  } else if (size < file.size) {
    file.data.fill(0, size, file.size);
  }
  file.size = size;
}
