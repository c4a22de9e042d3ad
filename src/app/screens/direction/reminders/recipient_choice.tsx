/*
 * Shows the recipient of a reminder as plain text when there is just one, and as a choice field
 * otherwise. The caller holds the chosen identifier and learns of a new one through onChoose.
 */
import { styled } from '@mui/material/styles';
import type { Recipient } from '../../../../core/server/endpoints/reminders';
import { ds } from '../../../format/texts';
import { ChoiceField } from '../../../kit/fields/choice_field';
import { PK } from '../../../theme/palette';

interface RecipientChoiceProps {
  label: string;
  recipients: readonly Recipient[];
  /** By user identifier. */
  chosen: string;
  onChoose: (userId: string) => void;
  'data-testid': string;
}

/** Who is reminded: a name, or a choice where there are several. */
export function RecipientChoice({ label, recipients, chosen, onChoose, ...keyed }: RecipientChoiceProps) {
  // An empty list would fall through to a choice without options; RelanceForm returns before that
  // when nobody can be reminded.
  const [only, ...others] = recipients;
  if (only && others.length === 0) {
    return (
      <Person>
        <b>{ds(only.name)}</b>
        {` · ${ds(only.role)}`}
      </Person>
    );
  }
  // The test name in keyed reaches this field only, not the plain text.
  return (
    <ChoiceField
      {...keyed}
      label={label}
      options={recipients.map(({ userId, name, role }) => [ds(userId), `${ds(name)} (${ds(role)})`])}
      value={chosen}
      onChange={onChoose}
    />
  );
}

const Person = styled('div')({ color: PK.text3, fontSize: 14, '& > b': { color: PK.ink } });
