/*
 * Holds files in a Map by path; a path that was never written reads as null.
 */
import type { CoursFiles } from '../core/platform/platform';

export class MemoryCoursFiles implements CoursFiles {
  readonly files = new Map<string, Uint8Array<ArrayBuffer>>();

  async write(path: string, bytes: Uint8Array<ArrayBuffer>): Promise<void> {
    // Stores a copy, so later changes to the caller's buffer don't reach it.
    this.files.set(path, bytes.slice());
  }

  async read(path: string): Promise<Uint8Array<ArrayBuffer> | null> {
    return this.files.get(path) ?? null;
  }

  async deleteAll(): Promise<void> {
    this.files.clear();
  }
}
