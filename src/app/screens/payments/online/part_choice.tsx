/*
 * Draws the three ways of choosing what to pay: a radio group, with checkboxes under the
 * instalments and an amount field below the group. It keeps no state of its own: the ticks, the
 * typed text and the selected kind come from `form`, and each change goes back through `onChange`.
 * The owner must merge that change and render again. What can be selected depends on the bill, so
 * a bill that was read again can disable a choice that is already selected.
 */
import Checkbox from '@mui/material/Checkbox';
import FormControlLabel from '@mui/material/FormControlLabel';
import Radio from '@mui/material/Radio';
import RadioGroup from '@mui/material/RadioGroup';
import { styled } from '@mui/material/styles';
import { money } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { unbroken } from '../../../format/texts';
import { toggled } from '../../../kit/fields/toggled';
import { PK } from '../../../theme/palette';
import { AmountField } from '../amount_field';
import { type Bill, dueNow, openLines, type PartForm, type PartKind } from './chosen_part';

interface PartChoiceProps {
  bill: Bill;
  currency: unknown;
  form: PartForm;
  /**
   * Carries just the field that changed. Switching the kind thus leaves the ticked lines and the
   * typed amount in the form, and they are there again when the person switches back.
   */
  onChange: (changed: Partial<PartForm>) => void;
}

/** What is due today, some of the instalments, or another amount. */
export function PartChoice({ bill, currency, form, onChange }: PartChoiceProps) {
  const { kind, chargeIds, amount } = form;
  const due = dueNow(bill);
  const open = openLines(bill);
  // Starts from the ids in the form, which may include a line that was paid since. Such a line has
  // no checkbox here, and `chosenPart` leaves it out of the request.
  const tick = (id: string) =>
    onChange({
      chargeIds: toggled(chargeIds, id),
    });
  return (
    <>
      <RadioGroup
        aria-label="Ce que vous payez"
        value={kind}
        onChange={(_, chosen) => onChange({ kind: chosen as PartKind })}
      >
        <Option
          data-testid="online-due"
          value="DUE"
          control={<Radio />}
          disabled={due === 0}
          label={unbroken(
            `Ce qui est dû aujourd’hui${due > 0 ? ` : ${money(due, currency)}` : ' (aucune échéance arrivée à terme)'}`,
          )}
        />
        <Option
          data-testid="online-lines"
          value="LINES"
          control={<Radio />}
          disabled={open.length === 0}
          label="Des échéances au choix"
        />
        {kind === 'LINES' &&
          open.map(({ id, label, dueDate, remaining }) => (
            <Option
              key={id}
              data-testid={`online-line-${id}`}
              data-inner
              control={<Checkbox checked={chargeIds.includes(id)} onChange={() => tick(id)} />}
              label={
                <>
                  {label}
                  <small>{unbroken(`Échéance ${dateFr(dueDate)} · ${money(remaining, currency)}`)}</small>
                </>
              }
            />
          ))}
        <Option
          data-testid="online-amount-choice"
          value="AMOUNT"
          control={<Radio />}
          disabled={bill.remaining <= 0}
          label="Un autre montant"
        />
      </RadioGroup>
      {kind === 'AMOUNT' && (
        <AmountField
          data-testid="online-amount"
          label="Montant"
          currency={currency}
          hint={`Entre ${money(bill.minimum, currency)} et ${money(bill.remaining, currency)} (reste à payer)`}
          value={amount}
          onChange={(typed) => onChange({ amount: typed })}
        />
      )}
    </>
  );
}

/**
 * Shared by radios and checkboxes; `data-inner` indents the instalments beneath the radio they
 * belong to.
 */
const Option = styled(FormControlLabel)({
  minHeight: 48,
  color: PK.ink,
  '&[data-inner]': { marginLeft: 13 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
});
