/*
 * Binds the three inputs of a sign-in to one SignInForm: each shows a value of the form and sends
 * what is typed back through `form.set`. Nothing here listens to the form, so the screen that
 * draws these fields must draw again when the form notifies.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import PersonOutline from '@mui/icons-material/PersonOutlineOutlined';
import VerifiedUserOutlined from '@mui/icons-material/VerifiedUserOutlined';
import { type ComponentProps, useState } from 'react';
import { WelcomeField } from '../welcome/welcome_field';
import { ShowPassword } from './show_password';
import type { SignInForm } from './sign_in_form';

/** The form keeps what is typed; a screen may give the field another look. */
interface FieldProps
  extends Omit<Partial<ComponentProps<typeof WelcomeField>>, 'form' | 'value' | 'onChange'> {
  /**
   * Takes the place of the field's own `form` prop, which is left out above along with `value` and
   * `onChange`.
   */
  form: SignInForm;
}

/**
 * The order of the props matters: those before `{...field}` are defaults that a screen may
 * replace, even `readOnly`, while `value` and `onChange` come after it and stay tied to the form.
 */
export function UsernameField({ form, ...field }: FieldProps) {
  return (
    <WelcomeField
      label="Identifiant"
      icon={PersonOutline}
      autoComplete="username"
      enterKeyHint="next"
      readOnly={form.busy}
      {...field}
      value={form.username}
      onChange={(username) => form.set({ username })}
    />
  );
}

/** `toggleTestId` is the key of the button that shows what is typed. */
export function PasswordField({ form, toggleTestId, ...field }: FieldProps & { toggleTestId: string }) {
  // Belongs to this field alone, not to the form: a newly mounted field starts hidden. `type` and
  // `trailing` follow `{...field}`, so a screen can't replace them.
  const [shown, setShown] = useState(false);
  return (
    <WelcomeField
      label="Mot de passe"
      icon={LockOutlined}
      placeholder="Votre mot de passe"
      autoComplete="current-password"
      enterKeyHint="go"
      readOnly={form.busy}
      {...field}
      type={shown ? 'text' : 'password'}
      trailing={
        <ShowPassword
          shown={shown}
          onToggle={() => setShown(!shown)}
          what=" le mot de passe"
          data-testid={toggleTestId}
        />
      }
      value={form.password}
      onChange={(password) => form.set({ password })}
    />
  );
}

/** The code of the person's authenticator application. */
export function SecondFactorField({ form, ...field }: FieldProps) {
  // Takes the focus when it appears. `awaitCode` empties `form.code`, so a new code step starts
  // with a blank field.
  return (
    <WelcomeField
      autoFocus
      label="Code de l’application d’authentification"
      icon={VerifiedUserOutlined}
      inputMode="numeric"
      autoComplete="one-time-code"
      enterKeyHint="go"
      readOnly={form.busy}
      {...field}
      value={form.code}
      onChange={(code) => form.set({ code })}
    />
  );
}
