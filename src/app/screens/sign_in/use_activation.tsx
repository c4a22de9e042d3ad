import { useDestinations } from '../../destinations';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import type { LoginState } from './login_state';

/** Opens the page that sets a first password; the second factor, when it is owed, is entered here. */
export function useActivation(app: AppState, login: LoginState): (username: string) => Promise<void> {
  const navigator = useNavigator();
  const { ActivationScreen } = useDestinations();
  return async (username) => {
    if (await navigator.push<boolean>(<ActivationScreen app={app} username={username} />)) login.awaitCode();
    // It may have shown that another role is to be chosen.
    else login.notifyListeners();
  };
}
