import type { AppMode } from '../../../core/rules/app_mode';
import { parseConfigQr } from '../../../core/rules/connection';
import { loginErrorMessage } from '../../../core/rules/sign_in_errors';
import type { DirectoryEntry } from '../../../core/server/directory';
import type { CertificateProposal } from '../../../core/server/server_trust';
import { connectDevice } from '../../shared/connection/connect_device';
import { SignInForm, type SignInSteps } from '../../shared/sign_in/sign_in_form';
import type { AppState } from '../../state/app_state';
import type { AnnouncedEdition } from '../../state/configuration';
import { foreignQrCode, type SearchProblem, searchProblem } from './addition_texts';

/** What the addition asks a person in the middle of its work. */
export interface Questions extends Pick<SignInSteps, 'replaceProvisional'> {
  /** A QR code's text; nothing when they gave up. */
  scan(): Promise<string | undefined>;
  approve(proposal: CertificateProposal): Promise<boolean>;
  /** Sets a first password. True when the second factor is then owed. */
  activate(username: string): Promise<boolean | undefined>;
}

/**
 * Adds an account to those of the device: its establishment first, then its role and a sign-in as on any device. The
 * application state ends the addition when the sign-in is complete.
 */
export class ProfileAddition extends SignInForm {
  step: 'establishment' | 'connection' = 'establishment';
  find: 'qr' | 'code' = 'code';
  server = '';
  tenant = '';
  role: AppMode | null = null;
  edition: AnnouncedEdition | null = null;
  problem: SearchProblem | null = null;
  /** What the directory answered last. */
  private _found: DirectoryEntry | null = null;
  private readonly _ask: Questions;

  constructor(app: AppState, ask: Questions) {
    super(app, {
      signIn: async (username, password) =>
        (await this._connect()) && (await app.session.login(username, password)),
      replaceProvisional: ask.replaceProvisional,
      errorText: (failure) => loginErrorMessage(failure, 'ci-dessus'),
      redirects: true,
    });
    this._ask = ask;
  }

  /** The establishment that stands for the code in the field. */
  get found(): DirectoryEntry | null {
    return this._found?.code === this.tenant.trim().toLowerCase() ? this._found : null;
  }

  /** Some installations have no directory: the server's address is then typed beside the code. */
  get withDirectory(): boolean {
    return this.app.platform.settings.directoryUrl !== '';
  }

  /** The person has given what the step needs. */
  get ready(): boolean {
    if (this.step === 'establishment') {
      return (
        this.find === 'qr' || (this.tenant.trim() !== '' && (this.withDirectory || this.server.trim() !== ''))
      );
    }
    if (this.codeStep) return this.code.trim() !== '';
    return this.role !== null && this.username.trim() !== '' && this.password !== '';
  }

  /** Takes what is typed or chosen of the establishment. */
  choose(change: Partial<Pick<ProfileAddition, 'find' | 'server' | 'tenant' | 'role'>>): void {
    Object.assign(this, change);
    this.notifyListeners();
  }

  async goOn(): Promise<void> {
    if (this.find === 'qr') await this.scan();
    else if (this.found) this._goTo('connection');
    else if (this.withDirectory) await this.lookUp();
    else this._connectTo(this.server, this.tenant);
  }

  lookUp(): Promise<void> {
    const typed = this.tenant;
    return this.attempt(
      async () => {
        const found = await this.app.configuration.findByCode(typed);
        this.problem = null;
        // Something else was typed meanwhile.
        if (this.tenant !== typed) return;
        this._found = found;
        Object.assign(this, { find: 'code', tenant: found.code, server: found.url });
        void this._readEdition();
      },
      (failure) => {
        this._found = null;
        this.problem = searchProblem(failure, typed);
      },
    );
  }

  /** Where no directory can be asked, only the first form leads further. */
  async retry(): Promise<void> {
    if (this.withDirectory) return this.lookUp();
    this.problem = null;
    this.notifyListeners();
  }

  async scan(): Promise<void> {
    const scanned = await this._ask.scan();
    if (scanned === undefined) return;
    const link = parseConfigQr(scanned);
    if (link) {
      if (link.mode && link.mode !== 'portail') this.role = link.mode;
      this._connectTo(link.server, link.tenant);
    } else {
      this.problem = foreignQrCode;
      this.notifyListeners();
    }
  }

  /** For someone who has a code from the establishment, and no password yet. */
  activate(): Promise<void> {
    return this.attempt(
      async () => {
        if ((await this._connect()) && (await this._ask.activate(this.username))) this.awaitCode();
      },
      (failure) => {
        this.error = loginErrorMessage(failure);
      },
    );
  }

  /** From the first step, or once a password was accepted, going back gives the addition up. */
  async back(): Promise<void> {
    if (this.busy) return;
    if (this.step === 'connection' && !this.codeStep) return this._goTo('establishment');
    this.busy = true;
    this.notifyListeners();
    try {
      await this.app.profiles.cancelAdd();
    } finally {
      this.busy = false;
      this.notifyListeners();
    }
  }

  private _goTo(step: ProfileAddition['step']): void {
    this.step = step;
    this.notifyListeners();
  }

  private _connectTo(server: string, tenant: string): void {
    Object.assign(this, { server, tenant, problem: null });
    this._goTo('connection');
    void this._readEdition();
  }

  /** Settles the device on the establishment. False when the person refused its certificate. */
  private async _connect(): Promise<boolean> {
    const { server, tenant, role } = this;
    if (role === null) return false;
    const connection = { server, tenant, mode: role, name: this.found?.name };
    const address = await connectDevice(this.app, connection, this._ask.approve);
    this.server = address ?? server;
    return address !== null;
  }

  /** What uses an establishment offers; an answer that comes after another was chosen is not for it. */
  private async _readEdition(): Promise<void> {
    const { server, tenant } = this;
    this.edition = null;
    const edition = await this.app.configuration.peekEdition(server, tenant).catch(() => null);
    if (this.server !== server || this.tenant !== tenant) return;
    this.edition = edition;
    if (edition === 'ACADEMY' && this.role === 'parent') this.role = null;
    this.notifyListeners();
  }
}
