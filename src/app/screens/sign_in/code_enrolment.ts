import { Observable } from '../../../core/observable';
import { codeTrivial } from '../../../core/rules/code_deverrouillage';
import { ApiException, errorMessage } from '../../../core/server/api_exception';
import type { AppState } from '../../state/app_state';

const TRIVIAL = 'Ce code est trop facile à deviner. Évitez 000000 ou 123456.';
const NEEDS_NETWORK = 'Le réseau est nécessaire pour activer le code. Réessayez quand vous êtes connecté.';

interface Changes {
  step: 'intro' | 'password' | 'choose' | 'confirm';
  /** The current one, asked before a code is chosen. */
  password: string;
  /** Typed on the keypad so far. */
  pin: string;
  /** The code chosen, to be typed a second time. */
  first: string;
  busy: boolean;
  error: string | null;
  /** The account has a code on as many other devices as it may. */
  limitReached: boolean;
  /** Whether this account may have a code; null until the server has said it. */
  status: { allowed: boolean; reason: string | null } | null;
}

/** The choice of the six digits that open the application in place of the password. */
export class CodeEnrolment extends Observable implements Readonly<Changes> {
  readonly step: Changes['step'] = 'intro';
  readonly password: string = '';
  readonly pin: string = '';
  readonly first: string = '';
  readonly busy: boolean = false;
  readonly error: string | null = null;
  readonly limitReached: boolean = false;
  readonly status: Changes['status'] = null;
  private readonly _app: AppState;

  constructor(app: AppState) {
    super();
    this._app = app;
  }

  get active(): boolean {
    return this._app.quickUnlock.enrolled && this.step === 'intro';
  }

  set(changes: Partial<Changes>): void {
    Object.assign(this, changes);
    this.notifyListeners();
  }

  async askStatus(): Promise<void> {
    try {
      this.set({ status: await this._app.quickUnlock.status() });
    } catch (failure) {
      this.set({ status: { allowed: false, reason: unavailable(failure) } });
    }
  }

  typePin(pin: string): void {
    this.set(pin === '' ? { pin } : { pin, error: null });
  }

  /** Six digits were typed. Resolves to true once the code is active. */
  async complete(pin: string): Promise<boolean> {
    if (this.step === 'choose') {
      this.set(
        codeTrivial(pin)
          ? { pin: '', error: TRIVIAL }
          : { step: 'confirm', first: pin, pin: '', error: null },
      );
      return false;
    }
    if (pin === this.first) return this._enrol();
    const error = 'Les deux codes sont différents. Recommencez.';
    this.set({ step: 'choose', first: '', pin: '', error });
    return false;
  }

  /** Frees a place by taking the code away from the account's other devices, then goes on with the chosen one. */
  async replaceOthers(): Promise<boolean> {
    this.set({ busy: true, error: null });
    try {
      await this._app.quickUnlock.removeOthers();
    } catch (failure) {
      this.set({ busy: false, error: errorMessage(failure) });
      return false;
    }
    return this._enrol();
  }

  async disable(): Promise<void> {
    this.set({ busy: true, error: null });
    await this._app.quickUnlock.disable().finally(() => this.set({ busy: false }));
  }

  private async _enrol(): Promise<boolean> {
    this.set({ busy: true, error: null, limitReached: false });
    try {
      await this._app.quickUnlock.enable(this.password, this.first);
      return true;
    } catch (failure) {
      this.set({ busy: false, pin: '', ...afterRefusal(failure) });
      return false;
    }
  }
}

/** Back to the step that the server refused. */
function afterRefusal(failure: unknown): Partial<Changes> {
  const { code, offline } = failure instanceof ApiException ? failure : { code: '', offline: false };
  if (code === 'INVALID_PASSWORD') {
    return {
      step: 'password',
      password: '',
      error: 'Mot de passe incorrect. Vérifiez la saisie (majuscules comprises).',
    };
  }
  if (code === 'PIN_TRIVIAL') return { step: 'choose', first: '', error: TRIVIAL };
  if (code === 'QUICK_UNLOCK_LIMIT') return { limitReached: true, error: errorMessage(failure) };
  return { error: offline ? NEEDS_NETWORK : errorMessage(failure) };
}

function unavailable(failure: unknown): string {
  const { status } = failure instanceof ApiException ? failure : { status: -1 };
  if (status === 0) return NEEDS_NETWORK;
  if (status === 404) return 'Cette option n’est pas encore disponible dans votre établissement.';
  return errorMessage(failure);
}
