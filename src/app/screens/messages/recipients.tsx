/*
 * Loads the people a family may write to about a child and shows them as a list of checkboxes. The
 * component keeps no state: the caller passes in the result of the hook and the chosen ids, and
 * gets a new array back at each tick.
 */
import Checkbox from '@mui/material/Checkbox';
import LinearProgress from '@mui/material/LinearProgress';
import { styled } from '@mui/material/styles';
import { messagingContacts } from '../../../core/server/endpoints/conversations';
import { text } from '../../../core/server/readers';
import { useAnswer } from '../../kit/use_answer';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';

/** The people whom a family may write to about this child: never another parent. */
export const useContacts = (app: AppState, studentId: string | null) =>
  useAnswer(app, studentId, async (api, child) =>
    (await messagingContacts(api, child)).filter(({ kind }) => kind !== 'GUARDIAN'),
  );

interface RecipientsProps {
  contacts: ReturnType<typeof useContacts>;
  /** In the order in which they were ticked. */
  chosen: readonly string[];
  onChange: (chosen: readonly string[]) => void;
}

export function Recipients({ contacts: { data: contacts, failure }, chosen, onChange }: RecipientsProps) {
  // Builds a new array and leaves the caller's untouched. Unticking a in [a, b] gives [b], and
  // ticking it again gives [b, a], which keeps the order of ticking.
  const tick = (userId: string) =>
    onChange(chosen.includes(userId) ? chosen.filter((one) => one !== userId) : [...chosen, userId]);
  // No contacts and no failure means that the answer is still awaited; an empty list is an answer
  // and gets its own sentence.
  return (
    <People>
      <legend>Destinataires</legend>
      {!contacts && failure === null && <LinearProgress />}
      {contacts?.length === 0 && <p>Aucun destinataire autorisé.</p>}
      {contacts?.map(({ userId, name, label }) => (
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

/**
 * Browsers keep a fieldset at least as wide as its content; a minimum of 0 lets long names shrink
 * with the page.
 */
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
 * As a label, the whole row ticks its checkbox. MUI draws the checkbox as a span too, so
 * first-of-type is needed to stretch the names alone.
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
