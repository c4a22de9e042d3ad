import { copyName } from '../files/received_file';
import type { DownloadedFile } from '../server/downloaded_file';
import type { OpenedFiles } from './platform';

/** A download starts a little after it is asked for: its copy stays until this many others followed. */
const COPIES = 10;

/**
 * A browser hands a file to another application by downloading it: on a phone it then offers to open it. A new tab
 * would share this application's origin, and so its stored data, with whatever the file holds.
 */
export class BrowserOpenedFiles implements OpenedFiles {
  private readonly _copies: string[] = [];

  async open({ bytes, fileName, mimeType }: DownloadedFile): Promise<void> {
    const address = URL.createObjectURL(new Blob([bytes], { type: mimeType }));
    this._copies.push(address);
    if (this._copies.length > COPIES) URL.revokeObjectURL(this._copies.shift()!);
    const link = Object.assign(document.createElement('a'), { href: address, download: copyName(fileName) });
    document.body.append(link);
    link.click();
    link.remove();
  }

  async purge(): Promise<void> {
    for (const address of this._copies.splice(0)) URL.revokeObjectURL(address);
  }
}
