/*
 * Draws a text field for a sum of money whose text belongs to the caller. The field's own state is
 * `left`, set on blur and cleared by the next change, so nobody is corrected in the middle of
 * typing. The numeric input mode merely suggests a keyboard, hence the check of what was typed.
 */
import Payments from '@mui/icons-material/PaymentsOutlined';
import InputAdornment from '@mui/material/InputAdornment';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { currencyLabel, readAmount } from '../../format/amounts';

interface AmountFieldProps {
  label: string;
  hint?: string;
  currency: unknown;
  /** As it was typed: `readAmount` reads it. */
  value: string;
  onChange: (typed: string) => void;
  'data-testid'?: string;
}

/** Once it is left it tells what can't be read, until that is changed. */
export function AmountField({ label, hint, currency, value, onChange, ...keyed }: AmountFieldProps) {
  const [left, setLeft] = useState(false);
  // An empty or blank field is no error, even once left. After a blur, "25,000" shows the message
  // and "25 000" doesn't.
  const unread = left && value.trim() !== '' && readAmount(value) === null;
  return (
    <TextField
      fullWidth
      label={label}
      error={unread}
      helperText={unread ? 'Montant en chiffres, sans décimales (ex. 25 000).' : hint}
      value={value}
      onBlur={() => setLeft(true)}
      onChange={({ target }) => {
        setLeft(false);
        onChange(target.value);
      }}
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
