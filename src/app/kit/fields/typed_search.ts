import { Observable } from '../../../core/observable';
import { isOffline } from '../../../core/server/api_exception';

/**
 * A search that the school answers once typing pauses. What was found stays until the answer to the latest question
 * takes its place.
 */
export abstract class TypedSearch<T> extends Observable {
  typed = '';
  loading = false;
  found: T | null = null;
  failure: unknown = null;
  /** When the latest question was asked, by `performance.now()`; null while there is none. */
  begun: number | null = null;
  /** It found nobody. */
  missed = false;
  /** How long typing must pause, in milliseconds. */
  protected readonly pause: number = 300;
  /** How many characters make a question. */
  protected readonly fewest: number = 2;
  private _questions = 0;
  private _pausing?: ReturnType<typeof setTimeout>;

  protected abstract read(words: string): Promise<T>;

  /** Whether enough is typed to ask something. */
  get asks(): boolean {
    return this.typed.trim().length >= this.fewest;
  }

  type(typed: string): void {
    this.typed = typed;
    clearTimeout(this._pausing);
    // Whoever has emptied the field has nothing more to type.
    if (typed === '') return void this.ask();
    this._pausing = setTimeout(() => void this.ask(), this.pause);
    this.notifyListeners();
  }

  /** `again`: behind what was found, which stands where nobody answers. */
  async ask(again = false): Promise<void> {
    this.stop();
    const question = this._questions;
    this.begun = this.asks ? performance.now() : null;
    this.missed = false;
    if (!this.asks) return this._show({ found: null, failure: null });
    this.loading = true;
    this.notifyListeners();
    const outcome = await this.read(this.typed.trim()).then(
      (found) => ({ found, failure: null }),
      (failure: unknown) => ({
        failure: again && this.found && isOffline(failure) ? this.failure : failure,
        missed: isOffline(failure),
      }),
    );
    if (question === this._questions) this._show(outcome);
  }

  /** Drops what is typed and not yet asked, and what is on its way. */
  stop(): void {
    clearTimeout(this._pausing);
    this._questions += 1;
  }

  private _show(outcome: { found?: T | null; failure: unknown; missed?: boolean }): void {
    Object.assign(this, outcome, { loading: false });
    this.notifyListeners();
  }
}
