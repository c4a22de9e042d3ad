/*
 * Renders the user name field and the button that requests a code by e-mail. It holds no state:
 * the text, the busy flag and the error come from the parent, and typing or submitting is reported
 * back through callbacks.
 */
import PersonOutline from '@mui/icons-material/PersonOutlineOutlined';
import { styled } from '@mui/material/styles';
import { submits } from '../../kit/fields/submits';
import { WelcomeField } from '../../shared/welcome/welcome_field';
import { PK } from '../../theme/palette';
import { SubmitButton } from './submit_button';

/**
 * A null error means that nothing went wrong; any string is displayed as an alert under the
 * button.
 */
interface ForgotPasswordFormProps {
  username: string;
  onChange: (username: string) => void;
  busy: boolean;
  error: string | null;
  onSend: () => void;
}

/** Whose password was forgotten. */
export function ForgotPasswordForm({ username, onChange, busy, error, onSend }: ForgotPasswordFormProps) {
  // A name made only of spaces keeps the button disabled, yet onChange passes the text on exactly
  // as typed. While busy, the field is read-only, so the name on screen stays the one being sent.
  return (
    <Form onSubmit={submits(onSend)}>
      <p>Recevez un code par e-mail, puis choisissez un nouveau mot de passe.</p>
      <WelcomeField
        label="Identifiant"
        icon={PersonOutline}
        autoComplete="username"
        enterKeyHint="send"
        readOnly={busy}
        data-testid="forgot-username"
        value={username}
        onChange={onChange}
      />
      <SubmitButton disabled={busy || username.trim() === ''} data-testid="forgot-send">
        {busy ? 'Envoi…' : 'Recevoir un code par e-mail'}
      </SubmitButton>
      {error !== null && (
        <Failure role="alert" data-testid="forgot-error">
          {error}
        </Failure>
      )}
    </Form>
  );
}

const Form = styled('form')({ display: 'grid', gap: 12, '& > p': { margin: 0 } });
const Failure = styled('p')({ color: PK.danger });
