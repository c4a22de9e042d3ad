/*
 * Lets someone choose a teacher, edit the prepared message and send the reminder. The text lives
 * in a draft tied to the evaluation, and the choice, the refusal and the final answer in local
 * state. Sending goes through a change that carries the request, a check for whether it already
 * took effect, and what to do with the answer. An answer that says sent replaces the form with a
 * confirmation; any other becomes a refusal below the fields, where a failed request is shown too.
 */
import Send from '@mui/icons-material/SendOutlined';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { hhmm } from '../../../../core/rules/days';
import {
  type Recipient,
  type Recipients,
  type Reminded,
  relance,
} from '../../../../core/server/endpoints/reminders';
import { numberOrNull, objects, text } from '../../../../core/server/readers';
import { useChange } from '../../../exchange/use_change';
import { useDraft } from '../../../exchange/use_draft';
import type { Reload } from '../../../exchange/use_page_load';
import { dateFr, readIso } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { Fields } from '../../../kit/fields/fields';
import { MInfo } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { usePage } from '../../../navigation/navigator';
import { sendingFailure } from '../../../shared/sending_failure';
import type { AppState } from '../../../state/app_state';
import { PRIMARY } from '../../../theme/palette';
import { RecipientChoice } from './recipient_choice';
import { canBeSent, firstRecipient, isBlocked, messageError, wasReminded } from './recipients';

interface TeacherReminderFormProps {
  app: AppState;
  evaluationId: string;
  targets: Recipients;
  reload: Reload<Recipients>;
}

export function TeacherReminderForm({ app, evaluationId, targets, reload }: TeacherReminderFormProps) {
  const page = usePage();
  const teachers = objects<Recipient>(targets.recipients);
  // Computed on the first render only, so a later reload of the targets doesn't undo the user's
  // choice.
  const [chosen, setChosen] = useState(() => ds(firstRecipient(targets, new Date())?.userId));
  // The key holds the evaluation but not the teacher, so choosing another teacher keeps the text.
  // The school's prepared message is the starting value.
  const draft = useDraft(app, `relance ${evaluationId}`, () => ({ message: text(targets.message) }));
  const { message } = draft.values;
  const [sent, setSent] = useState<Reminded | null>(null);
  const [refusal, setRefusal] = useState('');
  const sending = useChange(targets, reload);
  // A failed request comes before a refusal; both share one notice.
  const reason = sending.error === null ? refusal : sendingFailure(sending.error);
  const teacher = teachers.find(({ userId }) => ds(userId) === chosen);
  // Checked against the current time on each render. The test for undefined also lets the compiler
  // know that teacher exists wherever blocked is true.
  const blocked = teacher !== undefined && isBlocked(teacher, new Date());

  // Has to stay below the hooks: returning before one of them would change their number between
  // renders and React would fail.
  if (sent) {
    return (
      <Content>
        <MInfo kind="info" title={`Relance envoyée à ${ds(sent.recipient)}`} data-testid="relance-envoyee">
          {`Elle apparaît dans ses notifications (application web et mobile). Nouvelle relance possible le ${momentOf(sent.nextAllowedAt)}.`}
        </MInfo>
        <MBtn label="Fermer" color={PRIMARY} onTap={() => page.close()} data-testid="relance-fermer" />
      </Content>
    );
  }
  // Removes both kinds of failure, so that a notice about an earlier attempt doesn't stay beside a
  // changed choice or message.
  const forget = () => {
    setRefusal('');
    sending.clearError();
  };
  const send = () => {
    forget();
    // Taken before the request starts, and called in arrived once the outcome is known.
    const messageGoes = draft.leaves();
    // The content is fixed here with the message trimmed. The names inside send are its own
    // parameters, so the request uses this content and not what the form holds later.
    void sending.make({
      content: { chosen, message: message.trim() },
      send: ({ chosen, message }) => relance(app.api!, evaluationId, chosen, message),
      // The answer itself is shown.
      done: (now) => now,
      isDone: wasReminded(chosen),
      // The draft is released when the reminder was sent or when there is no answer to look at. An
      // answer that refuses keeps the text for another try.
      arrived: (answer) => (!answer || answer.sent === true) && messageGoes(),
      after: (answer) => {
        // Anything but a strict true counts as not sent, with the school's reason or else a
        // general sentence.
        if (answer.sent !== true) return setRefusal(text(answer.reason) || 'Rien n’a été envoyé.');
        setSent(answer);
      },
    });
  };
  const error = messageError(message);
  // Used in the help text alone. A window of 24.5 is shown as 24, and a missing one as 24 too.
  const hours = Math.trunc(numberOrNull(targets.windowHours) ?? 24);
  // The send button gets its action when the chosen teacher is in the list, isn't blocked and the
  // message can be sent; otherwise it gets false.
  return (
    <Content>
      <Fields sending={sending.busy}>
        <RecipientChoice
          label="Enseignant"
          data-testid="relance-enseignant-choix"
          recipients={teachers}
          chosen={chosen}
          onChoose={(one) => {
            setChosen(one);
            forget();
          }}
        />
        {blocked ? (
          <MInfo kind="info" title="Déjà relancé(e)" data-testid="relance-deja">
            {`Relance envoyée le ${momentOf(teacher.lastSentAt)}. Nouvelle relance possible le ${momentOf(teacher.nextAllowedAt)}.`}
          </MInfo>
        ) : (
          <>
            <RestoredDraft data-testid="relance-brouillon" draft={draft} />
            <TextField
              fullWidth
              multiline
              minRows={4}
              maxRows={8}
              label="Message"
              value={message}
              onChange={({ target }) => {
                draft.change({ message: target.value });
                forget();
              }}
              error={error !== ''}
              helperText={
                error ||
                `Prérempli, modifiable (${message.length} / 600 caractères). Une relance par enseignant et par devoir toutes les ${hours} heures.`
              }
              slotProps={{ htmlInput: { 'data-testid': 'relance-message' } }}
            />
          </>
        )}
      </Fields>
      {reason && (
        <MInfo kind="bad" data-testid="relance-erreur">
          {reason}
        </MInfo>
      )}
      <MBtn
        icon={Send}
        color={PRIMARY}
        label={sending.busy ? 'Envoi…' : 'Envoyer la relance'}
        busy={sending.busy}
        onTap={teacher !== undefined && !blocked && canBeSent(message) && send}
        data-testid="relance-envoyer"
      />
    </Content>
  );
}

/** 05/03/2025 à 08:07 */
function momentOf(instant: unknown): string {
  // An instant that can't be read gives '-', so the sentences around it still hold together.
  const time = readIso(text(instant));
  return time ? `${dateFr(text(instant))} à ${hhmm(time)}` : '-';
}

/**
 * The minimum of 0 lets the column become narrower than its content, so a long word or field can't
 * widen the sheet.
 */
const Content = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 12 });
