import {
  type AdminPage,
  type AdminPageLink,
  adminPageCandidates,
  adminPageQuery,
  adminPageToStored,
  readAdminPage,
} from '../../core/rules/admin_page';
import type { BrindeloApi } from '../../core/server/api';
import { ApiException } from '../../core/server/api_exception';
import * as endpoints from '../../core/server/endpoints/session';
import { textOrNull } from '../../core/server/readers';
import { hostOf, normalizeServerUrl } from '../../core/server/server_address';
import type { AppState } from './app_state';
import { shortLivedApi } from './short_lived_api';

/** A page and the server that publishes it. */
export interface LocatedAdminPage {
  serverUrl: string;
  page: AdminPage;
}

/** The sign-in pages that establishments publish for their head and their administrative staff. */
export class AdminPages {
  private readonly _app: AppState;

  constructor(app: AppState) {
    this._app = app;
  }

  /** The first page that the server describes for this link. */
  load(link: AdminPageLink): Promise<LocatedAdminPage> {
    return this._withApi(link.base, async (api) => {
      for (const query of adminPageCandidates(link)) {
        const answer = await endpoints.adminPage(api, query).catch((error: unknown) => {
          if (error instanceof ApiException && (error.status === 404 || error.status === 400)) return null;
          throw error;
        });
        const page = readAdminPage(answer);
        if (page) return { serverUrl: api.baseUrl, page };
      }
      throw new ApiException(
        404,
        'ADMIN_PAGE_UNKNOWN',
        'Cette adresse ne correspond à aucune page de connexion de l’administration.',
      );
    });
  }

  /** The page that the configured server names for an administrative account. */
  loadOf({ tenant, school }: { tenant: string; school: string | null }): Promise<LocatedAdminPage> {
    return this.load({ base: this._app.serverUrl ?? '', segments: school ? [tenant, school] : [tenant] });
  }

  /** Renews the description of the bound page; it stays as it is when the server doesn't answer. */
  async refresh(): Promise<void> {
    const { adminPage, serverUrl } = this._app;
    if (!adminPage || !serverUrl) return;
    const found = await this.loadOf(adminPage).catch(() => null);
    if (found?.page.tenant !== adminPage.tenant || this._app.adminPage?.tenant !== adminPage.tenant) return;
    this._app.store?.setMeta('admin_page', adminPageToStored(found.page));
    this._app.notifyListeners();
  }

  /** Back to the ordinary sign-in. */
  leave(): void {
    this._app.store?.setMeta('admin_page', null);
    this._app.notifyListeners();
  }

  async logo({ serverUrl, page }: LocatedAdminPage): Promise<Uint8Array<ArrayBuffer> | null> {
    if (!page.logo) return null;
    const logo = await this._withApi(serverUrl, (api) => endpoints.adminLogo(api, adminPageQuery(page)));
    return logo?.bytes ?? null;
  }

  /** Signs in through a page and binds the device to it. True when a second factor must still be entered. */
  async signIn({ serverUrl, page }: LocatedAdminPage, username: string, password: string): Promise<boolean> {
    const app = this._app;
    const answer = await this._withApi(serverUrl, (api) =>
      endpoints.adminLogin(api, password, page.school, page.tenant, username),
    );
    try {
      await app.configuration.configure('enseignant', serverUrl, page.tenant);
    } catch (error) {
      await this._withApi(serverUrl, endpoints.logout, textOrNull(answer.token)).catch(() => undefined);
      throw error;
    }
    app.store?.setMeta('admin_page', adminPageToStored(page));
    app.notifyListeners();
    return app.session.open(app.session.client(), answer, username);
  }

  /** The configured server's own certificate authority is trusted for its pages too. */
  private async _withApi<T>(
    address: string,
    task: (api: BrindeloApi) => Promise<T>,
    token: string | null = null,
  ): Promise<T> {
    const url = normalizeServerUrl(address);
    const { serverUrl, serverCa } = this._app;
    const sameHost = hostOf(serverUrl) === hostOf(url);
    return shortLivedApi(this._app, url, { trustedCa: sameHost ? serverCa : null, token }, task);
  }
}
