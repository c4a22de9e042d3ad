import TextField from '@mui/material/TextField';
import { memo } from 'react';
import { DayButton } from '../../../../kit/calendar/day_button';
import { ChoiceField } from '../../../../kit/fields/choice_field';
import type { Change, Demand, Values } from '../values';

/** What the fields of a service are given. `change` stays the same while the form is open. */
export interface FieldsProps {
  demand: Demand;
  change: Change;
}

/** The values that are texts. */
type Written = { [Name in keyof Values]: Values[Name] extends string ? Name : never }[keyof Values];

interface Entry {
  name: Written;
  label: string;
  hint?: string;
  lines?: number;
  phone?: boolean;
}

export const TextEntry = ({ demand, ...entry }: FieldsProps & Entry) => (
  <ValueEntry {...entry} value={demand.values[entry.name]} />
);

/** On a cheap phone a field takes long to draw: a letter draws the one that it is typed in. */
const ValueEntry = memo(function ValueEntry(props: Entry & { value: string; change: Change }) {
  const { name, label, hint, lines = 1, phone, value, change } = props;
  return (
    <TextField
      fullWidth
      multiline={lines > 1}
      rows={lines}
      type={phone ? 'tel' : undefined}
      label={label}
      placeholder={hint}
      value={value}
      onChange={({ target }) => change({ [name]: target.value })}
      slotProps={{
        htmlInput: { 'data-testid': `srf-${name}` },
        // By itself it would be measured anew at each letter, to grow.
        input: lines > 1 ? { inputComponent: 'textarea' } : undefined,
      }}
    />
  );
});

interface ChoiceProps {
  name: Written;
  label: string;
  options: readonly (readonly [value: string, label: string])[];
  /** What no choice is called. */
  empty?: string;
  value: string;
  change: Change;
}

/** Drawn again only when it changes, as long as its options are the same: a list may hold hundreds of stops. */
export const Choice = memo(function Choice(props: ChoiceProps) {
  const { name, label, options, empty = 'Aucun', value, change } = props;
  return (
    <ChoiceField
      label={label}
      options={[['', empty], ...options]}
      value={value}
      onChange={(chosen) => change({ [name]: chosen })}
      data-testid={`srf-${name}`}
    />
  );
});

/** Nothing where the establishment publishes no price. */
export function FeeChoice({ demand: { offer, values }, change }: FieldsProps) {
  if (offer.fees.length === 0) return null;
  return (
    <Choice
      name="feeItemId"
      label="Formule"
      options={offer.fees.map(({ id, label, amount }) => [id, `${label} - ${amount}`])}
      empty="Sans formule tarifée"
      value={values.feeItemId}
      change={change}
    />
  );
}

interface DateEntryProps extends FieldsProps {
  name: 'startsOn' | 'endsOn';
  label: string;
}

/** A day of the school year. Chosen by hand, it is no longer that of a period. */
export function DateEntry({ demand: { offer, values }, change, name, label }: DateEntryProps) {
  return (
    <DayButton
      label={`${label} :`}
      title={label}
      min={offer.year.startsOn}
      max={offer.year.endsOn}
      value={values[name]}
      onChange={(day) => change({ [name]: day, periodId: '' })}
    />
  );
}
