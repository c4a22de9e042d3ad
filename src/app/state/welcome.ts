import type { AppMode } from '../../core/rules/app_mode';
import { defaultBranding } from '../../core/rules/branding';
import { isPrivateHost } from '../../core/server/reseau_local';
import { hostOf } from '../../core/server/server_address';
import type { AppState } from './app_state';

/** Where the configured school server is: in the establishment, at the maker's, or elsewhere. */
export type DataHosting = 'local' | 'publisher' | 'unknown';

/** The answers given during the welcome, and what they imply before any sign-in. */
export class Welcome {
  /** Resolves with the first answer that is given before there is a store. */
  readonly firstAnswer: Promise<void>;
  private readonly _app: AppState;
  private readonly _early = new Map<string, string>();
  private _answered = () => {};

  constructor(app: AppState) {
    this._app = app;
    this.firstAnswer = new Promise((resolve) => {
      this._answered = resolve;
    });
  }

  /** To call once there is a store. */
  keepEarlyAnswers(): void {
    for (const [key, value] of this._early) this._write(key, value);
    this._early.clear();
  }

  get seen(): boolean {
    return this._read('accueil_vu') === '1';
  }

  markSeen(): void {
    this._write('accueil_vu', '1');
  }

  get choice(): 'SCOLAIRE' | 'ACADEMY' | null {
    const choice = this._read('accueil_choix');
    return choice === 'ACADEMY' || choice === 'SCOLAIRE' ? choice : null;
  }

  set choice(choice: 'SCOLAIRE' | 'ACADEMY') {
    this._write('accueil_choix', choice);
  }

  get profile(): AppMode | null {
    const profile = this._read('accueil_profil');
    return profile === 'eleve' || profile === 'enseignant' || profile === 'parent' ? profile : null;
  }

  set profile(profile: AppMode) {
    this._write('accueil_profil', profile);
  }

  /**
   * Nobody has said how the device will be used: the application took the likeliest role. The server may know better;
   * what a person or the establishment's link has named stays.
   */
  get modeGuessed(): boolean {
    return this._app.meta('accueil_mode_suppose') === '1';
  }

  set modeGuessed(guessed: boolean) {
    this._app.store?.setMeta('accueil_mode_suppose', guessed ? '1' : null);
  }

  get serverEdition(): string | null {
    return this._app.meta('accueil_edition_serveur');
  }

  /** Whether to speak of students rather than pupils: the account knows best, then the server, then the person. */
  get academy(): boolean {
    const edition = this._app.meta('edition') ?? this.serverEdition;
    if (edition !== null && edition !== 'MIXTE') return edition === 'ACADEMY';
    return this.choice === 'ACADEMY';
  }

  get knownSchoolName(): string | null {
    const branded = this._app.branding?.name;
    if (branded?.trim() && branded !== defaultBranding.name) return branded;
    const found = this._app.meta('accueil_nom');
    return found?.trim() ? found : null;
  }

  /** What the presentation is given, at the first start and again from the settings. */
  get presentation() {
    return {
      academy: this.academy,
      hosting: this.dataHosting,
      role: this.profile,
      school: this.knownSchoolName,
      onRole: (role: AppMode) => {
        this.profile = role;
      },
    };
  }

  get dataHosting(): DataHosting {
    const { serverUrl, platform } = this._app;
    const host = hostOf(serverUrl);
    if (!host) return 'unknown';
    if (isPrivateHost(host)) return 'local';
    const { publisherDomain } = platform.settings;
    return publisherDomain && `.${host}`.endsWith(`.${publisherDomain}`) ? 'publisher' : 'unknown';
  }

  private _read(key: string): string | null {
    return this._app.meta(key) ?? this._early.get(key) ?? null;
  }

  private _write(key: string, value: string): void {
    const { store } = this._app;
    if (store) {
      store.setMeta(key, value);
      return;
    }
    this._early.set(key, value);
    this._answered();
  }
}
