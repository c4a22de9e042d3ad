/*
 * Holds a new password and its confirmation for a page, and draws the two fields that edit them.
 * The page calls `useNewPassword`, passes the whole result to `NewPasswordFields` as `next`, and
 * reads `password` and `ready` itself when it submits. The fields keep no state of their own, so
 * what was typed lives as long as the page does.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import { useState } from 'react';
import { newPasswordProblem, newPasswordReady } from '../../../core/rules/new_password';
import { ShowPassword } from '../../shared/sign_in/show_password';
import { WelcomeField } from '../../shared/welcome/welcome_field';

/** A new password, typed twice: a page keeps it, and hands it to its fields. */
export function useNewPassword() {
  const [typed, setTyped] = useState({ password: '', confirmation: '' });
  const [shown, setShown] = useState(false);
  return {
    ...typed,
    ready: newPasswordReady(typed.password, typed.confirmation),
    // The change is laid over the pair of the current render, so `{ password: 'abc' }` leaves the
    // confirmation as it was.
    type: (change: Partial<typeof typed>) => setTyped({ ...typed, ...change }),
    shown,
    toggle: () => setShown(!shown),
  };
}

interface NewPasswordFieldsProps {
  /**
   * Must come from one `useNewPassword` call of the page, or the page would submit something other
   * than what the fields show.
   */
  next: ReturnType<typeof useNewPassword>;
  /** Another field of the page shows what is typed. */
  toggledElsewhere?: boolean;
  readOnly?: boolean;
  help?: string;
  confirmLabel?: string;
  testIds: { password: string; confirmation: string };
}

export function NewPasswordFields({
  next: { password, confirmation, type, shown, toggle },
  toggledElsewhere = false,
  readOnly,
  help = 'Au moins 10 caractères, sans votre identifiant. Ne le communiquez à personne.',
  confirmLabel = 'Confirmer le mot de passe',
  testIds,
}: NewPasswordFieldsProps) {
  // Both fields take their type from the same `shown`, so one button reveals or hides the two
  // together.
  const shared = {
    icon: LockOutlined,
    type: shown ? 'text' : 'password',
    autoComplete: 'new-password',
    readOnly,
  };
  return (
    <>
      <WelcomeField
        {...shared}
        label="Nouveau mot de passe"
        help={help}
        problem={newPasswordProblem(password, confirmation)}
        enterKeyHint="next"
        trailing={!toggledElsewhere && <ShowPassword shown={shown} onToggle={toggle} />}
        data-testid={testIds.password}
        value={password}
        onChange={(typed) => type({ password: typed })}
      />
      <WelcomeField
        {...shared}
        label={confirmLabel}
        enterKeyHint="go"
        data-testid={testIds.confirmation}
        value={confirmation}
        onChange={(typed) => type({ confirmation: typed })}
      />
    </>
  );
}
