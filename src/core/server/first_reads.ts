import { isoDay } from '../rules/days';

const TODAY = '{today}';
/** Until then a page that opens belongs to the start, and an answer is as good as new. */
const START_MS = 8_000;
/** A home asks some ten questions; who opens many pages at once asks for the others then. */
const MOST = 24;

/**
 * A home asks its school the same questions at each start, some of them only once others are answered. Those of the
 * last start leave all at once, as soon as there is a client: while the home is still being drawn.
 */
export class FirstReads {
  private readonly _asked = new Set<string>();
  private readonly _answers = new Map<string, Promise<unknown>>();
  private _over = true;

  /** `asked` at the last start. `learn` is given what this one asks, for the next. */
  begin(
    asked: readonly string[],
    read: (path: string) => Promise<unknown>,
    learn: (asked: string[]) => void,
  ): void {
    this._asked.clear();
    this._over = false;
    for (const path of asked) {
      const today = path.replaceAll(TODAY, isoDay(new Date()));
      const answer = read(today);
      // Whoever asks for it learns of its failure.
      answer.catch(() => {});
      this._answers.set(today, answer);
    }
    setTimeout(() => {
      this.end();
      learn([...this._asked].slice(0, MOST));
    }, START_MS);
  }

  /** Each answer serves once: who asks again wants to know what has changed. */
  take(path: string): Promise<unknown> | undefined {
    if (!this._over) this._asked.add(path.replaceAll(isoDay(new Date()), TODAY));
    const answer = this._answers.get(path);
    this._answers.delete(path);
    return answer;
  }

  /** From here on an answer may be outdated. */
  end(): void {
    this._over = true;
    this._answers.clear();
  }
}
