import { CONNECTION_KEYS, PROFILE_KEYS, sessionSecretKey } from '../../core/rules/profiles';
import type { BrindeloApi } from '../../core/server/api';
import { ApiException } from '../../core/server/api_exception';
import * as endpoints from '../../core/server/endpoints/session';
import { clearAll } from '../../core/store/offline_cache';
import { forgetWhenLeft, forgetWhenSignedOut } from './account_traces';
import { parkActive } from './active_profile';
import { briefly } from './briefly';
import { detectAgain } from './identity';
import { SignIn } from './sign_in';

/** Why the last session ended: the person's choice, an hour without a touch, or the server's word. */
export type SignOutReason = 'user' | 'idle' | 'expired';

const IDLE_LIMIT = 3_600_000;

/** The session of the person who uses the device: opened by a sign-in, closed here. */
export class Session extends SignIn {
  signOutReason: SignOutReason | null = null;
  loggingOut = false;
  private _lastActivity = Date.now();
  private _leaving: Promise<unknown> = Promise.resolve();

  protected override opened(): void {
    this.signOutReason = null;
    this.roleRefused = false;
    this._lastActivity = Date.now();
  }

  /** Asks again what a member of staff is, when a failure left it open. */
  detectAgain(): Promise<void> {
    return detectAgain(this.app);
  }

  async logout(reason: SignOutReason = 'user'): Promise<void> {
    if (this.loggingOut) return;
    const leaving = this.app.longWork.run('Déconnexion…', () => this._logout(reason));
    this._leaving = leaving.catch(() => {});
    await leaving;
  }

  private async _logout(reason: SignOutReason): Promise<void> {
    const app = this.app;
    const { api, store } = app;
    this.loggingOut = store !== null;
    try {
      await app.platform.openedFiles.purge();
      if (!store) return await this.close({ server: reason !== 'expired' });
      if (reason !== 'expired' && !api?.deviceToken) await app.sync.lastPass();
      await app.exclusive(async () => {
        // Another account was opened meanwhile: this sign-out was not meant for it.
        if ((app.signedIn && app.api !== api) || !app.store) return;
        if (api?.deviceToken) await this._leaveGateDevice(reason);
        else await this._leaveAccount(reason);
        this.signOutReason = reason;
        app.showAnew();
      });
    } finally {
      this.loggingOut = false;
      app.notifyListeners();
    }
  }

  /** The account stays on the device, without its session nor its copies; what was being written stays. */
  private async _leaveAccount(reason: SignOutReason): Promise<void> {
    const app = this.app;
    await this.close({ server: reason !== 'expired', resumePush: true });
    await parkActive(app);
    forgetWhenLeft(app);
    await app.buildApi();
    // What a full disk refuses is written later: the person is signed out all the same.
    await app.store?.persist().catch(() => false);
  }

  /** A gate device is shared: nothing of the agent who leaves it stays. */
  private async _leaveGateDevice(reason: SignOutReason): Promise<void> {
    const app = this.app;
    const { store } = app;
    if (!store) return;
    await this.close({ server: reason !== 'expired' });
    for (const { id } of app.profiles.list) await app.platform.secrets.delete(sessionSecretKey(id));
    store.transaction(() => {
      for (const key of PROFILE_KEYS) if (!CONNECTION_KEYS.includes(key)) store.setMeta(key, null);
      for (const key of ['profile_id', 'profiles', 'profile_return']) store.setMeta(key, null);
    });
    clearAll(store);
    forgetWhenLeft(app);
    await app.buildApi();
  }

  /** Drops the session and what hangs on it; `resumePush` brings notifications back at this person's next sign-in. */
  async close({ server = true, resumePush = false } = {}): Promise<void> {
    const app = this.app;
    const { api } = app;
    if (app.signedIn) await app.notifications.leave({ server, resume: resumePush });
    if (server && api?.token) await briefly(endpoints.logout(api));
    app.closeSession();
    await this._forgetSession();
    await app.notifications.cancelReminders();
    app.notifyListeners();
  }

  private async _forgetSession(): Promise<void> {
    await this.app.platform.secrets.delete('session_token');
    await forgetWhenSignedOut(this.app);
  }

  /** The server said that this client's session is over. */
  endedByServer(api: BrindeloApi): void {
    const current = this.app.signedIn && this.app.api === api;
    if (current && !this.loggingOut) void this.logout('expired').catch(() => undefined);
  }

  /** A session that was put aside may have ended meanwhile: the person then signs in again, and keeps their drafts. */
  async check(): Promise<void> {
    const { api, signedIn } = this.app;
    if (!api || !signedIn) return;
    const refused = await endpoints.me(api).then(
      () => false,
      (failure: unknown) => failure instanceof ApiException && failure.sessionExpired,
    );
    if (refused) await this.drop(api);
  }

  /** The server no longer takes this client's session: the sign-in shows, and what was recorded stays. */
  async drop(api: BrindeloApi): Promise<void> {
    const app = this.app;
    await app.exclusive(async () => {
      if (app.api !== api || !app.signedIn) return;
      await this._forgetSession();
      await app.buildApi();
      app.notifyListeners();
    });
  }

  /** A touch of the screen or a key, or a gate read; timers and synchronisations don't count. */
  touch(): void {
    // A device that wakes up may be touched before it has looked at the clock.
    void this.checkIdle().catch(() => undefined);
    this._lastActivity = Date.now();
  }

  /** Ends a session that nobody has used for long. True where it leaves one open, once none is ending any more. */
  async checkIdle(): Promise<boolean> {
    const idle = Date.now() - this._lastActivity >= IDLE_LIMIT;
    if (idle && this.app.signedIn && !this.loggingOut && this.app.store) await this.logout('idle');
    if (this.loggingOut) await this._leaving;
    return this.app.signedIn;
  }
}
