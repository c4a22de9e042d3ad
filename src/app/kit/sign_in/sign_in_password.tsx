import LockOutlined from '@mui/icons-material/LockOutlined';
import VisibilityOff from '@mui/icons-material/VisibilityOffOutlined';
import Visibility from '@mui/icons-material/VisibilityOutlined';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { type ComponentProps, useState } from 'react';
import { WelcomeField } from '../welcome/welcome_field';

interface SignInPasswordProps
  extends Omit<ComponentProps<typeof WelcomeField>, 'label' | 'icon' | 'type' | 'trailing'> {
  /** Of the button that shows what is typed. */
  toggleTestId: string;
}

/** The password of a sign-in. */
export function SignInPassword({ toggleTestId, ...field }: SignInPasswordProps) {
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
        <Tooltip title={shown ? 'Masquer le mot de passe' : 'Afficher le mot de passe'}>
          <IconButton data-testid={toggleTestId} onClick={() => setShown(!shown)}>
            {shown ? <VisibilityOff /> : <Visibility />}
          </IconButton>
        </Tooltip>
      }
    />
  );
}
