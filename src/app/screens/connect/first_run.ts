import { Observable } from '../../../core/observable';
import type { AppMode } from '../../../core/rules/app_mode';
import { parseConfigQr } from '../../../core/rules/connection';
import { errorMessage } from '../../../core/server/api_exception';
import type { CertificateProposal } from '../../../core/server/server_trust';
import { connectDevice } from '../../shared/connection/connect_device';
import { WelcomeTexts } from '../../shared/welcome/welcome_texts';
import type { AppState } from '../../state/app_state';

type Stage = 'question' | 'presentation' | 'connect' | 'code' | 'nocode' | 'technical';

/** What the camera page answers when the person would rather type the code. */
export const TYPE_CODE = '\0code';

/** What passes between the flow and the person in the middle of its work. */
export interface Exchange {
  /** A QR code's text or `TYPE_CODE`; nothing when they gave up. */
  scan(): Promise<string | undefined>;
  approve(proposal: CertificateProposal): Promise<boolean>;
  /** Says something that needs no answer. */
  tell(text: string): void;
}

/** Where the back gesture leads, from the stages that it doesn't leave the flow from. */
const BEFORE: Partial<Record<Stage, Stage>> = {
  presentation: 'question',
  code: 'connect',
  nocode: 'connect',
  technical: 'connect',
};

/** Takes a device from its first start, or from another establishment, to the one it will serve. */
export class FirstRun extends Observable {
  stage: Stage;
  /** The establishment's own device is being connected, to read badges at the gate. */
  deviceMode = false;
  busy = false;
  error: string | null = null;
  private readonly _app: AppState;
  private readonly _person: Exchange;
  /** The configuration to be changed, when the flow was opened over the application. */
  private readonly _replaced: string | null;
  private _shown = false;

  /** `fromInside`: opened over the application to change establishment. */
  constructor(app: AppState, fromInside: boolean, person: Exchange) {
    super();
    this._app = app;
    this._person = person;
    this._replaced = fromInside ? this._configuration : null;
    // A notice is the last word of an establishment that this device served before.
    const welcomed = fromInside || app.welcome.seen || app.notice !== null;
    this.stage = welcomed ? 'connect' : 'question';
  }

  /**
   * Called when the flow is shown; the returned function ends it. `leave` is called once the device serves another
   * establishment than when the flow was opened over the application.
   */
  show(leave: () => void): () => void {
    const app = this._app;
    this._shown = true;
    if (app.notice !== null && !app.welcome.seen) app.welcome.markSeen();
    const stopWatching = app.addListener(() => {
      if (this._replaced === null || !app.configured || this._configuration === this._replaced) return;
      stopWatching();
      leave();
    });
    return () => {
      this._shown = false;
      stopWatching();
    };
  }

  private get _configuration(): string {
    const { serverUrl, tenant, mode } = this._app;
    return [serverUrl, tenant, mode].join('|');
  }

  /** Whether the back gesture may leave the flow; otherwise it is for `back`. */
  get atStart(): boolean {
    return this.stage === 'question' || (this.stage === 'connect' && !this.deviceMode);
  }

  back(): void {
    const before = BEFORE[this.stage];
    if (before) this.go(before);
    else this._change({ deviceMode: false });
  }

  go(stage: Stage): void {
    this._change({ stage, error: null });
  }

  clearError(): void {
    this._change({ error: null });
  }

  setDeviceMode(deviceMode: boolean): void {
    this._change({ deviceMode, error: null });
  }

  choose(edition: 'SCOLAIRE' | 'ACADEMY'): void {
    this._app.welcome.choice = edition;
    this.go('presentation');
  }

  /** The person has seen, or skipped, what the application has to present. */
  endWelcome(): void {
    this._app.welcome.markSeen();
    this.go('connect');
  }

  async scan(): Promise<void> {
    const scanned = await this._person.scan();
    if (scanned === undefined || !this._shown) return;
    if (scanned === TYPE_CODE) return this.go('code');
    const link = parseConfigQr(scanned);
    if (link) return this.establish(link.server, link.tenant, { mode: link.mode });
    this._change({
      error:
        'Ce QR code n’est pas celui de connexion de l’établissement : demandez la fiche « Application mobile » (« Connecter un téléphone ») à l’administration.',
    });
  }

  /** Connects the device. Without a mode it will serve in the likeliest role, which the sign-in screen may correct. */
  async establish(
    server: string,
    tenant: string,
    { mode = null, name = null }: { mode?: AppMode | null; name?: string | null } = {},
  ): Promise<void> {
    if (this.busy) return;
    this._change({ busy: true, error: null });
    const named = this.deviceMode ? 'portail' : mode;
    const use = named === null ? this._likeliestUse(tenant) : { mode: named };
    const connection = { server, tenant, name, ...use };
    const approve = async (proposal: CertificateProposal) => this._shown && this._person.approve(proposal);
    let error: string | null = null;
    try {
      const connected = await connectDevice(this._app, connection, approve);
      if (connected && this._configuration === this._replaced) {
        this._person.tell('L’application est déjà connectée à cet établissement.');
      }
    } catch (failure) {
      error = errorMessage(failure);
    }
    this._change({ busy: false, error });
  }

  /** An establishment that is connected again finds the device in the role that it had. */
  private _likeliestUse(tenant: string): { mode: AppMode; modeGuessed: boolean } {
    const { mode, welcome } = this._app;
    if (mode && tenant === this._app.tenant) return { mode, modeGuessed: welcome.modeGuessed };
    return { mode: new WelcomeTexts(welcome.academy).role(welcome.profile), modeGuessed: true };
  }

  private _change(change: Partial<Pick<FirstRun, 'stage' | 'deviceMode' | 'busy' | 'error'>>): void {
    Object.assign(this, change);
    this.notifyListeners();
  }
}
