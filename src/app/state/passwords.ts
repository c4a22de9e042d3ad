import { ApiException, errorMessage, isOffline } from '../../core/server/api_exception';
import * as endpoints from '../../core/server/endpoints/session';
import { text } from '../../core/server/readers';
import type { LocatedAdminPage } from './admin_pages';
import type { AppState } from './app_state';
import { briefly } from './briefly';
import { shortLivedApi } from './short_lived_api';

/** A new password, and what allows it: a one-time code, a provisional password, or the present one. */
interface NewPassword {
  username: string;
  proof: string;
  password: string;
}

/** Sets passwords. An answer that was lost must not refuse for good what the server has done. */
export abstract class Passwords {
  protected readonly app: AppState;
  /** What the server has accepted while the sign-in after it still fails. */
  private _accepted: NewPassword | null = null;
  /** What the server may have accepted: its answer never came. */
  private _unanswered: NewPassword | null = null;

  constructor(app: AppState) {
    this.app = app;
  }

  /** The server has the new password of the last attempt, which then failed to sign in: a retry only signs in. */
  get passwordSet(): boolean {
    return this._accepted !== null;
  }

  /**
   * Sets a password with the code received, then signs in, through the administration's page where one is given: true
   * when a second factor must be entered.
   */
  activate(username: string, code: string, password: string, through?: LocatedAdminPage): Promise<boolean> {
    const app = this.app;
    const setPassword = async () => {
      await endpoints.resetPassword(app.session.client(), text(app.tenant), username, code, password);
      if (username.trim() === text(app.meta('username'))) await this._forgetCode();
    };
    return this._setThenSignIn({ username, proof: code, password }, setPassword, through);
  }

  /** Replaces a provisional password, then signs in: true when a second factor must be entered. */
  replaceProvisional(username: string, provisional: string, password: string): Promise<boolean> {
    const { session } = this.app;
    return this._setThenSignIn({ username, proof: provisional, password }, async () => {
      await endpoints.changePassword(session.client(), provisional, password);
      await session.abandonSignIn();
    });
  }

  /** Changes the password of the person signed in. Gives whether a six-digit code of this device went with it. */
  async changePassword(current: string, password: string): Promise<boolean> {
    const api = this.app.session.client();
    const step = { username: text(this.app.meta('username')), proof: current, password };
    const refusal = await this._setPassword(step, async () => {
      await endpoints.changePassword(api, current, password);
    });
    this._accepted = null;
    if (refusal) await this._prove(step, refusal);
    return this._forgetCode();
  }

  /** The present password is refused: after a lost answer, because the new one has taken its place. */
  private async _prove(step: NewPassword, refusal: unknown): Promise<void> {
    const { app } = this;
    const { serverCa: trustedCa, session } = app;
    try {
      await shortLivedApi(app, session.client().baseUrl, { trustedCa }, async (api) => {
        api.token = text((await session.ask(api, step.username, step.password)).token);
        await briefly(endpoints.logout(api));
      });
    } catch (error) {
      if (hasCode(error, 'INVALID_CREDENTIALS')) throw refusal;
      this._unanswered = step;
      throw error;
    }
  }

  /** The server no longer honours it. The password is changed all the same when this fails. */
  private async _forgetCode(): Promise<boolean> {
    try {
      return await this.app.quickUnlock.revokedByServer();
    } catch (error) {
      this.app.store?.log(`code de déverrouillage : ${errorMessage(error)}`);
      return false;
    }
  }

  /** The server takes a code or a provisional password once: after it did, a retry only signs in. */
  private async _setThenSignIn(
    step: NewPassword,
    setPassword: () => Promise<void>,
    through?: LocatedAdminPage,
  ): Promise<boolean> {
    const { session, adminPages } = this.app;
    const { username, password } = step;
    const api = session.client();
    const refusal = same(this._accepted, step) ? null : await this._setPassword(step, setPassword);
    // The new password is for this establishment's server alone.
    session.mustStillBe(api);
    try {
      const secondFactor = through
        ? await adminPages.signIn(through, username, password)
        : await session.login(username, password);
      this._accepted = null;
      return secondFactor;
    } catch (error) {
      session.noteFailure(error);
      if (!refusal || !hasCode(error, 'INVALID_CREDENTIALS')) throw error;
      this._accepted = null;
      throw refusal;
    }
  }

  /** Gives the server's refusal when an earlier attempt, whose answer was lost, may be the reason for it. */
  private async _setPassword(step: NewPassword, setPassword: () => Promise<void>): Promise<unknown> {
    let refusal: unknown = null;
    this._accepted = null;
    try {
      await setPassword();
    } catch (error) {
      const repeated = same(this._unanswered, step) && hasCode(error, 'RESET_INVALID', 'INVALID_PASSWORD');
      if (isOffline(error)) this._unanswered = step;
      if (!repeated) throw error;
      refusal = error;
    }
    this._accepted = step;
    this._unanswered = null;
    return refusal;
  }
}

function same(one: NewPassword | null, other: NewPassword): boolean {
  return (['username', 'proof', 'password'] as const).every((part) => one?.[part] === other[part]);
}

function hasCode(error: unknown, ...codes: string[]): boolean {
  return error instanceof ApiException && codes.includes(error.code);
}
