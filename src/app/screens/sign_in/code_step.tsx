import VerifiedUserOutlined from '@mui/icons-material/VerifiedUserOutlined';
import { MInfo } from '../../kit/notices';
import { WelcomeField } from '../../kit/welcome/welcome_field';
import { LoginForm } from './login_form';
import type { LoginState } from './login_state';
import { SubmitButton } from './submit_button';

/** The code of the person's authenticator application. */
export function CodeStep({ login }: { login: LoginState }) {
  return (
    <LoginForm login={login}>
      <MInfo kind="info">
        Votre compte utilise la double authentification : saisissez le code à 6 chiffres de votre application
        d’authentification.
      </MInfo>
      <WelcomeField
        autoFocus
        label="Code de l’application d’authentification"
        icon={VerifiedUserOutlined}
        placeholder="6 chiffres"
        inputMode="numeric"
        autoComplete="one-time-code"
        enterKeyHint="go"
        data-testid="mfa"
        value={login.code}
        onChange={(code) => login.set({ code })}
      />
      <SubmitButton data-testid="login" loading={login.busy}>
        Valider le code
      </SubmitButton>
    </LoginForm>
  );
}
