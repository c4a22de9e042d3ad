import type { PastPapers } from '../../../core/server/endpoints/pupil';
import { list, object, text } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { TypedSearch } from '../../kit/fields/typed_search';

/** An empty text stands for all. */
interface PaperFilters {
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

/** A search of past papers, which lists them all before anything is typed. */
export class PaperSearch extends TypedSearch<PastPapers> {
  override loading = true;
  filters: PaperFilters = { level: '', year: '', session: '' };
  protected override readonly pause = 350;
  protected override readonly fewest = 0;
  private readonly _read: (query: Record<string, string>) => Promise<PastPapers>;
  /** The person's own level is put once, unless another one was chosen before. */
  private _levelSettled = false;

  constructor(read: (query: Record<string, string>) => Promise<PastPapers>) {
    super();
    this._read = read;
  }

  protected read(q: string): Promise<PastPapers> {
    const asked = Object.entries({ q, ...this.filters }).filter(([, value]) => value);
    return this._read(Object.fromEntries(asked));
  }

  choose(filter: Partial<PaperFilters>): void {
    if (filter.level !== undefined) this._levelSettled = true;
    this.filters = { ...this.filters, ...filter };
    void this.ask();
  }

  override async ask(again?: boolean): Promise<void> {
    await super.ask(again);
    if (this.found && this._settleLevel()) await super.ask();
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
