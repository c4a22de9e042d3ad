/*
 * Asks for the second factor once the login state has reached that point, which the caller
 * decides. The field writes into the same login object that LoginForm submits, and its busy flag
 * turns the button into a loading one.
 */
import { MInfo } from '../../kit/notices';
import { SecondFactorField } from '../../shared/sign_in/sign_in_fields';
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
      <SecondFactorField form={login} placeholder="6 chiffres" data-testid="mfa" />
      <SubmitButton data-testid="login" loading={login.busy}>
        Valider le code
      </SubmitButton>
    </LoginForm>
  );
}
