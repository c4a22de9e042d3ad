import { PROFILE_KEYS, sessionSecretKey } from '../../core/rules/profiles';
import type { BrindeloApi } from '../../core/server/api';
import { ApiException } from '../../core/server/api_exception';
import type { LoginAnswer } from '../../core/server/endpoints/session';
import * as endpoints from '../../core/server/endpoints/session';
import { text } from '../../core/server/readers';
import { clearAll, clearScope, scopeOf } from '../../core/store/offline_cache';
import { wrongMode } from './account_kind';
import { forgetAccountData, parkActive } from './active_profile';
import type { AppState } from './app_state';
import { detectAgain, recordIdentity, staffRole } from './identity';

/** Why the last session ended: the person's choice, an hour without a touch, or the server's word. */
export type SignOutReason = 'user' | 'idle' | 'expired';

const IDLE_LIMIT = 3_600_000;

/** What the server calls the three kinds of account at sign-in; a gate device names none. */
const PROFIL = { enseignant: 'equipe', parent: 'parent', eleve: 'eleve', portail: undefined };

/** A password was accepted, but a code or a new password is still owed: its token is held in memory only. */
interface UnfinishedSignIn {
  api: BrindeloApi;
  username: string;
  mustChangePassword: boolean;
}

/** Opens and closes the session of the person who uses the device. */
export class Session {
  signOutReason: SignOutReason | null = null;
  loggingOut = false;

  private readonly _app: AppState;
  private _lastActivity = Date.now();
  private _unfinished: UnfinishedSignIn | null = null;

  constructor(app: AppState) {
    this._app = app;
  }

  /** A password was accepted, and the step that follows it is still awaited. */
  get unfinished(): boolean {
    return this._unfinished !== null;
  }

  /** True when a second factor must now be entered (`verifyMfa`). */
  async login(username: string, password: string): Promise<boolean> {
    const api = this.client();
    const { adminPage, tenant, mode } = this._app;
    const answer = adminPage
      ? await endpoints.adminLogin(api, password, adminPage.school, adminPage.tenant, username)
      : await endpoints.login(api, text(tenant), username, password, PROFIL[mode ?? 'portail']);
    return this.open(api, answer, username);
  }

  /** Goes on from the server's answer to a name and a password; true as for `login`. */
  open(api: BrindeloApi, answer: LoginAnswer, username: string): Promise<boolean> {
    return this._app.exclusive(async () => {
      this._mustStillBe(api);
      this.touch();
      api.token = tokenOf(answer);
      this._unfinished = {
        api,
        username: username.trim(),
        mustChangePassword: answer.mustChangePassword === true,
      };
      if (answer.mfa?.verificationRequired === true) return true;
      await this._goOn();
      return false;
    });
  }

  async verifyMfa(code: string): Promise<void> {
    const api = this.client();
    try {
      await endpoints.verifyMfa(api, code);
    } catch (error) {
      // The server waited too long for the code: only the password can begin again.
      if (error instanceof ApiException && error.sessionEnded) await this.abandonSignIn();
      throw error;
    }
    await this._app.exclusive(async () => {
      this._mustStillBe(api);
      await this._goOn();
    });
  }

  /** A sign-in that owes nothing more, such as the one by six digits. */
  openWithToken(api: BrindeloApi, answer: LoginAnswer): Promise<void> {
    return this._app.exclusive(async () => {
      this._mustStillBe(api);
      this.touch();
      api.token = tokenOf(answer);
      this._unfinished = { api, username: text(this._app.meta('username')), mustChangePassword: false };
      await this._goOn();
    });
  }

  /** The person left the step that followed the password: the server forgets that session, and so do we. */
  async abandonSignIn(): Promise<void> {
    const unfinished = this._unfinished;
    this._unfinished = null;
    if (!unfinished || this._app.signedIn) return;
    const { api } = unfinished;
    if (api.token !== null) await endpoints.logout(api).catch(() => undefined);
    api.token = null;
  }

  private async _goOn(): Promise<void> {
    const unfinished = this._unfinished;
    if (unfinished?.mustChangePassword) {
      throw new ApiException(
        401,
        'PASSWORD_CHANGE_REQUIRED',
        'Mot de passe provisoire : choisissez votre mot de passe personnel.',
      );
    }
    try {
      await this._afterLogin(unfinished?.username ?? '');
    } catch (error) {
      await this.abandonSignIn();
      throw error;
    }
    this._unfinished = null;
  }

  /** Everything that follows a sign-in. The token is stored last: until then nothing of it survives a restart. */
  private async _afterLogin(username: string): Promise<void> {
    const app = this._app;
    const api = this.client();
    const me = await endpoints.me(api);
    const refusal = wrongMode(app.mode, text(me.kind));
    if (refusal) throw refusal;

    const role = await staffRole(app, api, me);
    recordIdentity(app, me, username, role);
    if (app.syncEngine) app.syncEngine.authorUserId = app.userId;
    await app.platform.secrets.write('session_token', text(api.token));
    app.signedIn = true;

    if (!api.deviceToken) await app.profiles.registerActive();
    await app.quickUnlock.load();
    app.quickUnlock.lost = false;
    this.signOutReason = null;
    this.touch();
    app.notifyListeners();
    void app.sync.syncNow().catch(() => undefined);
    void app.notifications.signedIn();
  }

  /** Asks again what a member of staff is, when a failure left it open. */
  detectAgain(): Promise<void> {
    return detectAgain(this._app);
  }

  async logout(reason: SignOutReason = 'user'): Promise<void> {
    const app = this._app;
    await app.platform.openedFiles.purge();
    if (!app.store) return this.close({ server: reason !== 'expired' });
    if (this.loggingOut) return;
    this.loggingOut = true;
    const { api } = app;
    try {
      if (reason !== 'expired' && !api?.deviceToken) await app.sync.lastPass();
      await app.exclusive(async () => {
        // Another account was opened while the last synchronisation ran: this sign-out was not meant for it.
        if (app.api !== api || !app.store) return;
        if (api?.deviceToken) await this._leaveGateDevice(reason);
        else await this._leaveAccount(reason);
        this.signOutReason = reason;
        app.sessionGeneration += 1;
      });
    } finally {
      this.loggingOut = false;
      app.notifyListeners();
    }
  }

  /** The account stays on the device, without its session nor its copies; what was being written stays. */
  private async _leaveAccount(reason: SignOutReason): Promise<void> {
    const app = this._app;
    const { store, userId } = app;
    if (!store) return;
    if (userId) clearScope(store, scopeOf(app.serverUrl, app.tenant, userId), { drafts: false });
    await this.close({ server: reason !== 'expired', resumePush: true });
    await parkActive(app);
    forgetAccountData(app);
    if (userId) store.setMeta(`acad_appel_jour:${userId}`, null);
    await store.persist();
  }

  /** A gate device is shared: nothing of the agent who leaves it stays. */
  private async _leaveGateDevice(reason: SignOutReason): Promise<void> {
    const app = this._app;
    const { store } = app;
    if (!store) return;
    await this.close({ server: reason !== 'expired' });
    for (const { id } of app.profiles.list) await app.platform.secrets.delete(sessionSecretKey(id));
    const kept = ['server_url', 'tenant', 'mode', 'branding', 'admin_page'];
    store.transaction(() => {
      for (const key of PROFILE_KEYS) if (!kept.includes(key)) store.setMeta(key, null);
      for (const key of ['profile_id', 'profiles', 'profile_return', 'acad_timetable_copy', 'jeu_copy']) {
        store.setMeta(key, null);
      }
    });
    clearAll(store);
    app.onForgetAccountCaches?.();
  }

  /** Drops the session and what hangs on it; `resumePush` brings notifications back at this person's next sign-in. */
  async close({ server = true, resumePush = false } = {}): Promise<void> {
    const app = this._app;
    const { api } = app;
    const { secrets } = app.platform;
    if (app.signedIn) await app.notifications.leave({ server, resume: resumePush });
    if (server && api?.token) await endpoints.logout(api).catch(() => undefined);
    if (api) api.token = null;
    this._unfinished = null;
    app.signedIn = false;
    await secrets.delete('session_token');
    const active = app.profiles.activeId;
    if (active) await secrets.delete(sessionSecretKey(active));
    await app.notifications.cancelReminders();
    app.notifyListeners();
  }

  /** The server said that the session is over, in answer to a request of the current token. */
  endedByServer(): void {
    if (!this.loggingOut && this._app.signedIn) void this.logout('expired').catch(() => undefined);
  }

  /** A touch of the screen or a gate read; timers and synchronisations don't count. */
  touch(): void {
    this._lastActivity = Date.now();
  }

  async checkIdle(): Promise<void> {
    const idle = Date.now() - this._lastActivity >= IDLE_LIMIT;
    if (idle && this._app.signedIn && !this.loggingOut && this._app.store) await this.logout('idle');
  }

  client(): BrindeloApi {
    const { api } = this._app;
    if (api) return api;
    throw new ApiException(0, 'NOT_CONFIGURED', 'Indiquez l’adresse du serveur.');
  }

  /** An answer for a client that was replaced meanwhile belongs to nobody. */
  private _mustStillBe(api: BrindeloApi): void {
    if (this._app.api !== api) throw new ApiException(0, 'ABANDONED', 'Connexion abandonnée.');
  }
}

function tokenOf(answer: LoginAnswer): string {
  if (typeof answer.token === 'string' && answer.token !== '') return answer.token;
  throw new ApiException(502, 'INVALID_ANSWER', 'Erreur du serveur.');
}
