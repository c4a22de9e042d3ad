import { type AppProfile, caSecretKey, quickUnlockSecretKey } from '../../core/rules/profiles';
import { ApiException } from '../../core/server/api_exception';
import { invalidAnswer } from '../../core/server/endpoints/request';
import * as endpoints from '../../core/server/endpoints/session';
import { isObject, numberOrNull, objects, parseJson, text, textOrNull } from '../../core/server/readers';
import { hostOf } from '../../core/server/server_address';
import type { AppState } from './app_state';
import { briefly } from './briefly';
import { shortLivedApi } from './short_lived_api';

/** A code enrolled with the server: the six digits themselves never stay on the device. */
interface QuickUnlockRecord {
  id: string;
  token: string;
}

const FORGET_TIMEOUT = 6_000;

/** Six digits in place of the password, for families, pupils and students. */
export class QuickUnlock {
  /** The enrolment of the active profile. */
  record: QuickUnlockRecord | null = null;
  /** The server has just disabled the code, after too many wrong tries. */
  lost = false;

  private readonly _app: AppState;

  constructor(app: AppState) {
    this._app = app;
  }

  get offered(): boolean {
    const { store, api, mode } = this._app;
    return store !== null && !api?.deviceToken && (mode === 'parent' || mode === 'eleve');
  }

  get enrolled(): boolean {
    return this.record !== null && this.offered;
  }

  async status(): Promise<{ allowed: boolean; reason: string | null }> {
    const answer = await endpoints.quickUnlockStatus(this._api());
    return { allowed: answer.allowed === true, reason: textOrNull(answer.reason) };
  }

  /** Enrols the active profile's code, or replaces it. */
  async enable(password: string, code: string): Promise<void> {
    const { api, platform, signedIn, serverUrl, tenant } = this._app;
    const profileId = this._app.profiles.activeId;
    if (!this.offered || !api || !signedIn || !profileId) {
      throw unavailable('Le code de déverrouillage n’est pas disponible pour ce profil.');
    }
    const replaces = this.record?.token;
    const answer = await endpoints.quickUnlockEnroll(api, password, code, 'Téléphone Android', replaces);
    const { token, id } = answer;
    if (typeof token !== 'string' || typeof id !== 'string') throw invalidAnswer();
    const stored = JSON.stringify({ token, id, host: hostOf(serverUrl), tenant });
    await platform.secrets.write(quickUnlockSecretKey(profileId), stored);
    // Another profile may be in use by now: a code is never shown to another server.
    if (profileId !== this._app.profiles.activeId) return;
    this.record = { id, token };
    this.lost = false;
    this._app.notifyListeners();
  }

  /** Revokes the code of every other device of the account. Gives their number. */
  async removeOthers(): Promise<number> {
    const api = this._api();
    const { devices } = await endpoints.quickUnlockStatus(api);
    const others = objects<{ id?: unknown }>(devices).filter((device) => device.id !== this.record?.id);
    for (const { id } of others) await endpoints.quickUnlockRevoke(api, text(id));
    return others.length;
  }

  /** The code is always forgotten here, whatever the server answers. */
  async disable(): Promise<void> {
    const { record } = this;
    const { api, signedIn, tenant } = this._app;
    const { activeId } = this._app.profiles;
    if (!record) return;
    const revoked =
      api !== null &&
      signedIn &&
      (await endpoints.quickUnlockRevoke(api, record.id).then(
        () => true,
        () => false,
      ));
    if (!revoked && api && tenant) await briefly(endpoints.quickUnlockForget(api, tenant, record.token));
    await this.drop(activeId);
    this._app.notifyListeners();
  }

  async unlockWithCode(code: string): Promise<void> {
    const { api, tenant, mode } = this._app;
    const { record } = this;
    const { activeId } = this._app.profiles;
    if (!api || !record || !this.offered) throw unavailable('Aucun code n’est enregistré pour ce profil.');
    const profil = mode === 'parent' ? 'parent' : 'eleve';
    try {
      const answer = await endpoints.quickUnlock(api, text(tenant), record.token, code, profil);
      await this._app.session.openWithToken(api, answer);
    } catch (error) {
      if (isDisabledForGood(error)) {
        await this.drop(activeId);
        this.lost = activeId === this._app.profiles.activeId;
        this._app.notifyListeners();
      }
      throw error;
    }
  }

  /** After a change of password the server has revoked the code. Gives whether there was one. */
  async revokedByServer(): Promise<boolean> {
    const dropped = await this.drop();
    this._app.notifyListeners();
    return dropped;
  }

  /** Reads the active profile's record, unless it was made for another server or establishment. */
  async load(): Promise<void> {
    this.record = null;
    this.lost = false;
    const { platform, serverUrl, tenant } = this._app;
    const profileId = this._app.profiles.activeId;
    if (!profileId) return;
    const key = quickUnlockSecretKey(profileId);
    const stored = parseJson(await platform.secrets.read(key).catch(() => null));
    if (!isObject(stored)) return;
    const placed = typeof stored.host === 'string' && typeof stored.tenant === 'string';
    if (placed && (stored.host !== hostOf(serverUrl) || stored.tenant !== tenant)) {
      await platform.secrets.delete(key);
      return;
    }
    this.record = recordOf(stored);
  }

  async drop(profileId: string | null = this._app.profiles.activeId): Promise<boolean> {
    if (!profileId) return false;
    const { secrets } = this._app.platform;
    const key = quickUnlockSecretKey(profileId);
    const dropped = (await secrets.read(key)) !== null;
    await secrets.delete(key);
    if (profileId === this._app.profiles.activeId) this.record = null;
    return dropped;
  }

  /** A code survives when two profiles of the same account become one. */
  async move(from: string, to: string): Promise<void> {
    const { secrets } = this._app.platform;
    const code = await secrets.read(quickUnlockSecretKey(from));
    if (code !== null && (await secrets.read(quickUnlockSecretKey(to))) === null) {
      await secrets.write(quickUnlockSecretKey(to), code);
    }
    await secrets.delete(quickUnlockSecretKey(from));
  }

  /** Tells a profile's own server to forget its code; a silent server doesn't hold anything back. */
  async forgetOnServer({ id, meta }: AppProfile): Promise<void> {
    const { secrets } = this._app.platform;
    const stored = parseJson(await secrets.read(quickUnlockSecretKey(id)).catch(() => null));
    const record = recordOf(stored);
    const { server_url: serverUrl, tenant } = meta;
    if (!record || !serverUrl || !tenant) return;
    const active = id === this._app.profiles.activeId;
    const trustedCa =
      (await secrets.read(caSecretKey(id))) ?? (active ? await secrets.read('server_ca') : null);
    await shortLivedApi(this._app, serverUrl, { trustedCa, timeout: FORGET_TIMEOUT }, (api) =>
      endpoints.quickUnlockForget(api, tenant, record.token),
    ).catch(() => undefined);
  }

  private _api() {
    const { api } = this._app;
    if (!api) throw unavailable('Le code de déverrouillage n’est pas disponible pour ce profil.');
    return api;
  }
}

function recordOf(stored: unknown): QuickUnlockRecord | null {
  if (!isObject(stored) || typeof stored.id !== 'string' || typeof stored.token !== 'string') return null;
  return { id: stored.id, token: stored.token };
}

/** A refusal that counts no remaining try means that the server has disabled the code. */
function isDisabledForGood(error: unknown): boolean {
  if (!(error instanceof ApiException) || error.code !== 'QUICK_UNLOCK_FAILED') return false;
  return numberOrNull(error.details?.remaining) === null;
}

function unavailable(message: string): ApiException {
  return new ApiException(0, 'QUICK_UNLOCK_UNAVAILABLE', message);
}
