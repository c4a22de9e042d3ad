/*
 * Keeps one login state for as long as the page is mounted and hands it to the gate's form or the
 * school's, by the mode of the app. Both the app and the login state are observed, so a change in
 * either draws the page again.
 */
import { useEffect, useState } from 'react';
import { useDestinations } from '../../destinations';
import { useBackGuard, useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { DeviceLogin } from './device_login';
import { LoginState } from './login_state';
import { SchoolLogin } from './school_login';

/** Shown while nobody is signed in. When the session opens, the root view puts the person's home in its place. */
export function LoginScreen({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const { ProvisionalPasswordScreen } = useDestinations();
  const [login] = useState(
    () =>
      new LoginState(app, (username, provisional) =>
        navigator.push(<ProvisionalPasswordScreen app={app} username={username} provisional={provisional} />),
      ),
  );
  useObservable(app);
  useObservable(login);
  useEffect(() => void login.readServerEdition(), [login]);
  // Only the code step takes over the way back; null leaves it as usual.
  useBackGuard(login.codeStep ? login.backToPassword : null);

  return app.mode === 'portail' ? (
    <DeviceLogin app={app} login={login} />
  ) : (
    <SchoolLogin app={app} login={login} />
  );
}
