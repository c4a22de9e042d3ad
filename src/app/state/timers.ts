import { sight } from '../sight';
import type { AppState } from './app_state';

const TICK = 30_000;
const SOON = 400;
/** Away for as long, the application shows what may have changed. */
const LONG = 60_000;

/**
 * What happens by itself while the application is in the foreground: the end of an idle session and quiet
 * synchronisations. In the background only what waits is still sent: an idle sign-out would silence the reminders that
 * it cancels. The return to the foreground makes up for the rest at once.
 */
export class Timers {
  private readonly _app: AppState;
  private _tick: ReturnType<typeof setInterval> | null = null;
  private _soon: ReturnType<typeof setTimeout> | null = null;
  private _foreground = true;
  private _leftAt = 0;

  constructor(app: AppState) {
    this._app = app;
  }

  start(): void {
    this.stop();
    this._tick = setInterval(() => {
      if (this._foreground) void this._run();
      else if (this._app.syncEngine?.hasToSend) void this._app.sync.quietly();
    }, TICK);
  }

  stop(): void {
    if (this._tick !== null) clearInterval(this._tick);
    if (this._soon !== null) clearTimeout(this._soon);
    this._tick = null;
    this._soon = null;
  }

  /** `at`: when it left the foreground or came back, by `performance.now()`. */
  setForeground(foreground: boolean, at = performance.now()): void {
    if (foreground === this._foreground) return;
    this._foreground = foreground;
    if (!foreground) {
      // That clock may stand still while a phone sleeps.
      this._leftAt = Date.now();
      sight.away();
      this._app.api?.hidden();
    } else if (this._tick === null) {
      sight.back();
    } else {
      void this._return(at, Date.now() - this._leftAt >= LONG);
    }
  }

  /** One quiet synchronisation for a burst of recordings, shortly after the last of them. */
  syncSoon(): void {
    if (this._soon !== null) clearTimeout(this._soon);
    this._soon = setTimeout(() => void this._app.sync.quietly(), SOON);
  }

  private async _return(at: number, long: boolean): Promise<void> {
    let open = false;
    try {
      open = await this._app.session.checkIdle();
    } finally {
      // Not before: what is read while the session ends would count as seen.
      if (this._foreground) sight.back(open ? at : 0, open && long);
    }
    await this._run();
    this._app.notifications.foreground();
  }

  private async _run(): Promise<void> {
    await this._app.session.checkIdle();
    await this._app.sync.quietly();
    await this._app.session.detectAgain();
  }
}
