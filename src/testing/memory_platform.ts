import type { Attachment } from '../core/files/attachment';
import type {
  Clipboard,
  CoursFiles,
  FilePicker,
  OpenedFiles,
  SecretStorage,
} from '../core/platform/platform';
import type { DownloadedFile } from '../core/server/downloaded_file';

export class MemorySecrets implements SecretStorage {
  readonly values = new Map<string, string>();

  async read(key: string): Promise<string | null> {
    return this.values.get(key) ?? null;
  }

  async write(key: string, value: string): Promise<void> {
    this.values.set(key, value);
  }

  async delete(key: string): Promise<void> {
    this.values.delete(key);
  }

  async deleteAll({ but }: { but?: string } = {}): Promise<void> {
    // Without `but`, no key equals undefined and the whole map is emptied.
    for (const key of [...this.values.keys()]) if (key !== but) this.values.delete(key);
  }
}

export class MemoryCoursFiles implements CoursFiles {
  readonly files = new Map<string, Uint8Array<ArrayBuffer>>();

  async write(path: string, bytes: Uint8Array<ArrayBuffer>): Promise<void> {
    // Keeps the caller's array itself, so a later change to it shows in what is read.
    this.files.set(path, bytes);
  }

  async read(path: string): Promise<Uint8Array<ArrayBuffer> | null> {
    return this.files.get(path) ?? null;
  }

  async deleteAll(folder?: string): Promise<void> {
    // The slash ends the folder's name: deleting `a` removes `a/x` and leaves `ab/x`. No folder,
    // or an empty one, removes everything.
    for (const path of [...this.files.keys()])
      if (!folder || path.startsWith(`${folder}/`)) this.files.delete(path);
  }
}

export class MemoryPicker implements FilePicker {
  /** What the person picks or takes next; null when they give up. */
  next: Attachment | null = null;

  async pickFile(): Promise<Attachment | null> {
    // `next` stays set, so repeated picks give the same file until the test changes it.
    return this.next;
  }

  async takePhoto(): Promise<Attachment | null> {
    return this.next;
  }
}

export class MemoryOpenedFiles implements OpenedFiles {
  files: DownloadedFile[] = [];

  async open(file: DownloadedFile): Promise<void> {
    this.files.push(file);
  }

  async purge(): Promise<void> {
    // A new array: a reference taken earlier still holds the old list.
    this.files = [];
  }
}

export class MemoryClipboard implements Clipboard {
  text = '';

  async write(text: string): Promise<void> {
    this.text = text;
  }
}
