import { CONNECTION_KEYS } from '../../core/rules/profiles';
import { ApiException } from '../../core/server/api_exception';
import { invalidAnswer } from '../../core/server/endpoints/request';
import type { EnrolledDevice } from '../../core/server/endpoints/session';
import * as endpoints from '../../core/server/endpoints/session';
import { object, text } from '../../core/server/readers';
import { certificateFingerprint } from '../../core/server/server_trust';
import { beginErasure } from './device_storage';
import { Passwords } from './passwords';

/** What an erasure keeps, besides the connection to the establishment. */
const LOOK = ['apparence', 'apparence_nuit'];

/** What concerns the device as a whole: its enrolment at a gate, passwords, and its erasure. */
export class Device extends Passwords {
  /** The fingerprint of the certificate authority trusted for the server. */
  get trustedCaFingerprint(): string | null {
    return this.app.serverCa && certificateFingerprint(this.app.serverCa);
  }

  /** Makes this a gate device, with the one-time code that the administration gives. */
  async enroll(code: string): Promise<void> {
    const app = this.app;
    const api = app.session.client();
    const answer = await endpoints.enroll(api, text(app.tenant), code);
    const deviceToken = text(answer.deviceToken);
    if (deviceToken === '') throw invalidAnswer();
    const { code: deviceCode, label } = object<EnrolledDevice>(answer.device);
    await app.exclusive(async () => {
      app.session.mustStillBe(api);
      await app.platform.secrets.write('device_token', deviceToken);
      const { store } = app;
      store?.transaction(() => {
        store.setMeta('device_code', text(deviceCode));
        store.setMeta('device_label', text(label));
      });
      await app.buildApi();
      app.notifyListeners();
    });
  }

  /** Ordered by the server when it revokes the device: everything goes, the connection included. */
  async wipeLocal(): Promise<void> {
    const app = this.app;
    await this._behindSplash(async () => {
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
    const app = this.app;
    await this._behindSplash(async () => {
      await beginErasure(app.platform, { settings: [], trustedCa: null });
      await app.init();
    });
  }

  /** Asked by the person. `force` also erases what the server has not received yet. */
  wipeDevice(force: boolean): Promise<void> {
    return this.app.longWork.run('Effacement des données…', () => this._wipeDevice(force));
  }

  private async _wipeDevice(force: boolean): Promise<void> {
    const app = this.app;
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
      await this._behindSplash(() => this._eraseKeepingConnection());
    } finally {
      app.session.loggingOut = false;
    }
  }

  /** Until it has ended, a sign-in would show who is being erased, and a first start would not be one. */
  private async _behindSplash(erasure: () => Promise<void>): Promise<void> {
    const app = this.app;
    app.ready = false;
    try {
      await app.exclusive(erasure);
    } finally {
      app.ready = true;
      app.notifyListeners();
    }
  }

  private async _eraseKeepingConnection(): Promise<void> {
    const app = this.app;
    const connected = app.serverUrl !== null;
    const keys = connected ? [...CONNECTION_KEYS, ...LOOK] : LOOK;
    await beginErasure(app.platform, {
      settings: keys.map((key) => [key, app.meta(key)]),
      trustedCa: connected ? await app.platform.secrets.read('server_ca') : null,
    });
    await Promise.all(app.profiles.list.map((profile) => app.quickUnlock.forgetOnServer(profile)));
    await app.session.close();
    await app.closeAll();
    app.session.signOutReason = null;
    app.showAnew();
    await app.init();
  }
}
