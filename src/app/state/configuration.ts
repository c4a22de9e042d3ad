import type { HttpClient } from '../../core/platform/platform';
import type { AppMode } from '../../core/rules/app_mode';
import { ApiException } from '../../core/server/api_exception';
import { type DirectoryEntry, lookupEstablishment } from '../../core/server/directory';
import { type JsonObject, object } from '../../core/server/readers';
import { decoded } from '../../core/server/refusals';
import { hostOf, normalizeServerUrl } from '../../core/server/server_address';
import {
  type CertificateProposal,
  certificateFingerprint,
  createServerClient,
  probeHttpsUpgrade,
} from '../../core/server/server_trust';
import { forgetActive, parkActive } from './active_profile';
import type { AppState } from './app_state';
import { forgetSecretsHere, moveActive, moveWork } from './establishment_move';

const PEEK_TIMEOUT = 8_000;
const ANNOUNCED_EDITIONS = ['SCOLAIRE', 'ACADEMY', 'MIXTE'] as const;
/** What a server says of itself before any sign-in: it may hold both kinds of establishment. */
export type AnnouncedEdition = (typeof ANNOUNCED_EDITIONS)[number];

/** Which establishment the device speaks to, and what is asked before settling on one. */
export class Configuration {
  private readonly _app: AppState;

  constructor(app: AppState) {
    this._app = app;
  }

  /** `trustedCa` (PEM) is the establishment's own certificate authority, once a person has approved it. */
  async configure(
    mode: AppMode,
    address: string,
    code: string,
    trustedCa: string | null = null,
  ): Promise<void> {
    const url = normalizeServerUrl(address);
    const tenant = code.trim().toLowerCase();
    if (tenant === '') throw new ApiException(0, 'TENANT_EMPTY', 'Indiquez le code de l’établissement.');
    if (trustedCa !== null) certificateFingerprint(trustedCa);
    await this._app.sync.settled();
    await this._app.exclusive(() => this._configure(mode, url, tenant, trustedCa));
  }

  private async _configure(
    mode: AppMode,
    url: string,
    tenant: string,
    trustedCa: string | null,
  ): Promise<void> {
    const app = this._app;
    const { store, outbox, platform, serverUrl } = app;
    if (!store) throw new ApiException(0, 'STORAGE_CLOSED', 'Stockage local indisponible sur cet appareil.');
    const hostChanged = hostOf(serverUrl) !== hostOf(url);
    const accountChanged = url !== serverUrl || tenant !== app.tenant;
    const establishmentChanged = hostChanged || tenant !== app.tenant;
    const waits = !app.profiles.adding && (outbox?.pendingCount ?? 0) > 0;
    if (waits && tenant !== app.tenant) {
      throw new ApiException(
        0,
        'PENDING',
        'Des opérations attendent encore leur envoi : synchronisez avant de changer de serveur ou d’établissement.',
      );
    }
    await app.session.abandonSignIn();
    if (establishmentChanged) await this._leaveEstablishment();
    // The same establishment may move: what waits for it goes along.
    const moves = waits && hostChanged;
    if (moves) await forgetSecretsHere(app);
    // The same machine at another address, as once it wants https.
    const follows = accountChanged && !establishmentChanged;
    store.transaction(() => {
      if (moves) moveWork(app, url);
      if (follows) moveActive(app, url);
      store.setMeta('server_url', url);
      store.setMeta('tenant', tenant);
      store.setMeta('mode', mode);
      if (accountChanged) store.setMeta('admin_page', null);
    });
    try {
      // A cut must not leave the new certificate to the account that was just put aside.
      await store.flush();
      if (trustedCa !== null) await platform.secrets.write('server_ca', trustedCa);
      else if (hostChanged) await platform.secrets.delete('server_ca');
      if (follows) await parkActive(app);
    } finally {
      await app.buildApi();
      app.notifyListeners();
    }
  }

  /**
   * The account in use belongs to the establishment that the device leaves: it is put aside with its secrets, and no
   * token of it is left when the new address is written.
   */
  private async _leaveEstablishment(): Promise<void> {
    const app = this._app;
    const { secrets } = app.platform;
    if (!app.profiles.adding) {
      if (app.signedIn) await app.notifications.leave({ server: true, resume: true });
      await parkActive(app);
      await forgetActive(app);
    }
    await secrets.delete('session_token');
    await secrets.delete('device_token');
    // Whoever looks at another establishment for a new profile may come back.
    if (!app.profiles.adding) app.referenceStore?.clear();
    app.session.signOutReason = null;
  }

  /** Whether a server typed in plain http now wants https, with the certificate to approve. */
  checkServer(address: string): Promise<CertificateProposal | null> {
    const url = normalizeServerUrl(address);
    return this._withClient((client) => probeHttpsUpgrade(client, url));
  }

  findByCode(code: string): Promise<DirectoryEntry> {
    return this._withClient((client) =>
      lookupEstablishment(client, this._app.platform.settings.directoryUrl, code),
    );
  }

  /** The edition that a server announces for an establishment before any sign-in; null when it doesn't say. */
  async peekEdition(address: string, code: string): Promise<AnnouncedEdition | null> {
    const base = normalizeServerUrl(address);
    const tenant = code.trim().toLowerCase();
    return this._withClient(async (client) => {
      const host = await peek(client, `${base}/api/v1/auth/host`);
      const bound = host.bound === true && host.tenant === tenant ? announcedEdition(host.edition) : null;
      return bound ?? announcedEdition((await peek(client, `${base}/api/v1/health`)).edition);
    });
  }

  private async _withClient<T>(task: (client: HttpClient) => Promise<T>): Promise<T> {
    const client = createServerClient(this._app.platform, null);
    try {
      return await task(client);
    } finally {
      client.close();
    }
  }
}

async function peek(client: HttpClient, url: string): Promise<JsonObject> {
  const request = { method: 'GET', url, headers: { Accept: 'application/json' }, timeout: PEEK_TIMEOUT };
  const answer = await client.send(request).catch(() => null);
  return answer?.status === 200 ? object(decoded(answer)) : {};
}

export function announcedEdition(value: unknown): AnnouncedEdition | null {
  return ANNOUNCED_EDITIONS.find((edition) => edition === value) ?? null;
}
