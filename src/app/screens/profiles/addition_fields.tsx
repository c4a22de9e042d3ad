import PersonOutline from '@mui/icons-material/PersonOutlineOutlined';
import ShieldOutlined from '@mui/icons-material/ShieldOutlined';
import { MInfo } from '../../kit/notices';
import { SignInPassword } from '../../kit/sign_in/sign_in_password';
import { WelcomeField } from '../../kit/welcome/welcome_field';
import type { ProfileAddition } from './profile_addition';

/** User name and password, then the second factor where the account has one. */
export function AdditionFields({ addition }: { addition: ProfileAddition }) {
  const { codeStep, code, username, password, edition, role } = addition;
  if (codeStep) {
    return (
      <>
        <MInfo kind="info" title="Vérification en deux étapes">
          Votre compte utilise la double authentification : saisissez le code à 6 chiffres de votre
          application d’authentification.
        </MInfo>
        <WelcomeField
          autoFocus
          data-testid="add-mfa"
          label="Code de l’application d’authentification"
          icon={ShieldOutlined}
          inputMode="numeric"
          autoComplete="one-time-code"
          enterKeyHint="go"
          value={code}
          onChange={(typed) => addition.set({ code: typed })}
        />
      </>
    );
  }
  const student = edition === 'ACADEMY' && role === 'eleve';
  return (
    <>
      <WelcomeField
        data-testid="add-username"
        label={student ? 'Identifiant ou numéro d’étudiant' : 'Identifiant'}
        icon={PersonOutline}
        autoComplete="username"
        enterKeyHint="next"
        value={username}
        onChange={(typed) => addition.set({ username: typed })}
      />
      <SignInPassword
        data-testid="add-password"
        toggleTestId="add-password-toggle"
        placeholder=""
        value={password}
        onChange={(typed) => addition.set({ password: typed })}
      />
    </>
  );
}
