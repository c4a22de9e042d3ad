/*
 * Keeps documents under one root folder of the browser's private files, by paths such as
 * compte/doc.pdf. Reading or deleting what isn't there is no error, while a write that fails in
 * any way is told as StorageRefused.
 */
import { type CoursFiles, StorageRefused } from './platform';

const ROOT = 'cours';

/** Course documents in the browser's private files. */
export class BrowserCoursFiles implements CoursFiles {
  /** The browser writes beside the file, and puts the new copy in its place when it is closed. */
  async write(path: string, bytes: Uint8Array<ArrayBuffer>): Promise<void> {
    try {
      const writable = await (await fileAt(path, true)).createWritable();
      try {
        await writable.write(bytes);
      } catch (failure) {
        // Drops the unfinished copy, so the former file stays as it was; a failure to abort must
        // not hide the first one.
        await writable.abort().catch(() => {});
        throw failure;
      }
      await writable.close();
    } catch (failure) {
      throw new StorageRefused(failure);
    }
  }

  async read(path: string): Promise<Uint8Array<ArrayBuffer> | null> {
    try {
      const file = await (await fileAt(path, false)).getFile();
      return new Uint8Array(await file.arrayBuffer());
    } catch (failure) {
      return absent(failure);
    }
  }

  async deleteAll(folder?: string): Promise<void> {
    const root = await navigator.storage.getDirectory();
    // Without the root folder there is nothing to delete, and parent is null.
    const parent = folder ? await root.getDirectoryHandle(ROOT).catch(absent) : root;
    await parent?.removeEntry(folder ?? ROOT, { recursive: true }).catch(absent);
  }
}

async function fileAt(path: string, create: boolean): Promise<FileSystemFileHandle> {
  // For compte/doc.pdf, the folders are cours then compte, and doc.pdf is the name.
  const folders = [ROOT, ...path.split('/')];
  const name = folders.pop()!;
  let folder = await navigator.storage.getDirectory();
  for (const next of folders) folder = await folder.getDirectoryHandle(next, { create });
  return folder.getFileHandle(name, { create });
}

function absent(failure: unknown): null {
  if (failure instanceof DOMException && failure.name === 'NotFoundError') return null;
  throw failure;
}
