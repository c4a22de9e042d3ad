import TextField from '@mui/material/TextField';

interface LongTextProps {
  /** Written in the frame of the field. */
  label?: string;
  /** Without a label: what the text is about, for those who don't see the page. */
  name?: string;
  hint?: string;
  value: string;
  onChange: (text: string) => void;
  /** Lines before and after it has grown. */
  rows: [least: number, most: number];
  /** In characters. */
  longest?: number;
  autoFocus?: boolean;
  'data-testid'?: string;
}

/** A field for sentences, which counts its characters. */
export function LongText({ label, name, hint, value, onChange, longest = 2000, ...field }: LongTextProps) {
  const { autoFocus, 'data-testid': testId } = field;
  const [least, most] = field.rows;
  return (
    <TextField
      fullWidth
      multiline
      minRows={least}
      maxRows={most}
      autoFocus={autoFocus}
      label={label}
      placeholder={hint}
      helperText={`${value.length}/${longest}`}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      slotProps={{
        htmlInput: { 'aria-label': name, 'data-testid': testId, maxLength: longest },
        input: { sx: { borderRadius: '14px' } },
        formHelperText: { sx: { textAlign: 'right' } },
      }}
    />
  );
}
