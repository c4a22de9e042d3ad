import { type AppMode, personalModes } from '../../../core/rules/app_mode';
import { quickUnlockErrorMessage } from '../../../core/rules/code_deverrouillage';
import { isWrongRole, loginErrorMessage } from '../../../core/rules/sign_in_errors';
import { health } from '../../../core/server/endpoints/session';
import { SignInForm, type SignInSteps } from '../../shared/sign_in/sign_in_form';
import { restoreRole } from '../../state/active_profile';
import type { AppState } from '../../state/app_state';
import { announcedEdition } from '../../state/configuration';

/** The ordinary sign-in: who is expected, and the six digits that may stand for the password. */
export class LoginState extends SignInForm {
  /** A person who has signed in here before is expected back. */
  readonly knownUser: boolean;
  /** Typed on the keypad so far. */
  pin = '';
  private _passwordChosen = false;

  constructor(app: AppState, replaceProvisional: SignInSteps['replaceProvisional']) {
    super(app, {
      signIn: (username, password) => app.session.login(username, password),
      replaceProvisional,
      errorText: (failure) => loginErrorMessage(failure, app.mode === 'portail' ? undefined : 'ci-dessous'),
      redirects: app.mode !== 'portail',
    });
    this.username = app.meta('username') ?? '';
    this.knownUser = this.username !== '';
  }

  /** Someone else than the person expected. */
  get newPerson(): boolean {
    if (this.app.userId === null) return true;
    return this.knownUser && this.username.trim() !== (this.app.meta('username') ?? '');
  }

  /**
   * The roles to choose from. The person expected has one, until the server refuses it; and a university then lets its
   * few guarantors choose theirs.
   */
  get roles(): readonly AppMode[] {
    const { roleRefused } = this.app.session;
    const roles = personalModes(this.app.welcome.academy, roleRefused);
    return this.newPerson || roleRefused ? roles : [];
  }

  override set(change: Parameters<SignInForm['set']>[0]): void {
    const { newPerson } = this;
    super.set(change);
    if (!newPerson || this.newPerson) return;
    restoreRole(this.app);
    this.notifyListeners();
  }

  get keypad(): boolean {
    return this.app.quickUnlock.enrolled && !this._passwordChosen && !this.codeStep;
  }

  chooseRole(mode: AppMode): void {
    this.app.store?.setMeta('mode', mode);
    this.app.welcome.modeGuessed = false;
    this.set({ error: null });
  }

  /** The password instead of the six digits, or the other way round. */
  choosePassword(passwordChosen: boolean): void {
    this._passwordChosen = passwordChosen;
    this.typePin('');
    this.set({ error: null });
  }

  typePin(pin: string): void {
    this.pin = pin;
    this.notifyListeners();
  }

  unlock(pin: string): Promise<void> {
    const { quickUnlock } = this.app;
    return this.attempt(
      () => quickUnlock.unlockWithCode(pin),
      (failure) => {
        this.pin = '';
        // A code that the server has disabled is told by a notice of its own, over the password.
        if (!quickUnlock.lost) this.error = unlockError(failure);
      },
    );
  }

  /** Before anybody has signed in, the server alone knows whether it is a school's or a university's. */
  async readServerEdition(): Promise<void> {
    const { app } = this;
    const { api, store, welcome } = app;
    if (!api || app.mode === 'portail' || app.meta('edition') !== null || welcome.serverEdition !== null)
      return;
    const edition = await health(api).then(
      (answer) => announcedEdition(answer.edition),
      () => null,
    );
    if (edition === null || app.api !== api) return;
    store?.setMeta('accueil_edition_serveur', edition);
    if (app.userId === null && welcome.modeGuessed) {
      if (edition === 'ACADEMY' && app.mode === 'parent') store?.setMeta('mode', 'eleve');
      // Taken for a student, unless they have said that they learn.
      const student = app.mode === 'eleve' && welcome.profile !== 'eleve';
      if (edition === 'SCOLAIRE' && student) store?.setMeta('mode', 'parent');
    }
    this.notifyListeners();
  }
}

function unlockError(failure: unknown): string {
  return isWrongRole(failure) ? loginErrorMessage(failure) : quickUnlockErrorMessage(failure);
}
