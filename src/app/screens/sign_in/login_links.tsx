/*
 * Offers the other ways in: the six digits where they are enrolled, the activation of an account,
 * the forgotten password and the page for the administration. The username typed so far goes along
 * to the activation and to the dialog. A running sign-in disables the six digits and the
 * administration, but not the two others.
 */
import Pin from '@mui/icons-material/PinOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useDestinations } from '../../destinations';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import type { LoginState } from './login_state';
import { useActivation } from './use_activation';

/** For those who have no password, have forgotten it, or sign in elsewhere. */
export function LoginLinks({ app, login }: { app: AppState; login: LoginState }) {
  const navigator = useNavigator();
  const { AdminEntryScreen, ForgotPasswordDialog } = useDestinations();
  const activate = useActivation(app, login);
  const { username, busy } = login;

  const forgotPassword = async () => {
    const { academy } = app.welcome;
    const sentTo = await navigator.dialog<string>(
      <ForgotPasswordDialog academy={academy} app={app} username={username} />,
    );
    // The string that the dialog gives back goes to the activation in place of the username read
    // at render. Undefined means that there is nothing to go on with, and the person stays on this
    // page.
    if (sentTo !== undefined) await activate(sentTo);
  };

  return (
    <Links>
      {app.quickUnlock.enrolled && (
        <Button
          startIcon={<Pin />}
          data-testid="pin-use-code"
          disabled={busy}
          onClick={() => login.choosePassword(false)}
        >
          Utiliser mon code à 6 chiffres
        </Button>
      )}
      <Button data-testid="open-activation" onClick={() => void activate(username)}>
        Première connexion : activer mon compte
      </Button>
      <Button data-testid="forgot-password" onClick={() => void forgotPassword()}>
        Mot de passe oublié ?
      </Button>
      <Button
        data-testid="login-admin"
        disabled={busy}
        onClick={() => void navigator.push(<AdminEntryScreen app={app} />)}
      >
        Administration : scanner la fiche de connexion
      </Button>
    </Links>
  );
}

const Links = styled('nav')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  '& > button': { minHeight: 44, padding: '4px 8px', fontSize: 14 },
});
