import type { PageStack } from './page_stack';

/**
 * Brings the browser's history in step with the open pages: one step of history for each, so that the system's back
 * gesture arrives here instead of leaving the application. One for the whole window, as the history is.
 */
class BackGesture {
  private _stack: PageStack | null = null;
  private _steps = stepOf(history.state);
  /** The last step that the history still holds, ahead of the present one after a gesture that was refused. */
  private _furthest = this._steps;
  /** A move that we asked of the history and that has not arrived yet. */
  private _moving = false;
  private _planned = false;

  constructor() {
    window.addEventListener('popstate', (event) => this._moved(stepOf(event.state)));
  }

  /** Follows the application's own stack. Returns what ends it. */
  follow(stack: PageStack): () => void {
    this._stack = stack;
    const unfollow = stack.addListener(() => this._plan());
    this._plan();
    return () => {
      unfollow();
      if (this._stack === stack) this._stack = null;
      this._plan();
    };
  }

  /** Later, so that a page that closes while another opens leaves the history as it is. */
  private _plan(): void {
    if (this._planned) return;
    this._planned = true;
    setTimeout(() => {
      this._planned = false;
      this._adjust();
    });
  }

  private _adjust(): void {
    const wanted = this._stack?.depth ?? 0;
    if (this._moving || wanted === this._steps) return;
    if (wanted <= this._furthest) {
      this._moving = true;
      history.go(wanted - this._steps);
      return;
    }
    while (this._steps < wanted) {
      this._steps += 1;
      history.pushState({ step: this._steps }, '');
    }
    this._furthest = this._steps;
  }

  private _moved(step: number): void {
    const gesture = !this._moving && step < this._steps;
    this._moving = false;
    this._steps = step;
    if (gesture) void this._goBack();
    else this._plan();
  }

  /** When nothing here wants the gesture, the history stays where it is: the next one leaves the application. */
  private async _goBack(): Promise<void> {
    if (await this._stack?.back()) this._plan();
  }
}

function stepOf(state: unknown): number {
  const step = (state as { step?: unknown } | null)?.step;
  return typeof step === 'number' ? step : 0;
}

export const backGesture = new BackGesture();
