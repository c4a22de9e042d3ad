import LockOutlined from '@mui/icons-material/LockOutlined';
import { newPasswordProblem } from '../../../core/rules/new_password';
import { ShowPassword } from '../../kit/sign_in/show_password';
import { WelcomeField } from '../../kit/welcome/welcome_field';

interface NewPassword {
  password: string;
  confirmation: string;
}

interface NewPasswordFieldsProps {
  value: NewPassword;
  onChange: (value: NewPassword) => void;
  shown: boolean;
  /** Without it, another field of the page shows what is typed. */
  onToggle?: () => void;
  disabled: boolean;
  help: string;
  confirmLabel?: string;
  testIds: { password: string; confirmation: string };
}

/** A new password, typed twice. */
export function NewPasswordFields(props: NewPasswordFieldsProps) {
  const { value, onChange, shown, onToggle, disabled, help, testIds } = props;
  const { password, confirmation } = value;
  const shared = {
    icon: LockOutlined,
    type: shown ? 'text' : 'password',
    autoComplete: 'new-password',
    disabled,
  };
  return (
    <>
      <WelcomeField
        {...shared}
        label="Nouveau mot de passe"
        help={help}
        problem={newPasswordProblem(password, confirmation)}
        enterKeyHint="next"
        trailing={onToggle && <ShowPassword shown={shown} onToggle={onToggle} />}
        data-testid={testIds.password}
        value={password}
        onChange={(typed) => onChange({ password: typed, confirmation })}
      />
      <WelcomeField
        {...shared}
        label={props.confirmLabel ?? 'Confirmer le mot de passe'}
        enterKeyHint="go"
        data-testid={testIds.confirmation}
        value={confirmation}
        onChange={(typed) => onChange({ password, confirmation: typed })}
      />
    </>
  );
}
