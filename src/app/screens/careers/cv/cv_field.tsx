import TextField from '@mui/material/TextField';
import { LongText } from '../../../kit/fields/long_text';

interface CvFieldProps {
  label: string;
  hint?: string;
  value: string;
  onChange: (text: string) => void;
  /** In characters. */
  longest?: number;
  /** For several lines: how many before and after it has grown. */
  rows?: [least: number, most: number];
  'data-testid'?: string;
}

/** A text that the CV shows. */
export function CvField({ rows, longest = 120, ...field }: CvFieldProps) {
  if (rows) return <LongText {...field} rows={rows} longest={longest} />;
  const { label, hint, value, onChange, 'data-testid': testId } = field;
  return (
    <TextField
      fullWidth
      label={label}
      placeholder={hint}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      slotProps={{ htmlInput: { 'data-testid': testId, maxLength: longest } }}
    />
  );
}
