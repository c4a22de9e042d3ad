import { copyName, previewKindOf } from '../files/received_file';
import type { DownloadedFile } from '../server/downloaded_file';
import type { OpenedFiles } from './platform';

/** The oldest copies go first: someone may open files all day. */
const COPIES = 10;

/**
 * For a browser, another application is a new tab when it can show the file, and a download for anything else.
 * Only types that carry no script get a tab: it shares this application's origin, and so its stored data.
 */
export class BrowserOpenedFiles implements OpenedFiles {
  private readonly _copies: string[] = [];

  async open({ bytes, fileName, mimeType }: DownloadedFile): Promise<void> {
    const kind = previewKindOf(mimeType, '');
    // Without a charset, a browser takes French text for another alphabet.
    const type = kind === 'text' ? 'text/plain;charset=utf-8' : mimeType;
    const address = URL.createObjectURL(new Blob([bytes], { type }));
    this._copies.push(address);
    if (this._copies.length > COPIES) URL.revokeObjectURL(this._copies.shift()!);

    if (kind !== 'none' && window.open(address, '_blank')) return;
    const link = Object.assign(document.createElement('a'), { href: address, download: copyName(fileName) });
    document.body.append(link);
    link.click();
    link.remove();
  }

  async purge(): Promise<void> {
    for (const address of this._copies.splice(0)) URL.revokeObjectURL(address);
  }
}
