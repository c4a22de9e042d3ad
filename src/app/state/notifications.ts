import { PushDevice, type PushSession } from '../../core/push/push_device';
import { LocalReminders } from '../../core/reminders/local_reminders';
import { establishmentKey } from '../../core/server/server_address';
import { VieLocal } from '../../core/store/vie_local';
import type { AppState } from './app_state';
import { briefly } from './briefly';

/** Whose messages the device receives: the same person when the server has moved to https. */
export function pushAccount(serverUrl: string | null, tenant: string | null, userId: string): string {
  return `${establishmentKey(serverUrl, tenant)}/${userId}`;
}

/** What the device announces: the school's messages for the account in use, and the person's own reminders. */
export class Notifications {
  readonly reminders: LocalReminders;
  readonly push: PushDevice;
  private readonly _app: AppState;

  constructor(app: AppState) {
    this._app = app;
    this.reminders = new LocalReminders(app.platform.notifications);
    this.push = new PushDevice({
      binding: app.platform.push,
      secrets: app.platform.secrets,
      reminders: this.reminders,
      session: () => this._session,
    });
  }

  private get _session(): PushSession | null {
    const { api, signedIn, serverUrl, tenant, userId } = this._app;
    return api && signedIn && userId ? { api, account: pushAccount(serverUrl, tenant, userId) } : null;
  }

  async start(): Promise<void> {
    await this.push.init();
    this._app.notifyListeners();
  }

  /** An account is open: its messages and its reminders come back. */
  async signedIn(): Promise<void> {
    await this.push.onLogin();
    await this._restoreReminders();
  }

  /** The account is about to be left; `resume` brings its messages back when it is opened again. */
  async leave(how: { server: boolean; resume: boolean }): Promise<void> {
    await briefly(this.push.onLogout(how));
    await this.cancelReminders();
  }

  /** The network may be back: a subscription that could not be resumed is tried again. */
  foreground(): void {
    void this.push.onLogin();
  }

  cancelReminders(): Promise<void> {
    return this.reminders.cancelAll();
  }

  private async _restoreReminders(): Promise<void> {
    const { store, userId } = this._app;
    if (!store || !userId || !this.reminders.available) return;
    for (const { id, triedAt, reminderAt } of new VieLocal(store, userId).actions) {
      // The account may have been left while the server answered: its reminders then stay silent.
      if (!this._app.signedIn || this._app.userId !== userId) return;
      const at = new Date(reminderAt ?? Number.NaN);
      if (triedAt || !(at.getTime() > Date.now())) continue;
      if (!(await this.reminders.restoreAction(id, at))) return;
    }
  }
}
