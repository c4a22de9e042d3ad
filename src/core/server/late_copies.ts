import type { Query, SavedReads } from './stale_reads';

/**
 * Writes copies one by one in quiet moments: a slow phone shows an answer sooner than it writes it. Whoever looks for a
 * copy finds all of them.
 */
export class LateCopies implements SavedReads {
  private readonly _saved: SavedReads;
  private readonly _quietMoment: () => Promise<unknown>;
  private _waiting: Parameters<SavedReads['put']>[] = [];

  constructor(saved: SavedReads, quietMoment: () => Promise<unknown>) {
    this._saved = saved;
    this._quietMoment = quietMoment;
  }

  get scope(): string | null {
    return this._saved.scope;
  }

  put(...copy: Parameters<SavedReads['put']>): void {
    this._waiting.push(copy);
    if (this._waiting.length === 1) void this._write();
  }

  read(path: string, query?: Query) {
    this._writeAll();
    return this._saved.read(path, query);
  }

  forget(...copy: Parameters<SavedReads['forget']>): void {
    this._writeAll();
    this._saved.forget(...copy);
  }

  private async _write(): Promise<void> {
    while (this._waiting.length > 0) {
      await this._quietMoment();
      const next = this._waiting.shift();
      if (next) this._saved.put(...next);
    }
  }

  private _writeAll(): void {
    for (const copy of this._waiting.splice(0)) this._saved.put(...copy);
  }
}
