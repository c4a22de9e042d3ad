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
  /** Under the field, before the count of its characters. */
  note?: string;
  /** Its characters are not counted there. */
  uncounted?: boolean;
  /** What is wrong with the text: stands in place of the note. */
  error?: string | false;
  autoFocus?: boolean;
  'data-testid'?: string;
}

/** A field for sentences, which counts its characters. */
export function LongText({ label, name, hint, value, onChange, longest = 2000, ...field }: LongTextProps) {
  const { note, uncounted, error, autoFocus, 'data-testid': testId } = field;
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
      error={Boolean(error)}
      helperText={
        <>
          <span>{error || note}</span>
          {!uncounted && <span>{`${value.length}/${longest}`}</span>}
        </>
      }
      value={value}
      onChange={({ target }) => onChange(target.value)}
      slotProps={{
        htmlInput: { 'aria-label': name, 'data-testid': testId, maxLength: longest },
        input: { sx: { borderRadius: '14px' } },
        formHelperText: { sx: { display: 'flex', justifyContent: 'space-between', gap: 1 } },
      }}
    />
  );
}
