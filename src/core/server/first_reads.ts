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
  /** What the next start will ask by itself. */
  private readonly _learned = new Set<string>();
  private readonly _repeated = new Set<string>();
  /** Of those, the ones that the school has yet to answer. */
  private readonly _awaited = new Set<string>();
  /** Until somebody asks for them. */
  private readonly _answers = new Map<string, Promise<unknown>>();
  private _over = true;
  private _touched = false;

  /** `asked` at the last start. `learn` is given what this one asks by itself, for the next. */
  begin(
    asked: readonly string[],
    read: (path: string) => Promise<unknown>,
    learn: (asked: string[]) => void,
  ): void {
    for (const known of [this._learned, this._repeated, this._awaited]) known.clear();
    this._over = false;
    this._touched = false;
    for (const path of asked) {
      if (!ASKED_BY_PEOPLE.test(path) && !isPast(path)) this._repeat(path, read);
    }
    setTimeout(() => {
      this._over = true;
      this.forget();
      learn([...this._learned].slice(0, MOST));
    }, START_MS);
  }

  private _repeat(path: string, read: (path: string) => Promise<unknown>): void {
    const today = path.replaceAll(TODAY, isoDay(new Date()));
    const answer = read(today);
    this._repeated.add(path);
    this._awaited.add(path);
    this._answers.set(today, answer);
    const answered = () => this._awaited.delete(path);
    answer.then(answered, () => {
      answered();
      // A phone may find its network only now: whoever asks for it asks the school.
      if (this._answers.get(today) === answer) this._answers.delete(today);
    });
  }

  /** The person has touched something: what is asked from here on may be theirs alone. */
  touched(): void {
    // The home may not have come to all of its questions.
    if (!this._touched) for (const path of this._awaited) this._learned.add(path);
    this._touched = true;
  }

  /** Each answer serves once: who asks again wants to know what has changed. */
  take(path: string): Promise<unknown> | undefined {
    const learned = path.replaceAll(isoDay(new Date()), TODAY);
    const ofHome = !this._touched || this._repeated.has(learned);
    if (!this._over && ofHome && !ASKED_BY_PEOPLE.test(path)) this._learned.add(learned);
    const answer = this._answers.get(path);
    this._answers.delete(path);
    return answer;
  }

  /** What nobody has asked for yet may be outdated from here on. */
  forget(): void {
    this._answers.clear();
  }
}

/** Asked of a week or a month that has gone. */
function isPast(path: string): boolean {
  const [, date] = /=(\d{4}-\d\d(?:-\d\d)?)(?:&|$)/.exec(path) ?? [];
  return date !== undefined && date < mondayOf(isoDay(new Date())).slice(0, date.length);
}
