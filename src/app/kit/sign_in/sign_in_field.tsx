/*
 * Draws the text fields of a sign-in form: a label, and a frame that holds an icon, the input and
 * an optional control at its end. The typed text belongs to the caller, comes in as `value` and
 * goes out through `onChange`. `SignInPassword` builds on `SignInField` and keeps one thing
 * itself, whether the password is shown.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import VisibilityOff from '@mui/icons-material/VisibilityOffOutlined';
import Visibility from '@mui/icons-material/VisibilityOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import {
  type InputHTMLAttributes,
  type KeyboardEvent,
  type ReactNode,
  useEffect,
  useId,
  useRef,
  useState,
} from 'react';
import { PK, PRIMARY } from '../../theme/palette';
import type { Icon } from '../icon';

/**
 * The attributes a caller may set on the input itself. They are spread before the field's own, so
 * they can't replace its `id`, `value` or handlers.
 */
type Native = Pick<
  InputHTMLAttributes<HTMLInputElement>,
  'type' | 'inputMode' | 'autoComplete' | 'enterKeyHint' | 'placeholder' | 'disabled'
>;

interface SignInFieldProps extends Native {
  label: string;
  icon: Icon;
  value: string;
  onChange: (typed: string) => void;
  /** Takes the focus when it appears. */
  focused?: boolean;
  /** A control at its end. */
  trailing?: ReactNode;
  /** Of its border while it has the focus, where it isn't the theme's. */
  accent?: string;
  'data-testid'?: string;
}

/**
 * A labelled field of the pages where people sign in. Stands in a `form`: the keyboard's action key sends it, or goes
 * to the next field with `enterKeyHint="next"`.
 */
export function SignInField(props: SignInFieldProps) {
  // What isn't named here lands on the `input`, `data-testid` included.
  const { label, icon: Leading, value, onChange, focused, trailing, accent = PRIMARY, ...native } = props;
  // Ties the label to its input, with an id that differs for each field on the page.
  const id = useId();
  const frame = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // Finds the field's own input, as `trailing` comes after it in the frame. `preventScroll`
    // keeps the page where it is.
    if (focused) frame.current?.querySelector('input')?.focus({ preventScroll: true });
  }, [focused]);
  return (
    <div>
      <Label htmlFor={id}>{label}</Label>
      <Frame ref={frame} sx={{ '&:focus-within': { borderColor: accent } }}>
        <Leading />
        <input
          {...native}
          id={id}
          value={value}
          onChange={({ target }) => onChange(target.value)}
          onKeyDown={native.enterKeyHint === 'next' ? toNextField : undefined}
          autoCapitalize="none"
          autoCorrect="off"
          spellCheck={false}
        />
        {trailing}
      </Frame>
    </div>
  );
}

function toNextField(event: KeyboardEvent<HTMLInputElement>): void {
  if (event.key !== 'Enter') return;
  // Enter in an input would otherwise submit the form. This holds on the last field too, where
  // nothing follows to take the focus.
  event.preventDefault();
  // In page order, across the whole form. From the first of two inputs, index 0 leads to index 1.
  // Outside a form the list is empty, `indexOf` gives -1, and index 0 holds nothing to focus.
  const fields = [...(event.currentTarget.form?.querySelectorAll('input') ?? [])];
  fields[fields.indexOf(event.currentTarget) + 1]?.focus();
}

/** The password of a sign-in, with a button that shows what is typed. */
export function SignInPassword(
  props: Omit<SignInFieldProps, 'label' | 'icon' | 'type' | 'trailing'> & { toggleTestId?: string },
) {
  // The placeholder and `autoComplete` stand before `field`, so a caller can replace them; the
  // label, icon, type and trailing button stand after it and can't be replaced.
  const { toggleTestId, ...field } = props;
  const [shown, setShown] = useState(false);
  return (
    <SignInField
      placeholder="Votre mot de passe"
      autoComplete="current-password"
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

const Label = styled('label')({
  display: 'block',
  marginBottom: 5,
  color: PK.text2,
  fontSize: 12.5,
  fontWeight: 600,
});

/**
 * The input has no border or outline of its own, so the frame shows the focus through
 * `:focus-within`. The input stretches to the frame's height, which makes a tap above or below its
 * text land on it.
 */
const Frame = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  minHeight: 50,
  boxSizing: 'border-box',
  padding: '0 4px 0 12px',
  border: `1.5px solid ${PK.borderStrong}`,
  borderRadius: 11,
  backgroundColor: PK.surface,
  color: PK.text3,
  '& > svg': { flex: 'none', fontSize: 20 },
  '& input': {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    border: 0,
    outline: 0,
    background: 'none',
    color: PK.ink,
    font: 'inherit',
    fontSize: 16,
  },
  '& input::placeholder': { color: PK.text3, opacity: 1 },
});
