import { Observable } from '../../core/observable';
import type { BrindeloApi, ServerVerbs } from '../../core/server/api';
import { ApiException, errorMessage } from '../../core/server/api_exception';
import { type PageVerbs, StaleReads } from '../../core/server/stale_reads';
import { withShownParts } from './optional_read';

/** Reads what a page shows through the client that it is handed, and does nothing else: it runs several times. */
export type Load<T> = (api: ServerVerbs) => Promise<T>;

interface Shown<T> {
  state: 'shown';
  data: T;
  /** When the server gave the oldest part of it. */
  savedAt: Date;
  /** Why it may no longer be so, to follow that time; null while the server has just said it. */
  doubt: string | null;
}

export type Loading<T> = { state: 'waiting' } | { state: 'failed'; failure: unknown } | Shown<T>;

/** How long a page waits for the server before copies stand in for it. */
export const PATIENCE = 3000;
/** Answers that come within this time show at once. */
const GATHERING = 50;

const ASKING = ', mise à jour…';
export const OFFLINE = ' - hors connexion';

/**
 * What a page can show of its reads: first what the server has answered, after a while copies of the rest, in the end
 * all answers. What is shown stands while it is read again: then it changes, or tells how old it is.
 */
export class PageLoad<T> extends Observable {
  loading: Loading<T> = { state: 'waiting' };
  /** When it was last asked to read again; 0 before. */
  reloadedAt = 0;
  /** Of the latest load: what comes of an earlier one is dropped. */
  private _reads: StaleReads | null = null;
  /** Something was done since the server told what is shown: no older answer may hide it. */
  private _done = false;
  /** All reads of a load have ended well: until then only a part of the page may be shown. */
  private _whole = false;
  private _toldAt = 0;

  /** When the load began that the school last answered itself, all of it: no copy, nothing that it had told before. */
  readonly toldAt = () => this._toldAt;

  /** When the latest load began, by `performance.now()`. */
  get begun(): number | null {
    return this._reads?.begun ?? null;
  }

  /** Some read of it found nobody. */
  get missed(): boolean {
    return this._reads?.unanswered === true;
  }

  /** `done` gives what is shown the look of what the person has just done, until the server tells it. */
  async read(api: Pick<BrindeloApi, 'withStaleReads'> | null, load: Load<T>, done?: (data: T) => T) {
    if (this.loading.state === 'failed') this.loading = { state: 'waiting' };
    if (this.loading.state === 'shown' && this.loading.doubt)
      this.loading = { ...this.loading, doubt: ASKING };
    if (done && this.loading.state === 'shown') {
      this.loading = { ...this.loading, data: done(this.loading.data) };
      this._done = true;
    }
    if (this._reads) this.reloadedAt = Date.now();
    const reads = new StaleReads(this._done ? null : this._reads);
    this._reads = reads;
    this.notifyListeners();
    if (!api) return this._fail(new Error('Aucun établissement n’est connecté.'));
    const client = api.withStaleReads(reads);
    const end = this._done ? undefined : this._showSoFar(client, reads, load);
    try {
      const data = await load(client);
      if (this._reads !== reads) return;
      this._whole = true;
      if (!reads.oldest) this._toldAt = reads.begun;
      this._show(data, reads.oldest, OFFLINE);
    } catch (failure) {
      if (this._reads === reads) this._fail(failure);
    } finally {
      end?.();
    }
  }

  /** Drops what is shown and what is on its way. */
  clear(): void {
    this._reads = null;
    this._done = false;
    this._whole = false;
    this.loading = { state: 'waiting' };
  }

  /** Shows what is known whenever an answer has come, and copies of the rest after a while. Returns what ends it. */
  private _showSoFar(client: PageVerbs, reads: StaleReads, load: Load<T>): () => void {
    let copies = false;
    let soon = false;
    let over = false;
    const awaited = () => !over && this._reads === reads;
    const look = async () => {
      soon = false;
      if (!awaited()) return;
      const seen = new StaleReads();
      try {
        const data = await load(client.soFar(seen, copies));
        if (awaited()) this._show(data, seen.oldest, ASKING);
      } catch {
        // What the page can't do without has not come yet.
      }
    };
    reads.onEnd = () => {
      if (!soon) setTimeout(look, GATHERING);
      soon = true;
    };
    const late = setTimeout(() => {
      copies = true;
      void look();
    }, PATIENCE);
    return () => {
      over = true;
      clearTimeout(late);
    };
  }

  private _show(data: T, oldest: Date | null, doubt: string): void {
    if (oldest && this._done && this.loading.state === 'shown') {
      this.loading = { ...this.loading, doubt };
    } else {
      const shown =
        this._done && this.loading.state === 'shown' ? withShownParts(data, this.loading.data) : data;
      this._done = false;
      this.loading = { state: 'shown', data: shown, savedAt: oldest ?? new Date(), doubt: oldest && doubt };
    }
    this.notifyListeners();
  }

  private _fail(failure: unknown): void {
    const known = failure instanceof ApiException ? failure : null;
    // What this account may no longer see, or what is no longer there, doesn't stay.
    const gone = known !== null && [403, 404].includes(known.status);
    const unreachable = known?.code === 'UNREACHABLE';
    // A page that is nothing without network: the part that came before would wait for the rest for ever.
    const part = unreachable && !this._whole;
    if (this.loading.state === 'shown' && !gone && !part) {
      const doubt = unreachable ? OFFLINE : ` - ${errorMessage(failure)}`;
      this.loading = { ...this.loading, doubt };
    } else {
      this.loading = { state: 'failed', failure };
    }
    this.notifyListeners();
  }
}
