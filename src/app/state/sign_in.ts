import { isWrongRole } from '../../core/rules/sign_in_errors';
import type { BrindeloApi } from '../../core/server/api';
import { ApiException } from '../../core/server/api_exception';
import { invalidAnswer } from '../../core/server/endpoints/request';
import type { LoginAnswer } from '../../core/server/endpoints/session';
import * as endpoints from '../../core/server/endpoints/session';
import { object, text } from '../../core/server/readers';
import type { AppState } from './app_state';
import { briefly } from './briefly';
import { recordIdentity, staffRole } from './identity';
import { wrongMode } from './wrong_mode';

/** What the server calls the three kinds of account at sign-in; a gate device names none. */
const PROFIL = { enseignant: 'equipe', parent: 'parent', eleve: 'eleve', portail: undefined };

/** A password was accepted, but a code or a new password is still owed: its token is held in memory only. */
interface UnfinishedSignIn {
  api: BrindeloApi;
  username: string;
  mustChangePassword: boolean;
}

/** Takes a person from their password to an open session. */
export abstract class SignIn {
  protected readonly app: AppState;
  /** The last account that tried is of another role than the one chosen: nobody knows which, so all can be chosen. */
  roleRefused = false;
  private _unfinished: UnfinishedSignIn | null = null;

  constructor(app: AppState) {
    this.app = app;
  }

  /** Called as soon as a session is open. */
  protected abstract opened(): void;

  /** A password was accepted, and the step that follows it is still awaited. */
  get unfinished(): boolean {
    return this._unfinished !== null;
  }

  /** To be told of every sign-in that failed, wherever it was tried. */
  noteFailure(failure: unknown): void {
    this.roleRefused ||= isWrongRole(failure);
  }

  /** True when a second factor must now be entered (`verifyMfa`). */
  async login(username: string, password: string): Promise<boolean> {
    // The end of the last session may still be replacing the client.
    const api = await this.app.exclusive(async () => this.client());
    return this.open(api, await this.ask(api, username, password), username);
  }

  /** What the server answers to a name and a password, in the way that this device is set up for. */
  ask(api: BrindeloApi, username: string, password: string): Promise<LoginAnswer> {
    const { adminPage, tenant, mode } = this.app;
    return adminPage
      ? endpoints.adminLogin(api, password, adminPage.school, adminPage.tenant, username)
      : endpoints.login(api, text(tenant), username, password, PROFIL[mode ?? 'portail']);
  }

  /** Goes on from the server's answer to a name and a password; true as for `login`. */
  open(api: BrindeloApi, answer: LoginAnswer, username: string): Promise<boolean> {
    return this.app.exclusive(async () => {
      const unfinished = this._begin(api, answer, username);
      const { verificationRequired } = object<{ verificationRequired?: unknown }>(answer.mfa);
      if (verificationRequired === true) return true;
      await this._goOn(unfinished);
      return false;
    });
  }

  async verifyMfa(code: string): Promise<void> {
    const unfinished = this._unfinished;
    if (!unfinished) throw abandoned();
    try {
      await endpoints.verifyMfa(unfinished.api, code);
    } catch (error) {
      // The server waited too long for the code: only the password can begin again.
      if (error instanceof ApiException && error.sessionEnded) await this._abandon(unfinished);
      throw error;
    }
    await this.app.exclusive(() => this._goOn(unfinished));
  }

  /** A sign-in that owes nothing more, such as the one by six digits. */
  openWithToken(api: BrindeloApi, answer: LoginAnswer): Promise<void> {
    const username = text(this.app.meta('username'));
    return this.app.exclusive(() => this._goOn(this._begin(api, { token: answer.token }, username)));
  }

  /** The person left the step that followed the password: the server forgets that session, and so do we. */
  async abandonSignIn(): Promise<void> {
    if (this._unfinished) await this._abandon(this._unfinished);
  }

  client(): BrindeloApi {
    const { api } = this.app;
    if (api) return api;
    throw new ApiException(0, 'NOT_CONFIGURED', 'Indiquez l’adresse du serveur.');
  }

  /** What was begun with a client goes no further once another has taken its place. */
  mustStillBe(api: BrindeloApi): void {
    if (this.app.api !== api) throw abandoned();
  }

  private _begin(api: BrindeloApi, answer: LoginAnswer, username: string): UnfinishedSignIn {
    this.mustStillBe(api);
    // Of two sign-ins at once, the first that ended has opened the session.
    if (this.app.signedIn) throw abandoned();
    api.token = tokenOf(answer);
    const mustChangePassword = answer.mustChangePassword === true;
    this._unfinished = { api, username: username.trim(), mustChangePassword };
    return this._unfinished;
  }

  private async _abandon(unfinished: UnfinishedSignIn): Promise<void> {
    if (this._unfinished !== unfinished) return;
    this._unfinished = null;
    await forget(unfinished.api);
  }

  private async _goOn(unfinished: UnfinishedSignIn): Promise<void> {
    this._mustStillOwe(unfinished);
    if (unfinished.mustChangePassword) {
      throw new ApiException(
        401,
        'PASSWORD_CHANGE_REQUIRED',
        'Mot de passe provisoire : choisissez votre mot de passe personnel.',
      );
    }
    try {
      await this._finish(unfinished);
    } catch (error) {
      await this._abandon(unfinished);
      throw error;
    }
  }

  /** The person may go back while the server answers, and even begin again. */
  private _mustStillOwe(unfinished: UnfinishedSignIn): void {
    this.mustStillBe(unfinished.api);
    if (this._unfinished !== unfinished) throw abandoned();
  }

  private async _finish(unfinished: UnfinishedSignIn): Promise<void> {
    const { app } = this;
    const { api, username } = unfinished;
    const me = await endpoints.me(api);
    const refusal = wrongMode(app.mode, text(me.kind));
    if (refusal) throw refusal;
    const role = await staffRole(app, api, me);
    this._mustStillOwe(unfinished);
    // Nothing waits for the server from here on: it is too late to go back.
    this._unfinished = null;
    try {
      recordIdentity(app, me, username, role);
      await this._store(api);
    } catch (error) {
      const told = forget(api);
      app.closeSession();
      await told;
      throw error;
    }
    app.notifyListeners();
    void app.sync.syncNow().catch(() => undefined);
    void app.notifications.signedIn();
  }

  /** The token comes once the disk knows whose it is: after a cut it would open another person's space. */
  private async _store(api: BrindeloApi): Promise<void> {
    const { app } = this;
    await app.store?.flush();
    await app.platform.secrets.write('session_token', text(api.token));
    if (app.syncEngine) app.syncEngine.authorUserId = app.userId;
    app.openSession();
    this.opened();
    if (!api.deviceToken) await app.profiles.registerActive();
    await app.quickUnlock.load();
  }
}

/** Ends on the server the session that a client holds. */
async function forget(api: BrindeloApi): Promise<void> {
  if (api.token === null) return;
  const told = endpoints.logout(api);
  // Not after the answer: the next sign-in may have its token by then.
  api.token = null;
  await briefly(told);
}

function tokenOf(answer: LoginAnswer): string {
  if (typeof answer.token === 'string' && answer.token !== '') return answer.token;
  throw invalidAnswer();
}

function abandoned(): ApiException {
  return new ApiException(0, 'ABANDONED', 'Connexion abandonnée.');
}
