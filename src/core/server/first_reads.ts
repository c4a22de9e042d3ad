import { isoDay, mondayOf } from '../rules/days';

const TODAY = '{today}';
/** Until then a page that opens belongs to the start, and an answer is as good as new. */
const START_MS = 8_000;
/** A home asks some ten questions; who opens many pages at once asks for the others then. */
const MOST = 24;
/**
 * Only a person asks for these: the school takes a conversation or a document for read, and a player for present. What
 * has changed since the last synchronisation is another question each time.
 */
const ASKED_BY_PEOPLE =
  /\/(sync\/reference|(conversations|infirmary-messages|documents|offres)\/(?!unread)|jeu\/(?!mot-du-jour))/;

/**
 * A home asks its school the same questions at each start, some of them only once others are answered. Those of the
 * last start leave all at once, as soon as there is a client: while the home is still being drawn.
 */
export class FirstReads {
  private readonly _asked = new Set<string>();
  private readonly _answers = new Map<string, Promise<unknown>>();
  private _over = true;
  private _touched = false;

  /** `asked` at the last start. `learn` is given what this one asks by itself, for the next. */
  begin(
    asked: readonly string[],
    read: (path: string) => Promise<unknown>,
    learn: (asked: string[]) => void,
  ): void {
    this._asked.clear();
    this._over = false;
    this._touched = false;
    const known = asked.filter((path) => !ASKED_BY_PEOPLE.test(path) && !isPast(path));
    for (const path of known) {
      const today = path.replaceAll(TODAY, isoDay(new Date()));
      const answer = read(today);
      // Whoever asks for it learns of its failure.
      answer.catch(() => {});
      this._answers.set(today, answer);
    }
    setTimeout(() => {
      this.end();
      // The home of a start that was touched early may not have come to all of its questions.
      const all = this._touched ? [...this._asked, ...known] : this._asked;
      learn([...new Set(all)].slice(0, MOST));
    }, START_MS);
  }

  /** The person has touched something: what is asked from here on may be theirs alone. */
  touched(): void {
    this._touched = true;
  }

  /** Each answer serves once: who asks again wants to know what has changed. */
  take(path: string): Promise<unknown> | undefined {
    if (!this._over && !this._touched && !ASKED_BY_PEOPLE.test(path)) {
      this._asked.add(path.replaceAll(isoDay(new Date()), TODAY));
    }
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

/** Asked of a week or a month that has gone. */
function isPast(path: string): boolean {
  const [, date] = /=(\d{4}-\d\d(?:-\d\d)?)(?:&|$)/.exec(path) ?? [];
  return date !== undefined && date < mondayOf(isoDay(new Date())).slice(0, date.length);
}
