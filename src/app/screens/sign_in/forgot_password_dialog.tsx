/*
 * Helps someone who forgot their password, by e-mail where possible and through the office in
 * every case. With an api and an establishment, it shows a form that requests a code; once the
 * request succeeds, the server's answer replaces the form along with a button to enter the code.
 * The dialog then closes with the user name, which the opener can carry to the next step. The
 * advice on whom to ask stays visible throughout.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { ApiException } from '../../../core/server/api_exception';
import { forgotPassword } from '../../../core/server/endpoints/session';
import { unbroken } from '../../format/texts';
import { DialogFrame } from '../../kit/dialogs/dialog_frames';
import { useAction } from '../../kit/use_action';
import { usePage } from '../../navigation/navigator';
import { toOffice } from '../../shared/connection/help_contact';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { ForgotPasswordForm } from './forgot_password_form';

interface ForgotPasswordDialogProps {
  /**
   * Only changes wording: the office to turn to, and whether the last sentence says university or
   * establishment.
   */
  academy: boolean;
  /** Without it, or without an establishment, nothing can be sent: the dialog says whom to ask. */
  app?: AppState;
  /**
   * Only the starting value of the field; a later change of this prop doesn't overwrite what was
   * typed.
   */
  username?: string;
}

/** Has a one-time code sent by e-mail. Closes with the user name for which the person wants to enter it. */
export function ForgotPasswordDialog({ academy, app, username: given = '' }: ForgotPasswordDialogProps) {
  // The string tells the opener how the dialog ended: a user name means that the person has a code
  // to enter, while the plain close button passes nothing.
  const page = usePage<string>();
  const [username, setUsername] = useState(given);
  // Null means that no request has succeeded yet. The tests compare with null, so even an empty
  // answer would count as one and replace the form.
  const [answer, setAnswer] = useState<string | null>(null);
  const { busy, error, run } = useAction();
  // The empty object lets the destructuring work without an app; api and tenant are then undefined
  // and the form is left out.
  const { api, tenant } = app ?? {};

  return (
    <DialogFrame
      title="Mot de passe oublié ?"
      data-testid="forgot-dialog"
      actions={<Button onClick={() => page.close()}>J’ai compris</Button>}
    >
      {api && tenant && answer === null && (
        <ForgotPasswordForm
          username={username}
          onChange={setUsername}
          busy={busy}
          error={error === null ? null : sendingError(error)}
          onSend={() => void run(() => forgotPassword(api, tenant, username), setAnswer)}
        />
      )}
      {answer !== null && (
        <>
          <Answer role="status" data-testid="forgot-answer">
            {answer}
          </Answer>
          <Button
            variant="contained"
            fullWidth
            data-testid="forgot-have-code"
            onClick={() => page.close(username.trim())}
          >
            Saisir le code reçu
          </Button>
        </>
      )}
      <Advice>{unbroken(whomToAsk(academy, Boolean(api && tenant)))}</Advice>
      <Advice>{`Ne communiquez jamais votre mot de passe, même à l’${academy ? 'université' : 'établissement'}.`}</Advice>
    </DialogFrame>
  );
}

/**
 * An ApiException brings a message fit to display. Any other failure gets a general text about the
 * connection, so no technical wording reaches the person.
 */
function sendingError(failure: unknown): string {
  return failure instanceof ApiException
    ? failure.message
    : 'Envoi impossible : vérifiez la connexion, puis réessayez.';
}

/**
 * The opening question makes sense only where e-mail is on offer, so it depends on canSend. With
 * canSend false the text starts directly at « Adressez-vous ».
 */
function whomToAsk(academy: boolean, canSend: boolean): string {
  return `${canSend ? 'Pas d’adresse e-mail sur votre compte ? ' : ''}Adressez-vous ${toOffice(academy)} : on vous remettra un code à usage unique. Touchez ensuite « Première connexion : activer mon compte » pour choisir un nouveau mot de passe avec ce code.`;
}

const Answer = styled('p')({ margin: '0 0 12px', color: PK.ink, fontWeight: 600 });
const Advice = styled('p')({ margin: '14px 0 0' });
