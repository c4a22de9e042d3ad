/*
 * Shows the form of a first connection: identifier, activation code and a new password typed
 * twice. One submission both activates the account and signs in, and the page then closes with a
 * boolean that tells its opener whether a second factor is still due. A failure stays on the form,
 * worded according to whether the password had already been set by then. In that case the fields
 * are locked, so that another attempt starts from the same values.
 */
import PersonOutline from '@mui/icons-material/PersonOutlineOutlined';
import Pin from '@mui/icons-material/PinOutlined';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { loginErrorMessage } from '../../../core/rules/sign_in_errors';
import { ApiException } from '../../../core/server/api_exception';
import { PageIntro } from '../../kit/headings';
import { Callout } from '../../kit/notices';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useBackGuard, usePage } from '../../navigation/navigator';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import type { LocatedAdminPage } from '../../state/admin_pages';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { FormPage } from './form_page';
import { NewPasswordFields, useNewPassword } from './new_password_fields';
import { SubmitButton } from './submit_button';

interface ActivationScreenProps {
  app: AppState;
  username?: string;
  /** Where an account of the administration signs in. */
  through?: LocatedAdminPage;
}

/** Sets a first password with the code that the establishment handed out, then signs in with it. */
export function ActivationScreen({ app, username: given = '', through }: ActivationScreenProps) {
  // The boolean is what the page hands back when it closes: true if a second factor has to follow.
  const page = usePage<boolean>();
  const snack = useSnack();
  // The given identifier only fills the field at first; a later change of the prop doesn't
  // overwrite what was typed.
  const [username, setUsername] = useState(given);
  const [code, setCode] = useState('');
  const next = useNewPassword();
  // No handler is passed, unlike in the settings: the error is kept here and shown within the form
  // instead of in a passing message.
  const { busy, error, run } = useAction();
  // Tells two failures apart. If the password was set before the error came, the activation itself
  // went through and only the sign-in failed, so the title becomes "Connexion impossible" and the
  // fields turn read-only.
  const alreadySet = error !== null && app.device.passwordSet;
  // Going back is refused while the request runs, since its outcome would otherwise reach a page
  // that is gone. Null lifts the guard.
  useBackGuard(busy ? () => false : null);

  // Spaces don't count towards the length: "12 34" has 4 characters and is enough, "1 2 3" has 3
  // and isn't. This only enables the button; activate receives the identifier and the code as
  // typed.
  const complete = username.trim() !== '' && code.replace(/\s/g, '').length >= 4 && next.ready;
  // The second function runs only when the first has succeeded. After a failure the page stays
  // open with its error.
  const activate = () =>
    run(
      () => app.device.activate(username, code, next.password, through),
      (secondFactor) => {
        page.close(secondFactor);
        // Only this case needs a word: the person expects to be signed in, and is asked for one
        // more code instead.
        if (secondFactor) {
          snack.show('Compte activé : saisissez le code de votre application d’authentification.');
        }
      },
    );

  return (
    <FormPage
      title="Activer mon compte"
      onSubmit={activate}
      intro={
        <>
          <PageIntro
            title="Première connexion"
            text="Saisissez l’identifiant et le code de la lettre ou du SMS de l’établissement, puis choisissez votre mot de passe."
          />
          <Callout kind="aide" title="Lettre ou SMS reçu ?" data-testid="activation-lettre">
            Le code est valable jusqu’à la date indiquée, une seule fois. Il n’est pas un mot de passe.
          </Callout>
        </>
      }
      refusal={
        error !== null && {
          title: alreadySet ? 'Connexion impossible' : 'Activation impossible',
          text: activationError(error),
          testId: 'activation-error',
        }
      }
    >
      <WelcomeField
        readOnly
        label="Établissement (identifiant client)"
        icon={SchoolOutlined}
        value={app.tenant ?? '-'}
      />
      <WelcomeField
        label="Identifiant remis par l’établissement"
        icon={PersonOutline}
        autoComplete="username"
        enterKeyHint="next"
        readOnly={busy || alreadySet}
        data-testid="act-username"
        value={username}
        onChange={setUsername}
      />
      <WelcomeField
        label="Code d’activation (8 chiffres)"
        icon={Pin}
        inputMode="numeric"
        enterKeyHint="next"
        readOnly={busy || alreadySet}
        data-testid="act-code"
        value={code}
        onChange={setCode}
      />
      <NewPasswordFields
        next={next}
        readOnly={busy || alreadySet}
        help="Au moins 10 caractères. Ne le communiquez à personne."
        testIds={{ password: 'act-password', confirmation: 'act-confirm' }}
      />
      <SubmitButton data-testid="activate" disabled={!complete} loading={busy}>
        Activer et me connecter
      </SubmitButton>
      <Advice>Code perdu ou expiré ? Le secrétariat vous remet une nouvelle lettre.</Advice>
    </FormPage>
  );
}

function activationError(failure: unknown): string {
  // This one code gets a text about the letter and the validity of the code. Other failures, such
  // as a sign-in refused after the activation, get the usual sign-in wording.
  const wrongCode = failure instanceof ApiException && failure.code === 'RESET_INVALID';
  return wrongCode
    ? 'Code incorrect ou expiré. Vérifiez l’identifiant et le code (une seule fois, jusqu’à la date indiquée sur la lettre ou le SMS ; 48 heures pour un code remis au guichet). Sinon, le secrétariat vous remet une nouvelle lettre.'
    : loginErrorMessage(failure);
}

const Advice = styled('p')({ margin: 0, color: PK.body, fontSize: 13, textAlign: 'center' });
