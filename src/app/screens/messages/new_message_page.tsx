/*
 * Lets a parent or a pupil begin a conversation with the school. The children with the messages
 * right are loaded first, then the contacts of the child shown, and useFirstMessage holds what is
 * being written together with its sending. The child and the recipients are worked out again at
 * each render from these three sources, so a choice that no longer fits the loaded lists is not
 * shown as it was. Loading failures and sending failures have separate notices.
 */
import LinearProgress from '@mui/material/LinearProgress';
import { type Child, withRight } from '../../../core/rules/children';
import { messagingContacts } from '../../../core/server/endpoints/conversations';
import { familyChildren } from '../../../core/server/endpoints/family';
import { text } from '../../../core/server/readers';
import { useAnswer } from '../../exchange/use_answer';
import { FailureNotice } from '../../kit/failure_notice';
import { PageIntro } from '../../kit/headings';
import { CenteredList } from '../../kit/layout';
import { Callout, Nothing } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { KidPicker } from '../../shared/children/kid_picker';
import { FirstMessageForm } from '../../shared/messages/first_message_form';
import { Recipients } from '../../shared/messages/recipients';
import { offeredAmong, useFirstMessage } from '../../shared/messages/use_first_message';
import { FamilyTabs } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';

/** Begins a conversation with people of the establishment who know one of the family's children. */
export function NewMessagePage({ app }: { app: AppState }) {
  const children = useAnswer(app, 'enfants', async (api) =>
    withRight<Child>(await familyChildren(api), 'messages'),
  );
  // Undefined until the children have come, which is not the same as an empty list: the first
  // shows progress or a failure, the second says that messaging is closed.
  const kids = children.data;
  const message = useFirstMessage(app, 'premier message', 'Message envoyé.');
  // The pupil may be unset or missing from the list, and then the first child is shown. With
  // children A and B and a remembered C, that is A; with no children it is null.
  const { pupil } = message.values;
  // One that was found again may be written about no longer.
  const child = text((kids?.find((one) => one.studentId === pupil?.id) ?? kids?.[0])?.studentId) || null;
  // Never another parent.
  const contacts = useAnswer(app, child, async (api, studentId) =>
    (await messagingContacts(api, studentId)).filter(({ kind }) => kind !== 'GUARDIAN'),
  );

  // Both the form and the checkboxes get this result rather than the raw values, so what is ticked
  // on screen is also what the form works with.
  const recipients = offeredAmong(contacts.data, message.values.recipients);
  const forPupil = app.mode === 'eleve';
  // The contacts depend on a child, so a failure of the children is shown first. Its retry goes
  // with it, and the button repeats the request that failed.
  const missing = children.failure === null ? contacts : children;
  return (
    <PageFrame title="Nouveau message" foot={<FamilyTabs app={app} selected={3} />}>
      <CenteredList maxWidth={560}>
        <PageIntro
          title="Écrire à l’établissement"
          text={`Seules les personnes liées à ${forPupil ? 'ta scolarité' : 'votre enfant'} sont proposées : enseignants de la classe, professeur principal, vie scolaire, direction. Les messages sont conservés.`}
        />
        <FailureNotice error={message.error} data-testid="msg-error" />
        <FailureNotice
          data-testid="msg-error"
          title="Destinataires indisponibles"
          error={missing.failure}
          onRetry={missing.retry}
        />
        {!kids && children.failure === null && <LinearProgress />}
        {kids?.length === 0 && (
          <Callout kind="aide">
            {`La messagerie ${forPupil ? 'ne t’est pas ouverte' : 'n’est pas ouverte pour vos enfants'} (décision de l’établissement).`}
          </Callout>
        )}
        {kids && kids.length > 0 && (
          <FirstMessageForm message={message} studentId={child} recipients={recipients} data-testid="msg">
            <KidPicker
              kids={kids}
              selected={child}
              onChanged={(studentId) => {
                // The recipients go in the same change as the pupil, because those ticked before
                // were offered for another child. An empty id changes nothing.
                if (studentId) message.change({ pupil: { id: studentId }, recipients: null });
              }}
            />
            <Recipients
              title="Destinataires"
              contacts={contacts}
              chosen={recipients}
              onChange={(chosen) => message.change({ recipients: chosen })}
              nobody={<Nothing>Aucun destinataire autorisé.</Nothing>}
            />
          </FirstMessageForm>
        )}
      </CenteredList>
    </PageFrame>
  );
}
