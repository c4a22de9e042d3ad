import Payments from '@mui/icons-material/PaymentsOutlined';
import InputAdornment from '@mui/material/InputAdornment';
import TextField from '@mui/material/TextField';
import { currencyLabel } from '../../format/amounts';

interface AmountFieldProps {
  label: string;
  hint?: string;
  currency: unknown;
  /** As it was typed: `readAmount` reads it. */
  value: string;
  onChange: (typed: string) => void;
  'data-testid'?: string;
}

export function AmountField({ label, hint, currency, value, onChange, ...keyed }: AmountFieldProps) {
  return (
    <TextField
      fullWidth
      label={label}
      helperText={hint}
      value={value}
      onChange={({ target }) => onChange(target.value)}
      slotProps={{
        htmlInput: { inputMode: 'numeric', autoComplete: 'off', ...keyed },
        input: {
          startAdornment: (
            <InputAdornment position="start">
              <Payments />
            </InputAdornment>
          ),
          endAdornment: <InputAdornment position="end">{currencyLabel(currency)}</InputAdornment>,
        },
      }}
    />
  );
}
