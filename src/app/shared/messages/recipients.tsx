/*
 * Lists the people who may be written to, each with a checkbox. The choice belongs to the caller:
 * a tick hands a whole new list to `onChange`, and the boxes follow once it returns as `chosen`.
 */
import Checkbox from '@mui/material/Checkbox';
import LinearProgress from '@mui/material/LinearProgress';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import type { Contact } from '../../../core/server/endpoints/conversations';
import { text } from '../../../core/server/readers';
import { toggled } from '../../kit/fields/toggled';
import { PK } from '../../theme/palette';

interface RecipientsProps {
  title: string;
  contacts: { data: readonly Contact[] | null; failure: unknown };
  /** In the order in which they were ticked. */
  chosen: readonly string[];
  onChange: (chosen: readonly string[]) => void;
  /** Stands for the list where nobody may be written to. */
  nobody: ReactNode;
}

/** Who is to read a message, among those who may. */
export function Recipients({ title, contacts, chosen, onChange, nobody }: RecipientsProps) {
  // Null data without a failure means still loading, and shows the progress bar. Null data with a
  // failure leaves only the title, so the caller has to tell of the failure. An empty list shows
  // `nobody`, and people already loaded stay listed even beside a failure.
  const { data: people, failure } = contacts;
  // Takes the id as `text` gives it, the same form that `chosen` is searched for; mixing it with
  // the raw value could leave a box unticked.
  const tick = (userId: string) => onChange(toggled(chosen, userId));
  return (
    <People>
      <legend>{title}</legend>
      {!people && failure === null && <LinearProgress />}
      {people?.length === 0 && nobody}
      {people?.map(({ userId, name, label }) => (
        <Person key={text(userId)}>
          <span>
            <b>{text(name)}</b>
            {text(label) && <small>{text(label)}</small>}
          </span>
          <Checkbox
            checked={chosen.includes(text(userId))}
            onChange={() => tick(text(userId))}
            slotProps={{ input: { 'data-testid': `to-${text(userId)}` } as object }}
          />
        </Person>
      ))}
    </People>
  );
}

const People = styled('fieldset')({
  minWidth: 0,
  margin: 0,
  padding: 0,
  border: 'none',
  color: PK.ink,
  '& > legend': { padding: '4px 0', fontSize: 16, fontWeight: 800 },
  '& > p': { margin: '8px 0', color: PK.muted },
});

/**
 * Being a `label`, the whole row ticks its box. Only the first span grows, since the checkbox is
 * drawn as a span too and would otherwise share the width with the name.
 */
const Person = styled('label')({
  display: 'flex',
  alignItems: 'center',
  minHeight: 52,
  borderBottom: `1px solid ${PK.line}`,
  cursor: 'pointer',
  '& > span:first-of-type': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', fontWeight: 600 },
  '& small': { color: PK.muted, fontSize: 12.5 },
});
