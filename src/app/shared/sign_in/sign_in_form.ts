import { Observable } from '../../../core/observable';
import { type AdminRedirect, adminRedirect, loginErrorMessage } from '../../../core/rules/sign_in_errors';
import { ApiException } from '../../../core/server/api_exception';
import type { AppState } from '../../state/app_state';

export interface SignInSteps {
  /** True when a second factor must then be entered. */
  signIn: (username: string, password: string) => Promise<boolean>;
  /** Opens `ProvisionalPasswordScreen` and gives what it closes with. */
  replaceProvisional: (username: string, provisional: string) => Promise<boolean | ApiException | undefined>;
  /** What to tell when it fails. */
  errorText?: (failure: unknown) => string;
  /** Its page says itself, in a panel, where an account of the administration signs in. */
  redirects?: boolean;
}

/**
 * A sign-in from the password to the open session, through the second factor and the replacement of a provisional
 * password. What was typed stays after every refusal.
 */
export class SignInForm extends Observable {
  username = '';
  password = '';
  code = '';
  /** The password was accepted: the code of the authenticator application is awaited. */
  codeStep = false;
  busy = false;
  error: string | null = null;
  /** Where this account must sign in instead. */
  redirect: AdminRedirect | null = null;

  protected readonly app: AppState;
  private readonly _steps: SignInSteps;

  constructor(app: AppState, steps: SignInSteps) {
    super();
    this.app = app;
    this._steps = steps;
  }

  /** Takes what is typed or chosen, and draws again. */
  set(change: Partial<Pick<this, 'username' | 'password' | 'code' | 'error'>>): void {
    Object.assign(this, change);
    this.notifyListeners();
  }

  /** Sends the password, or the code when it is awaited. `app.signedIn` tells whether the session is then open. */
  submit(): Promise<void> {
    return this.attempt(
      async () => {
        if (this.codeStep) await this.app.session.verifyMfa(this.code);
        else if (await this._steps.signIn(this.username, this.password)) this.awaitCode();
      },
      (failure) => this._failed(failure),
    );
  }

  /** The second factor is owed, here or after a password that was set on another page. */
  awaitCode(): void {
    this.codeStep = true;
    this.code = '';
    this.error = null;
    this.notifyListeners();
  }

  /** From the code back to the password: another account may have been meant. */
  async leaveCode(): Promise<void> {
    if (this.busy) return;
    this.codeStep = false;
    this.set({ error: null });
    await this.app.session.abandonSignIn();
  }

  /** The same for the back gesture, which then stays on the page. */
  readonly backToPassword = (): boolean => {
    void this.leaveCode();
    return false;
  };

  protected async attempt(
    work: () => Promise<void>,
    failed: (failure: unknown) => void | Promise<void>,
  ): Promise<void> {
    if (this.busy) return;
    this.busy = true;
    this.error = null;
    this.redirect = null;
    this.notifyListeners();
    try {
      await work();
    } catch (failure) {
      this.app.session.noteFailure(failure);
      await failed(failure);
    }
    // Once the server has forgotten the password's part, only the password can begin again.
    if (!this.app.session.unfinished) this.codeStep = false;
    this.busy = false;
    this.notifyListeners();
  }

  private async _failed(failure: unknown): Promise<void> {
    if (failure instanceof ApiException && failure.code === 'PASSWORD_CHANGE_REQUIRED') {
      const outcome = await this._steps.replaceProvisional(this.username, this.password);
      if (outcome === true) return this.awaitCode();
      if (outcome === false) return;
      await this.app.session.abandonSignIn();
      return outcome && this._failed(outcome);
    }
    this.redirect = this._steps.redirects ? adminRedirect(failure) : null;
    if (!this.redirect) this.error = (this._steps.errorText ?? loginErrorMessage)(failure);
  }
}
