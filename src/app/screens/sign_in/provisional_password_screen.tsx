/*
 * Asks for a personal password in place of the provisional one and sends both in a single call,
 * which also signs in. The page closes with the outcome: whether a second factor is still owed, or
 * the refusal that makes the provisional password necessary again. Other failures stay on the
 * page, where `device.passwordSet` tells a change that failed from a sign-in that failed after it.
 */
import { styled } from '@mui/material/styles';
import { loginErrorMessage } from '../../../core/rules/sign_in_errors';
import { ApiException } from '../../../core/server/api_exception';
import { PageIntro } from '../../kit/headings';
import { useAction } from '../../kit/use_action';
import { useBackGuard, usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { FormPage } from './form_page';
import { NewPasswordFields, useNewPassword } from './new_password_fields';
import { SubmitButton } from './submit_button';

interface ProvisionalPasswordScreenProps {
  app: AppState;
  username: string;
  provisional: string;
}

/** Replaces the password received from the establishment, then signs in with the new one. */
export function ProvisionalPasswordScreen({ app, username, provisional }: ProvisionalPasswordScreenProps) {
  const page = usePage<boolean | ApiException>();
  const next = useNewPassword();
  const { busy, error, run } = useAction((failure) => {
    // The school waited too long for the choice: only the provisional password can begin again.
    const over = failure instanceof ApiException && failure.sessionEnded;
    // Closes only while the new password isn't set. Once it is, the provisional one is of no more
    // use, and the error is shown here instead.
    if (over && !app.device.passwordSet) page.close(failure);
  });
  // The password is already changed and only the sign-in failed: the fields are locked on it, and
  // the button stays usable to try again.
  const alreadySet = error !== null && app.device.passwordSet;
  // The guard answers false while the request runs, and is lifted as soon as it ends.
  useBackGuard(busy ? () => false : null);

  const save = () =>
    run(
      () => app.device.replaceProvisional(username, provisional, next.password),
      (secondFactor) => page.close(secondFactor),
    );

  return (
    <FormPage
      title="Choisir mon mot de passe"
      onSubmit={save}
      intro={
        <PageIntro
          title="Première connexion"
          text="Le mot de passe reçu de l’établissement est provisoire. Choisissez votre mot de passe personnel : il remplace le provisoire."
        />
      }
      refusal={
        error !== null && {
          title: alreadySet ? 'Connexion impossible' : 'Changement impossible',
          text: loginErrorMessage(error),
          testId: 'provisional-error',
        }
      }
    >
      <Username>{`Identifiant : ${username}`}</Username>
      <NewPasswordFields
        next={next}
        readOnly={busy || alreadySet}
        testIds={{ password: 'new-password', confirmation: 'confirm-password' }}
      />
      <SubmitButton data-testid="provisional-save" disabled={!next.ready} loading={busy}>
        Enregistrer et me connecter
      </SubmitButton>
    </FormPage>
  );
}

const Username = styled('strong')({ color: PK.ink, overflowWrap: 'anywhere' });
