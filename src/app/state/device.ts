import { CONNECTION_KEYS } from '../../core/rules/profiles';
import { ApiException, errorMessage } from '../../core/server/api_exception';
import { invalidAnswer } from '../../core/server/endpoints/request';
import * as endpoints from '../../core/server/endpoints/session';
import { text } from '../../core/server/readers';
import { certificateFingerprint } from '../../core/server/server_trust';
import type { LocatedAdminPage } from './admin_pages';
import type { AppState } from './app_state';
import { beginErasure } from './device_storage';

/** What an erasure keeps, besides the connection to the establishment. */
const LOOK = ['apparence', 'apparence_nuit'];

/** A first password, and the one-time code or provisional password that allows it. */
interface FirstPassword {
  username: string;
  proof: string;
  password: string;
}

/** What concerns the device as a whole: its enrolment at a gate, first passwords, and its erasure. */
export class Device {
  private readonly _app: AppState;
  /** What the server has accepted while the sign-in after it still fails. */
  private _accepted: FirstPassword | null = null;
  /** What the server may have accepted: its answer never came. */
  private _unanswered: FirstPassword | null = null;

  constructor(app: AppState) {
    this._app = app;
  }

  /** The fingerprint of the certificate authority trusted for the server. */
  get trustedCaFingerprint(): string | null {
    return this._app.serverCa && certificateFingerprint(this._app.serverCa);
  }

  /** Makes this a gate device, with the one-time code that the administration gives. */
  async enroll(code: string): Promise<void> {
    const app = this._app;
    const api = app.session.client();
    const answer = await endpoints.enroll(api, text(app.tenant), code);
    const { deviceToken, device } = answer;
    if (!deviceToken) throw invalidAnswer();
    await app.exclusive(async () => {
      app.session.mustStillBe(api);
      await app.platform.secrets.write('device_token', deviceToken);
      const { store } = app;
      store?.transaction(() => {
        store.setMeta('device_code', text(device?.code));
        store.setMeta('device_label', text(device?.label));
      });
      await app.buildApi();
      app.notifyListeners();
    });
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
    const app = this._app;
    const setPassword = async () => {
      await endpoints.resetPassword(app.session.client(), text(app.tenant), username, code, password);
      if (username.trim() === text(app.meta('username'))) await this._forgetCode();
    };
    return this._setThenSignIn({ username, proof: code, password }, setPassword, through);
  }

  /** Replaces a provisional password, then signs in: true when a second factor must be entered. */
  replaceProvisional(username: string, provisional: string, password: string): Promise<boolean> {
    const { session } = this._app;
    return this._setThenSignIn({ username, proof: provisional, password }, async () => {
      await endpoints.changePassword(session.client(), provisional, password);
      await session.abandonSignIn();
    });
  }

  /** Changes the password of the person signed in. Gives whether a six-digit code of this device went with it. */
  async changePassword(current: string, password: string): Promise<boolean> {
    await endpoints.changePassword(this._app.session.client(), current, password);
    return this._forgetCode();
  }

  /** The server no longer honours it. The password is changed all the same when this fails. */
  private async _forgetCode(): Promise<boolean> {
    try {
      return await this._app.quickUnlock.revokedByServer();
    } catch (error) {
      this._app.store?.log(`code de déverrouillage : ${errorMessage(error)}`);
      return false;
    }
  }

  /** The server takes a code or a provisional password once: after it did, a retry only signs in. */
  private async _setThenSignIn(
    step: FirstPassword,
    setPassword: () => Promise<void>,
    through?: LocatedAdminPage,
  ): Promise<boolean> {
    const { session, adminPages } = this._app;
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
      if (!refusal || !isRefusal(error, 'INVALID_CREDENTIALS')) throw error;
      this._accepted = null;
      throw refusal;
    }
  }

  /** Gives the server's refusal when an earlier attempt, whose answer was lost, may be the reason for it. */
  private async _setPassword(step: FirstPassword, setPassword: () => Promise<void>): Promise<unknown> {
    let refusal: unknown = null;
    this._accepted = null;
    try {
      await setPassword();
    } catch (error) {
      const repeated = same(this._unanswered, step) && isRefusal(error, 'RESET_INVALID', 'INVALID_PASSWORD');
      if (error instanceof ApiException && error.offline) this._unanswered = step;
      if (!repeated) throw error;
      refusal = error;
    }
    this._accepted = step;
    this._unanswered = null;
    return refusal;
  }

  /** Ordered by the server when it revokes the device: everything goes, the connection included. */
  async wipeLocal(): Promise<void> {
    const app = this._app;
    await app.exclusive(async () => {
      await beginErasure(app.platform, { settings: [], trustedCa: null });
      await app.notifications.leave({ server: false, resume: false });
      await app.closeAll();
      app.notice =
        'Appareil ou installation révoqué par l’établissement : toutes les données locales ont été effacées.';
      app.showAnew();
      await app.init();
    });
  }

  /** For a device whose data can't be read any more. */
  async beginAnew(): Promise<void> {
    const app = this._app;
    await app.exclusive(async () => {
      await beginErasure(app.platform, { settings: [], trustedCa: null });
      await app.init();
    });
  }

  /** Asked by the person. `force` also erases what the server has not received yet. */
  async wipeDevice(force: boolean): Promise<void> {
    const app = this._app;
    if (!app.store) {
      await app.platform.openedFiles.purge();
      return app.session.close();
    }
    if (app.api?.deviceToken) {
      throw new ApiException(
        0,
        'ENROLLED',
        'Appareil de pointage de l’établissement : son enregistrement se retire depuis l’administration (révocation).',
      );
    }
    await app.sync.lastPass();
    const pending = app.outbox?.pendingOnDevice ?? 0;
    if (pending > 0 && !force) {
      throw new ApiException(
        0,
        'PENDING',
        `${pending} saisie(s) faite(s) hors ligne ne sont pas encore envoyées : reconnectez l’appareil au réseau et synchronisez avant d’effacer les données.`,
      );
    }
    app.session.loggingOut = true;
    try {
      await app.exclusive(() => this._eraseKeepingConnection());
      app.session.signOutReason = null;
      app.showAnew();
    } finally {
      app.session.loggingOut = false;
      app.notifyListeners();
    }
  }

  private async _eraseKeepingConnection(): Promise<void> {
    const app = this._app;
    const connected = app.serverUrl !== null;
    const keys = connected ? [...CONNECTION_KEYS, ...LOOK] : LOOK;
    await beginErasure(app.platform, {
      settings: keys.map((key) => [key, app.meta(key)]),
      trustedCa: connected ? await app.platform.secrets.read('server_ca') : null,
    });
    await Promise.all(app.profiles.list.map((profile) => app.quickUnlock.forgetOnServer(profile)));
    await app.session.close();
    await app.closeAll();
    await app.init();
  }
}

function same(one: FirstPassword | null, other: FirstPassword): boolean {
  return (['username', 'proof', 'password'] as const).every((part) => one?.[part] === other[part]);
}

function isRefusal(error: unknown, ...codes: string[]): boolean {
  return error instanceof ApiException && codes.includes(error.code);
}
