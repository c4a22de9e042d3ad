import InputAdornment from '@mui/material/InputAdornment';
import TextField from '@mui/material/TextField';
import type { Icon } from '../icon';

interface ChoiceFieldProps<Value extends string> {
  label: string;
  icon?: Icon;
  options: readonly (readonly [value: Value, label: string])[];
  value: Value;
  onChange: (value: Value) => void;
  'data-testid'?: string;
}

/** One of a list, with the device's own list: it is the one that people know, and it fits every screen. */
export function ChoiceField<Value extends string>(props: ChoiceFieldProps<Value>) {
  const { label, icon: FieldIcon, options, value, onChange, 'data-testid': testId } = props;
  // What is in force shows, also once the list no longer offers it.
  const offered = options.some(([one]) => one === value) ? options : [...options, [value, value] as const];
  return (
    <TextField
      select
      fullWidth
      label={label}
      value={value}
      onChange={({ target }) => onChange(target.value as Value)}
      slotProps={{
        select: { native: true },
        htmlInput: { 'data-testid': testId, style: { textOverflow: 'ellipsis' } },
        input: FieldIcon && {
          startAdornment: (
            <InputAdornment position="start">
              <FieldIcon />
            </InputAdornment>
          ),
        },
        // The choice of nothing has words too.
        inputLabel: { shrink: true },
      }}
    >
      {offered.map(([one, name]) => (
        <option key={one} value={one}>
          {name}
        </option>
      ))}
    </TextField>
  );
}
