/*
 * Asks for the six digits and hands them to the login state, which holds them: each change goes to
 * `typePin` and comes back as the value of the pad, and a complete code goes to `unlock`. While an
 * attempt runs, the waiting notice takes the place of the pad and the way to the password is
 * disabled.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { Waiting } from '../../kit/notices';
import { welcomeText } from '../../shared/welcome/text_styles';
import type { LoginState } from './login_state';
import { PinPad } from './pin_pad';

/** Six digits in place of the password. */
export function KeypadStep({ login, name }: { login: LoginState; name: string | null }) {
  const intro = 'Tapez vos 6 chiffres pour ouvrir l’application.';
  return (
    <>
      <Intro data-testid="pin-intro">{name === null ? intro : `Bonjour ${name}. ${intro}`}</Intro>
      {login.busy ? (
        <Waiting />
      ) : (
        <PinPad
          value={login.pin}
          onChanged={(pin) => login.typePin(pin)}
          onComplete={(pin) => void login.unlock(pin)}
        />
      )}
      <Button
        startIcon={<LockOutlined />}
        data-testid="pin-use-password"
        disabled={login.busy}
        onClick={() => login.choosePassword(true)}
      >
        Utiliser mon mot de passe
      </Button>
    </>
  );
}

const Intro = styled('p')(welcomeText);
