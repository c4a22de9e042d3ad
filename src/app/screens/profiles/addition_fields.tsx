/*
 * Draws the inputs for signing in to the account being added. Which ones show depends on how far
 * the addition has got: user name and password at first, then only the code while `codeStep`
 * holds. The fields receive the addition itself as their form, so nothing typed is kept here.
 */
import ShieldOutlined from '@mui/icons-material/ShieldOutlined';
import { MInfo } from '../../kit/notices';
import { PasswordField, SecondFactorField, UsernameField } from '../../shared/sign_in/sign_in_fields';
import type { ProfileAddition } from './profile_addition';

/** User name and password, then the second factor where the account has one. */
export function AdditionFields({ addition }: { addition: ProfileAddition }) {
  const { codeStep, edition, role } = addition;
  if (codeStep) {
    return (
      <>
        <MInfo kind="info" title="Vérification en deux étapes">
          Votre compte utilise la double authentification : saisissez le code à 6 chiffres de votre
          application d’authentification.
        </MInfo>
        <SecondFactorField form={addition} data-testid="add-mfa" icon={ShieldOutlined} />
      </>
    );
  }
  // The student number is offered only when the edition is 'ACADEMY' and the role is 'eleve';
  // while the edition is still null, the plain label shows.
  const student = edition === 'ACADEMY' && role === 'eleve';
  return (
    <>
      <UsernameField
        form={addition}
        data-testid="add-username"
        label={student ? 'Identifiant ou numéro d’étudiant' : 'Identifiant'}
      />
      <PasswordField
        form={addition}
        data-testid="add-password"
        toggleTestId="add-password-toggle"
        placeholder=""
      />
    </>
  );
}
