import { Observable } from '../../../core/observable';
import type { PastPapers } from '../../../core/server/endpoints/pupil';
import { list, object, text } from '../../../core/server/readers';
import { ds } from '../../format/texts';

/** An empty text stands for all. */
export interface PaperFilters {
  level: string;
  year: string;
  session: string;
}

/** What the school offers to choose among. */
interface Offered {
  levels?: unknown;
  years?: unknown;
}

export const offered = (answer: PastPapers | null, what: keyof Offered): string[] =>
  list(object<Offered>(answer?.filters)[what]).map((value) => ds(value));

/** How long typing must pause before it searches. */
const PAUSE = 350;

/** A search of past papers. What is found stays until the answer to the latest question takes its place. */
export class PaperSearch extends Observable {
  typed = '';
  filters: PaperFilters = { level: '', year: '', session: '' };
  loading = true;
  found: PastPapers | null = null;
  failure: unknown = null;
  private readonly _read: (query: Record<string, string>) => Promise<PastPapers>;
  /** The person's own level is put once, unless another one was chosen before. */
  private _levelSettled = false;
  private _questions = 0;
  private _pause?: ReturnType<typeof setTimeout>;

  constructor(read: (query: Record<string, string>) => Promise<PastPapers>) {
    super();
    this._read = read;
  }

  type(typed: string): void {
    this.typed = typed;
    clearTimeout(this._pause);
    // Whoever has emptied the field has nothing more to type.
    if (typed === '') return void this.ask();
    this._pause = setTimeout(() => void this.ask(), PAUSE);
    this.notifyListeners();
  }

  choose(filter: Partial<PaperFilters>): void {
    if (filter.level !== undefined) this._levelSettled = true;
    this.filters = { ...this.filters, ...filter };
    void this.ask();
  }

  async ask(): Promise<void> {
    this.stop();
    const question = this._questions;
    this.loading = true;
    this.notifyListeners();
    const asked = Object.entries({ q: this.typed.trim(), ...this.filters }).filter(([, value]) => value);
    try {
      const found = await this._read(Object.fromEntries(asked));
      if (question !== this._questions) return;
      this.found = found;
      this.failure = null;
      if (this._settleLevel()) return this.ask();
    } catch (failure) {
      if (question !== this._questions) return;
      this.failure = failure;
    }
    this.loading = false;
    this.notifyListeners();
  }

  /** Drops what is typed and not yet asked, and what is on its way. */
  stop(): void {
    clearTimeout(this._pause);
    this._questions += 1;
  }

  /** Says whether the person's level was put among the filters. */
  private _settleLevel(): boolean {
    const level = text(this.found?.myLevel);
    const settles = !this._levelSettled && level !== '' && offered(this.found, 'levels').includes(level);
    this._levelSettled = true;
    if (settles) this.filters = { ...this.filters, level };
    return settles;
  }
}
