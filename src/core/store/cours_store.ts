import type { CoursFiles } from '../platform/platform';
import { sha1Hex } from '../rules/digest';
import { isObject, type JsonObject, numberOrNull, object, parseJson, textOrNull } from '../server/readers';
import type { LocalStore } from './local_store';

/** One document kept on the device. */
export interface CoursSaved {
  id: string;
  title: string;
  /** The server's version when it was saved. */
  version: number;
  /** The subject's title. */
  group: string;
  chapter: string;
  updatedAt: string | null;
  savedAt: string;
  /** The person asked to keep it, rather than only read it. */
  downloaded: boolean;
  /** It may not leave the application. So it is until the server has said otherwise. */
  readOnly: boolean;
  file: string;
}

type NewDocument = Pick<CoursSaved, 'id' | 'title' | 'version' | 'group' | 'chapter' | 'updatedAt'> & {
  bytes: Uint8Array<ArrayBuffer>;
  /** As before, unless the server has just said it. */
  readOnly?: boolean;
};

/** The course documents of one account: files in a folder of its own, and their index in the database. */
export class CoursStore {
  readonly store: LocalStore;
  readonly key: string;
  private readonly _files: CoursFiles;

  constructor(store: LocalStore, files: CoursFiles, key: string) {
    this.store = store;
    this.key = key;
    this._files = files;
  }

  /** Null when nobody is signed in, or when the device keeps nothing. */
  static open(
    store: LocalStore | null,
    files: CoursFiles,
    tenant: string | null,
    userId: string | null,
  ): CoursStore | null {
    return store && userId ? new CoursStore(store, files, coursKey(tenant, userId)) : null;
  }

  get all(): CoursSaved[] {
    return Object.values(object(this._load().docs)).flatMap((entry) => coursSaved(entry) ?? []);
  }

  get(id: string): CoursSaved | null {
    return this.all.find((saved) => saved.id === id) ?? null;
  }

  async save({ bytes, ...document }: NewDocument): Promise<CoursSaved> {
    const { id, version } = document;
    const file = `${this.key}/${id.replace(/[^A-Za-z0-9_-]+/g, '_')}.pdf`;
    await this._files.write(file, bytes);
    const earlier = this.get(id);
    const downloaded = earlier?.version === version && earlier.downloaded;
    const readOnly = document.readOnly ?? earlier?.readOnly ?? true;
    const saved = { ...document, savedAt: new Date().toISOString(), downloaded, readOnly, file };
    await this._index(saved);
    return saved;
  }

  /** Keeps the last course list as the server sent it, so that it shows at once next time. */
  saveList(answer: object): Promise<void> {
    return this._write({ ...this._load(), list: answer });
  }

  get lastList(): JsonObject | null {
    const { list } = this._load();
    return isObject(list) ? list : null;
  }

  async markDownloaded(id: string): Promise<void> {
    const saved = this.get(id);
    if (saved) await this._index({ ...saved, downloaded: true });
  }

  async markReadOnly(id: string, readOnly: boolean): Promise<void> {
    const saved = this.get(id);
    if (saved && saved.readOnly !== readOnly) await this._index({ ...saved, readOnly });
  }

  /** Forgets a document whose file is gone: it would pass for one that can be read. */
  async bytes(id: string): Promise<Uint8Array<ArrayBuffer> | null> {
    const saved = this.get(id);
    const bytes = saved && (await this._files.read(saved.file));
    if (saved && !bytes) await this._forget(id);
    return bytes;
  }

  /** For an account that leaves the device. */
  async eraseAll(): Promise<void> {
    await this._files.deleteAll(this.key);
    this.store.setMeta(`cours:${this.key}`, null);
  }

  private _index(saved: CoursSaved): Promise<void> {
    const entry = this._load();
    return this._write({ ...entry, docs: { ...object(entry.docs), [saved.id]: saved } });
  }

  private _forget(id: string): Promise<void> {
    const entry = this._load();
    const { [id]: _, ...docs } = object(entry.docs);
    return this._write({ ...entry, docs });
  }

  private _load(): JsonObject {
    return object(parseJson(this.store.meta(`cours:${this.key}`)));
  }

  private _write(entry: JsonObject): Promise<void> {
    return this.store.recordMeta(`cours:${this.key}`, JSON.stringify(entry));
  }
}

/** Names an account's folder without naming the person. */
export function coursKey(tenant: string | null, userId: string): string {
  return sha1Hex(`${tenant ?? ''}|${userId}|`).slice(0, 16);
}

/** A record of the index, or null when it can't lead to a document. */
function coursSaved(entry: unknown): CoursSaved | null {
  if (!isObject(entry) || typeof entry.id !== 'string' || typeof entry.file !== 'string') return null;
  return {
    id: entry.id,
    title: String(entry.title ?? ''),
    version: Math.trunc(numberOrNull(entry.version) ?? 1),
    group: String(entry.group ?? ''),
    chapter: String(entry.chapter ?? ''),
    updatedAt: textOrNull(entry.updatedAt),
    savedAt: String(entry.savedAt ?? ''),
    downloaded: entry.downloaded === true,
    readOnly: entry.readOnly !== false,
    file: entry.file,
  };
}
