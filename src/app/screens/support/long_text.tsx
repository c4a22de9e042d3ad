import TextField from '@mui/material/TextField';

const LONGEST = 2000;

interface LongTextProps {
  /** What the text is about, for those who don't see the page. */
  name: string;
  hint: string;
  value: string;
  onChange: (text: string) => void;
  /** Lines before and after it has grown. */
  rows: [least: number, most: number];
  autoFocus?: boolean;
  'data-testid': string;
}

/** A field for sentences, which counts its characters. */
export function LongText({ name, hint, value, onChange, rows: [least, most], ...field }: LongTextProps) {
  const { autoFocus, 'data-testid': testId } = field;
  return (
    <TextField
      fullWidth
      multiline
      minRows={least}
      maxRows={most}
      autoFocus={autoFocus}
      placeholder={hint}
      helperText={`${value.length}/${LONGEST}`}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      slotProps={{
        htmlInput: { 'aria-label': name, 'data-testid': testId, maxLength: LONGEST },
        input: { sx: { borderRadius: '14px' } },
        formHelperText: { sx: { textAlign: 'right' } },
      }}
    />
  );
}
