/*
 * Lays out the ordinary sign-in form: an optional choice of role, a notice for newcomers, the two
 * fields, the button and the links below. What is typed and sent belongs to `login`, which is
 * handed to the form and to both fields; `app` supplies the role and the kind of school that
 * decide the wording.
 */
import Login from '@mui/icons-material/Login';
import { modeLabel } from '../../../core/rules/app_mode';
import { MInfo } from '../../kit/notices';
import { Segments } from '../../kit/segments';
import { firstTimeWords } from '../../shared/sign_in/first_time';
import { PasswordField, UsernameField } from '../../shared/sign_in/sign_in_fields';
import type { AppState } from '../../state/app_state';
import { LoginForm } from './login_form';
import { LoginLinks } from './login_links';
import type { LoginState } from './login_state';
import { usernameExample } from './login_texts';
import { SubmitButton } from './submit_button';

/** User name and password, and what to do without them. */
export function PasswordStep({ app, login }: { app: AppState; login: LoginState }) {
  // `mode` marks the chosen segment and picks the example in the user name field: in an academy,
  // 'eleve' gives 22A0145, another role a.kouassi. The first-time notice needs 'eleve' and a null
  // `userId` together.
  const { mode, userId } = app;
  const { academy } = app.welcome;
  // An empty `roles` leaves the choice out altogether, and `knownUser` puts the focus straight on
  // the password.
  const { busy, roles, knownUser } = login;
  // Asked for 'eleve' whatever the mode, since the notice that uses these words appears in that
  // mode alone.
  const { given, touch } = firstTimeWords(academy, 'eleve');
  return (
    <>
      <LoginForm login={login}>
        {roles.length > 0 && (
          <Segments
            name="Profil"
            data-testid="login-roles"
            items={roles.map((role) => ({
              value: role,
              label: modeLabel(role, academy),
              testId: `login-role-${role}`,
            }))}
            selected={mode}
            disabled={busy}
            onSelect={(chosen) => login.chooseRole(chosen)}
          />
        )}
        {mode === 'eleve' && userId === null && (
          <MInfo kind="info" title="Première fois ?" data-testid="student-first-time">
            {`${given} un identifiant et un code d’activation à 8 chiffres (valable 48 h). Ce code n’est pas un mot de passe : ${touch} « activer mon compte » ci-dessous.`}
          </MInfo>
        )}
        <UsernameField form={login} placeholder={usernameExample(academy, mode)} data-testid="username" />
        <PasswordField
          form={login}
          autoFocus={knownUser}
          data-testid="password"
          toggleTestId="toggle-password"
        />
        <SubmitButton data-testid="login" startIcon={<Login />} loading={busy}>
          Se connecter
        </SubmitButton>
      </LoginForm>
      <LoginLinks app={app} login={login} />
    </>
  );
}
