import { styled } from '@mui/material/styles';
import { PK, PRIMARY } from '../../theme/palette';

interface GradeFieldProps {
  /** Whose mark it is, for those who don't see the page. */
  name: string;
  /** What stands behind it, as "/20". */
  scale?: string;
  value: string;
  wrong: boolean;
  /** Of the element that says why. */
  describedBy?: string;
  disabled: boolean;
  /** Numbers only: letters are no answer here. */
  numeric?: boolean;
  onChange: (typed: string) => void;
  'data-testid': string;
}

/** A mark among many others, in a list of names. */
export function GradeField(props: GradeFieldProps) {
  const {
    name,
    scale,
    value,
    wrong,
    describedBy,
    disabled,
    numeric,
    onChange,
    'data-testid': testId,
  } = props;
  return (
    <Frame>
      <input
        data-testid={testId}
        aria-label={`Note de ${name}`}
        aria-describedby={describedBy}
        aria-invalid={wrong}
        autoComplete="off"
        autoCapitalize="none"
        enterKeyHint="next"
        inputMode={numeric ? 'decimal' : undefined}
        placeholder="-"
        value={value}
        disabled={disabled}
        onChange={({ target }) => onChange(target.value)}
      />
      {scale}
    </Frame>
  );
}

const Frame = styled('label')({
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  boxSizing: 'border-box',
  minWidth: 92,
  minHeight: 44,
  marginLeft: 'auto',
  paddingRight: 10,
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 10,
  color: PK.muted,
  fontSize: 13,
  '&:focus-within': { outline: `2px solid ${PRIMARY}` },
  '& input': {
    flex: 1,
    width: 0,
    // Enlarged texts take more room.
    '@supports (field-sizing: content)': { width: 'auto', fieldSizing: 'content' },
    alignSelf: 'stretch',
    border: 'none',
    outline: 'none',
    backgroundColor: 'transparent',
    color: PK.ink,
    font: 'inherit',
    fontSize: 16,
    fontWeight: 700,
    textAlign: 'center',
    '&:disabled': { color: PK.muted },
  },
});
