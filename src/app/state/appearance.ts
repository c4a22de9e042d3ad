/*
 * Keeps two settings under metadata keys of the app's store: a look that falls back to 'clair'
 * when the stored word is unknown, and a flag that is true for '1' alone.
 */
import { type Apparence, apparences } from '../theme/day_night';
import type { AppState } from './app_state';

/** The person's choice of look. */
export class Appearance {
  private readonly _app: AppState;

  constructor(app: AppState) {
    this._app = app;
  }

  get look(): Apparence {
    return apparences.find((look) => look === this._app.meta('apparence')) ?? 'clair';
  }

  set look(look: Apparence) {
    this._write('apparence', look);
  }

  get darkAtNight(): boolean {
    return this._app.meta('apparence_nuit') === '1';
  }

  set darkAtNight(dark: boolean) {
    this._write('apparence_nuit', dark ? '1' : '0');
  }

  /**
   * Listeners hear of it without waiting for `persist`, whose failure is swallowed.
   */
  private _write(key: string, value: string): void {
    const { store } = this._app;
    store?.setMeta(key, value);
    void store?.persist().catch(() => undefined);
    this._app.notifyListeners();
  }
}
