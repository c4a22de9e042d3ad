import CheckCircle from '@mui/icons-material/CheckCircle';
import ErrorOutline from '@mui/icons-material/ErrorOutlineOutlined';
import { styled } from '@mui/material/styles';
import { type ComponentProps, type KeyboardEvent, type ReactNode, useId } from 'react';
import type { Icon } from '../../kit/icon';
import { PK, PRIMARY, tonec } from '../../theme/palette';

interface WelcomeFieldProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'color'> {
  label: string;
  icon: Icon;
  value: string;
  onChange?: (value: string) => void;
  /** The value is known to be right, or wrong. */
  state?: 'confirmed' | 'error' | null;
  /** What to know before typing; `problem` takes its place. */
  help?: string;
  problem?: string | null;
  problemTestId?: string;
  /** A button at the end. */
  trailing?: ReactNode;
  /** Of the outline while the field has the focus. */
  color?: string;
}

/** A text field under its label, for what people copy from a sheet of paper: the keyboard must not correct it. */
export function WelcomeField({
  label,
  icon: Leading,
  onChange,
  problem,
  problemTestId,
  help,
  state = problem ? 'error' : null,
  trailing,
  color = PRIMARY,
  ...input
}: WelcomeFieldProps) {
  const id = useId();
  return (
    <Field>
      <label htmlFor={id}>{label}</label>
      <Box data-state={state ?? undefined} sx={{ '--focus': color }}>
        <Leading />
        <input
          id={id}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect="off"
          spellCheck={false}
          aria-invalid={state === 'error' || undefined}
          aria-describedby={`${id}-help`}
          onKeyDown={input.enterKeyHint === 'next' ? toNextField : undefined}
          {...input}
          onChange={({ target }) => onChange?.(target.value)}
        />
        {trailing ?? (state === 'confirmed' && <CheckCircle className="check" />)}
      </Box>
      {problem ? (
        <p id={`${id}-help`} data-problem data-testid={problemTestId}>
          <ErrorOutline />
          {problem}
        </p>
      ) : (
        help && <p id={`${id}-help`}>{help}</p>
      )}
    </Field>
  );
}

/** The keyboard's key "next" would send the form. */
function toNextField(event: KeyboardEvent<HTMLInputElement>): void {
  if (event.key !== 'Enter') return;
  event.preventDefault();
  const fields = [...(event.currentTarget.form?.querySelectorAll('input') ?? [])];
  fields[fields.indexOf(event.currentTarget) + 1]?.focus();
}

const Field = styled('div')({
  '& > label': { display: 'block', marginBottom: 4, color: PK.text2, fontSize: 12.5, fontWeight: 600 },
  '& > p': { margin: '5px 2px 0', color: PK.text3, fontSize: 12, lineHeight: 1.35 },
  '& > p[data-problem]': { display: 'flex', gap: 4, color: PK.danger, fontWeight: 600 },
  '& > p > svg': { flex: 'none', marginTop: 1, fontSize: 14 },
});

const Box = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  paddingLeft: 12,
  border: `1.5px solid ${PK.borderStrong}`,
  borderRadius: 11,
  backgroundColor: PK.surface,
  color: PK.ink,
  '&:focus-within': { borderColor: 'var(--focus)' },
  '&:has(> input:read-only)': { borderColor: PK.line, backgroundColor: PK.surface3 },
  '& > svg': { flex: 'none', color: PK.text3, fontSize: 18 },
  '& > .check': { marginRight: 12, color: PK.ok, fontSize: 20 },
  '& > input': {
    flex: 1,
    // As narrow as its place: by itself, a field asks for twenty letters.
    width: '100%',
    minWidth: 0,
    padding: '12px 12px 12px 0',
    border: 0,
    outline: 'none',
    background: 'none',
    color: 'inherit',
    font: 'inherit',
    fontSize: 14.5,
    '&::placeholder': { color: PK.text3, opacity: 1 },
  },
  '&[data-state="confirmed"]': { borderColor: PK.ok, color: PK.okInk },
  '&[data-state="error"]': { borderColor: tonec('#DC2626') },
});
