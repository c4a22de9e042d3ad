import type { ComponentType } from 'react';
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';
import type { LocatedAdminPage } from '../../state/admin_pages';
import type { AppState } from '../../state/app_state';

interface SignInPages {
  LoginScreen: Page;
  /**
   * Closes with true when the second factor is still to be entered, with false once signed in, and with nothing when
   * the person gave up. `through`: where an account of the administration signs in.
   */
  ActivationScreen: Page<{ username?: string; through?: LocatedAdminPage }>;
  /** Closes as `ActivationScreen` does, or with the school's refusal once it no longer awaits the new password. */
  ProvisionalPasswordScreen: Page<{ username: string; provisional: string }>;
  /** A dialog. Without `app` it only says whom to ask. Closes with the user name for which a code was sent. */
  ForgotPasswordDialog: ComponentType<{ academy: boolean; app?: AppState; username?: string }>;
  ChangePasswordScreen: Page;
  QuickUnlockScreen: Page;
}

declare module '../../destinations' {
  interface Destinations extends SignInPages {}
}

export const pages: SignInPages = {
  LoginScreen: page(() => import('./login_screen'), 'LoginScreen'),
  ActivationScreen: page(() => import('./activation_screen'), 'ActivationScreen'),
  ProvisionalPasswordScreen: page(() => import('./provisional_password_screen'), 'ProvisionalPasswordScreen'),
  ForgotPasswordDialog: page(() => import('./forgot_password_dialog'), 'ForgotPasswordDialog'),
  ChangePasswordScreen: page(() => import('./change_password_screen'), 'ChangePasswordScreen'),
  QuickUnlockScreen: page(() => import('./quick_unlock_screen'), 'QuickUnlockScreen'),
};
