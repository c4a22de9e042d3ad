/*
 * Lets the user pick a person, edit the prefilled message and send it, then replaces the form with
 * a confirmation. The recipients and the change in progress come from the parent, while the chosen
 * person, the draft and the last answer live here. A refusal can come from a failed request or
 * from an answer that says nothing was sent; both show in the same notice until something is
 * edited.
 */
import Send from '@mui/icons-material/SendOutlined';
import { useState } from 'react';
import type { Recipient, Recipients, Reminded } from '../../../../core/server/endpoints/reminders';
import { numberOrNull, objects, text } from '../../../../core/server/readers';
import type { useChange } from '../../../exchange/use_change';
import { useDraft } from '../../../exchange/use_draft';
import { ds } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { Fields } from '../../../kit/fields/fields';
import { LongText } from '../../../kit/fields/long_text';
import { MInfo } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { sendingFailure } from '../../../shared/sending_failure';
import type { AppState } from '../../../state/app_state';
import { RecipientChoice } from './recipient_choice';
import { canBeSent, messageError, wasReminded } from './recipients';

interface RelanceFormProps {
  app: AppState;
  /** What one reminds of: the message about it is kept until it is sent. */
  about: string;
  /** Whom the school lets remind, and how. */
  allowed: Recipients;
  sending: ReturnType<typeof useChange<Recipients>>;
  send: (userId: string, message: string) => Promise<Reminded>;
}

/** Who is reminded, in which words; then that it was sent. */
export function RelanceForm({ app, about, allowed, sending, send }: RelanceFormProps) {
  // Stays undefined until somebody is chosen or reminded; until then chosenAmong proposes a
  // person.
  const [userId, setUserId] = useState<string>();
  // The draft is named after the subject, so each subject keeps its own text; the school's message
  // is only the starting value.
  const draft = useDraft(app, `relance ${about}`, () => ({ message: text(allowed.message) }));
  const { message } = draft.values;
  const [outcome, setOutcome] = useState<Reminded>();
  const recipients = objects<Recipient>(allowed.recipients);
  // Worked out on each render, so a reloaded list applies at once, and a chosen person who is no
  // longer in it gives way to the next proposal.
  const recipient = chosenAmong(recipients, userId);
  const hours = numberOrNull(allowed.windowHours) ?? 24;
  // The trimmed text is what gets checked and sent, while the field keeps the blanks as typed. "
  // Bonjour   " counts 7 characters and is refused; blanks alone show no error but leave the
  // button off.
  const words = message.trim();

  // Follows the hooks, which have to run on each render, and guarantees a recipient for all that
  // comes below.
  if (!recipient) {
    return (
      <MInfo kind="warn" data-testid="relance-aucun">
        {text(allowed.noneReason) || 'Personne à relancer.'}
      </MInfo>
    );
  }
  // Comes before the form, so that a successful sending shows its confirmation rather than the
  // notice for somebody already reminded.
  if (outcome?.sent === true) {
    return (
      <MInfo kind="info" title={`Relance envoyée à ${text(outcome.recipient)}`} data-testid="relance-envoyee">
        {`Elle apparaît dans ses notifications (web et mobile). Nouvelle relance possible dans ${hours} heures.`}
      </MInfo>
    );
  }
  const remind = (userId: string) => {
    // Also once the school tells that this person was reminded, and proposes another one.
    setUserId(userId);
    // Taken before the request starts, and called only if the message went.
    const messageGoes = draft.leaves();
    void sending.make({
      content: { userId, message: words },
      send: () => send(userId, words),
      // The answer itself is shown.
      done: (now) => now,
      isDone: wasReminded(userId),
      // The draft is dropped when the answer says sent, or when the change is settled without an
      // answer. An answer that doesn't say sent keeps the text for another try.
      arrived: (answer) => (!answer || answer.sent === true) && messageGoes(),
      after: setOutcome,
    });
  };
  /** A refusal was about what is now changed. */
  const forget = () => {
    sending.clearError();
    // The reason of an earlier answer is kept apart from sending.error, so both have to be cleared
    // or the old refusal would stay under the new text.
    setOutcome(undefined);
  };
  // A request error comes before the reason in an answer. That reason is hidden while sending,
  // because remind doesn't clear the previous outcome.
  const refusal = sending.error ? sendingFailure(sending.error) : !sending.busy && text(outcome?.reason);
  // A recipient with a nextAllowedAt gets a notice in place of the message and the button, but the
  // choice stays, so another person can be picked.
  return (
    <>
      <Fields sending={sending.busy}>
        <RecipientChoice
          label="Destinataire"
          recipients={recipients}
          chosen={ds(recipient.userId)}
          onChoose={(chosen) => {
            setUserId(chosen);
            forget();
          }}
          data-testid="relance-destinataire"
        />
        {recipient.nextAllowedAt == null && (
          <>
            <RestoredDraft data-testid="relance-brouillon" draft={draft} />
            <LongText
              label="Message"
              rows={[4, 8]}
              longest={600}
              note="Prérempli, modifiable (10 caractères au moins)."
              error={messageError(words)}
              value={message}
              onChange={(typed) => {
                draft.change({ message: typed });
                forget();
              }}
              data-testid="relance-message"
            />
          </>
        )}
      </Fields>
      {recipient.nextAllowedAt == null ? (
        <Primary
          icon={Send}
          label="Envoyer la relance"
          busy={sending.busy}
          onTap={canBeSent(words) && (() => remind(ds(recipient.userId)))}
          data-testid="relance-envoyer"
        />
      ) : (
        <MInfo kind="info" title="Déjà relancé(e)" data-testid="relance-deja">
          {`Nouvelle relance possible plus tard (une relance par personne toutes les ${hours} heures).`}
        </MInfo>
      )}
      {refusal && (
        <MInfo kind="warn" data-testid="relance-erreur">
          {refusal}
        </MInfo>
      )}
    </>
  );
}

/** Whoever was chosen, else the first who may be reminded now. */
const chosenAmong = (recipients: readonly Recipient[], userId?: string) =>
  recipients.find((one) => ds(one.userId) === userId) ??
  recipients.find(({ nextAllowedAt }) => nextAllowedAt == null) ??
  recipients[0];
