/*
 * Holds the logic of the administration sign-in, apart from its drawing. It builds one SignInForm
 * whose calls go through the located page, redraws when that form changes, and returns the actions
 * the screen needs. What leaving means depends on pushed and on whether a code is awaited.
 */
import { useState } from 'react';
import { useDestinations } from '../../destinations';
import { useBackGuard, useNavigator, usePage } from '../../navigation/navigator';
import { SignInForm } from '../../shared/sign_in/sign_in_form';
import type { LocatedAdminPage } from '../../state/admin_pages';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { adminLoginErrorMessage } from './admin_login_error';

/** The sign-in through an administration page: its form, and the ways out. */
export function useAdminSignIn(app: AppState, located: LocatedAdminPage, pushed: boolean, username: string) {
  const entry = usePage();
  const navigator = useNavigator();
  const { ActivationScreen, ForgotPasswordDialog, ProvisionalPasswordScreen } = useDestinations();
  // Built once: later changes of the located page, of pushed or of the username don't reach the
  // form.
  const [form] = useState(() => {
    const made = new SignInForm(app, {
      signIn: (name, password) => app.adminPages.signIn(located, name, password),
      replaceProvisional: (name, provisional) =>
        navigator.push(<ProvisionalPasswordScreen app={app} username={name} provisional={provisional} />),
      errorText: adminLoginErrorMessage,
    });
    // A name passed in wins, and an empty one counts as none. The remembered name then serves on a
    // bound page but not on a pushed one.
    made.username = username || (pushed ? '' : (app.meta('username') ?? ''));
    return made;
  });
  useObservable(form);

  /** The session that only waited for its code ends with the page. */
  const abandon = () => {
    void app.session.abandonSignIn();
    return true;
  };
  // At the password step nothing waits, so going back is not guarded.
  useBackGuard(form.codeStep ? (pushed ? abandon : form.backToPassword) : null);

  const forgot = async () => {
    const { tenant, edition } = located.page;
    // A code can only be sent by the establishment that the device is connected to.
    const connected = app.serverUrl !== null && app.tenant === tenant;
    const sentTo = await navigator.dialog<string>(
      <ForgotPasswordDialog
        academy={edition === 'ACADEMY'}
        app={connected ? app : undefined}
        username={form.username}
      />,
    );
    // Undefined means that the dialog was closed without going on to the code.
    if (sentTo === undefined) return;
    const activation = <ActivationScreen app={app} username={sentTo} through={located} />;
    // A truthy result moves the form on to the second factor; otherwise it stays as it was.
    if (await navigator.push<boolean>(activation)) form.awaitCode();
  };

  /** To the ordinary sign-in. */
  const leave = () => {
    // Nothing is abandoned here: going back meets the guard above, which does it at the code step.
    if (pushed) return void entry.back();
    abandon();
    app.adminPages.leave();
  };
  return { form, submit: () => void form.submit(), forgot: () => void forgot(), leave };
}
