import type { Attachment } from '../core/files/attachment';
import type { FilePicker, OpenedFiles } from '../core/platform/platform';
import type { DownloadedFile } from '../core/server/downloaded_file';

/** Answers with the file that the test puts here, once; a person who changes their mind otherwise. */
export class MemoryPicker implements FilePicker {
  next: Attachment | null = null;

  async pickFile(): Promise<Attachment | null> {
    const chosen = this.next;
    this.next = null;
    return chosen;
  }

  takePhoto(): Promise<Attachment | null> {
    return this.pickFile();
  }
}

export class MemoryOpenedFiles implements OpenedFiles {
  /** What other applications hold, the newest last. */
  readonly files: DownloadedFile[] = [];
  /** The sentence of a device on which no application takes the file. */
  refusal: string | null = null;

  async open(file: DownloadedFile): Promise<void> {
    if (this.refusal !== null) throw new Error(this.refusal);
    this.files.push(file);
  }

  async purge(): Promise<void> {
    this.files.length = 0;
  }
}
