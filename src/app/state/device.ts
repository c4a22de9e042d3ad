import { brandingFromStored } from '../../core/rules/branding';
import { ApiException } from '../../core/server/api_exception';
import * as endpoints from '../../core/server/endpoints/session';
import { text } from '../../core/server/readers';
import { certificateFingerprint } from '../../core/server/server_trust';
import type { AppState } from './app_state';
import { DATABASE } from './device_facts';

/** What an erasure keeps, so that the device stays connected to its establishment. */
const CONNECTION = ['server_url', 'tenant', 'mode', 'branding', 'admin_page'];
const LOOK = ['apparence', 'apparence_nuit'];

/** A password already accepted by the server, while the sign-in that follows it still fails. */
interface PasswordSet {
  username: string;
  proof: string;
}

/** What concerns the device as a whole: its enrolment at a gate, first passwords, and its erasure. */
export class Device {
  private readonly _app: AppState;
  private _passwordSet: PasswordSet | null = null;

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
    const answer = await endpoints.enroll(app.session.client(), text(app.tenant), code);
    const { deviceToken, device } = answer;
    if (!deviceToken) throw new ApiException(502, 'INVALID_ANSWER', 'Erreur du serveur.');
    await app.exclusive(async () => {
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

  /** Sets a first password with the code received, then signs in: true when a second factor must be entered. */
  async activate(username: string, code: string, password: string): Promise<boolean> {
    const app = this._app;
    await this._once({ username, proof: code }, async () => {
      await endpoints.resetPassword(app.session.client(), text(app.tenant), username, code, password);
      if (username.trim() === text(app.meta('username'))) await app.quickUnlock.drop();
    });
    return this._signInWith(username, password);
  }

  /** Replaces a provisional password, then signs in: true when a second factor must be entered. */
  async replaceProvisional(username: string, provisional: string, password: string): Promise<boolean> {
    const { session } = this._app;
    await this._once({ username, proof: provisional }, async () => {
      await endpoints.changePassword(session.client(), provisional, password);
      await session.abandonSignIn();
    });
    return this._signInWith(username, password);
  }

  /** The server takes a code or a provisional password once: after it did, a retry only signs in. */
  private async _once(step: PasswordSet, setPassword: () => Promise<void>): Promise<void> {
    const done = this._passwordSet;
    if (done?.username === step.username && done.proof === step.proof) return;
    await setPassword();
    this._passwordSet = step;
  }

  private async _signInWith(username: string, password: string): Promise<boolean> {
    const secondFactor = await this._app.session.login(username, password);
    this._passwordSet = null;
    return secondFactor;
  }

  /** Ordered by the server when it revokes the device: everything goes, the connection included. */
  async wipeLocal(): Promise<void> {
    const app = this._app;
    await app.exclusive(async () => {
      await this._eraseAll();
      app.notice =
        'Appareil ou installation révoqué par l’établissement : toutes les données locales ont été effacées.';
      app.notifyListeners();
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
    const pending = app.outbox?.pendingCount ?? 0;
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
      app.sessionGeneration += 1;
    } finally {
      app.session.loggingOut = false;
      app.notifyListeners();
    }
  }

  private async _eraseKeepingConnection(): Promise<void> {
    const app = this._app;
    const { secrets } = app.platform;
    for (const profile of app.profiles.list) await app.quickUnlock.forgetOnServer(profile);
    await app.session.close();
    const connected = app.serverUrl !== null;
    const keys = connected ? [...CONNECTION, ...LOOK] : LOOK;
    const kept = keys.map((key) => [key, app.meta(key)] as const);
    const trustedCa = connected ? await secrets.read('server_ca') : null;

    await this._eraseAll();
    await app.init();
    const { store } = app;
    if (!store) return;
    store.transaction(() => {
      for (const [key, value] of kept) store.setMeta(key, value);
    });
    await store.persist();
    if (trustedCa !== null) await secrets.write('server_ca', trustedCa);
    app.branding = brandingFromStored(app.meta('branding'));
    await app.buildApi();
  }

  private async _eraseAll(): Promise<void> {
    const { platform } = this._app;
    await platform.openedFiles.purge();
    await this._app.closeAll();
    await platform.database.delete(DATABASE);
    await platform.coursFiles.deleteAll().catch(() => undefined);
    await platform.secrets.deleteAll();
  }
}
