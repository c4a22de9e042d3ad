/*
 * Wraps a `WelcomeField` as a password field, whose button at the end switches the input between
 * hidden and readable text. The typed text passes straight through to the caller's props.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import { type ComponentProps, useState } from 'react';
import { WelcomeField } from '../welcome/welcome_field';
import { ShowPassword } from './show_password';

/**
 * Leaves out the four props that the component sets itself, so passing one is a type error.
 */
interface SignInPasswordProps
  extends Omit<ComponentProps<typeof WelcomeField>, 'label' | 'icon' | 'type' | 'trailing'> {
  /** Of the button that shows what is typed. */
  toggleTestId: string;
}

/** The password of a sign-in. */
export function SignInPassword({ toggleTestId, ...field }: SignInPasswordProps) {
  // Hidden at first, and again whenever the field is mounted anew.
  const [shown, setShown] = useState(false);
  return (
    <WelcomeField
      placeholder="Votre mot de passe"
      autoComplete="current-password"
      enterKeyHint="go"
      {...field}
      label="Mot de passe"
      icon={LockOutlined}
      type={shown ? 'text' : 'password'}
      trailing={
        <ShowPassword
          shown={shown}
          onToggle={() => setShown(!shown)}
          what=" le mot de passe"
          data-testid={toggleTestId}
        />
      }
    />
  );
}
