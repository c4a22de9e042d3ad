/*
 * Lets a teacher write to the guardians of one pupil. The pupil comes either from the caller or
 * from a search shown on the page, and that choice decides which guardians are asked for. The
 * message draft holds the picked pupil and the ticked recipients, so the form, the guardian list
 * and the "Changer" button work on the same values. Until a pupil is known only the search shows;
 * after that the form replaces it.
 */
import Person from '@mui/icons-material/Person';
import Button from '@mui/material/Button';
import { messagingContacts } from '../../../../core/server/endpoints/conversations';
import { text } from '../../../../core/server/readers';
import { useAnswer } from '../../../exchange/use_answer';
import { FailureNotice } from '../../../kit/failure_notice';
import { CenteredList } from '../../../kit/layout';
import { FactRow } from '../../../kit/list_row';
import { Callout, Nothing } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { FirstMessageForm } from '../../../shared/messages/first_message_form';
import { Recipients } from '../../../shared/messages/recipients';
import {
  offeredAmong,
  type PupilConcerned,
  useFirstMessage,
} from '../../../shared/messages/use_first_message';
import type { AppState } from '../../../state/app_state';
import { PupilSearch } from './pupil_search';
import { usePupilSearch } from './use_pupil_search';

interface TeacherNewMessagePageProps {
  app: AppState;
  /** The one that it is about; without it, the page begins with a search. */
  pupil?: PupilConcerned;
}

/** Begins a conversation with the guardians of a pupil. */
export function TeacherNewMessagePage({ app, pupil: given }: TeacherNewMessagePageProps) {
  // With a pupil given, the search is not wanted: its question stays null, and neither the
  // teacher's school nor its pupils are asked for.
  const search = usePupilSearch(app, !given);
  // The second argument carries the id of the given pupil, so it differs from one such pupil to
  // the next. Without a given pupil it is the same text whoever is picked later.
  const message = useFirstMessage(
    app,
    `message aux responsables ${given?.id ?? ''}`,
    'Message envoyé à la famille.',
  );
  // A given pupil wins over the one kept in the draft, which matters only when the page began with
  // a search.
  const pupil = given ?? message.values.pupil;
  // The question is the pupil's id, or null while nobody is chosen, so picking another pupil asks
  // for another list. Contacts of any other kind than GUARDIAN are dropped here, before the form
  // or the default choice sees them.
  const guardians = useAnswer(app, pupil?.id ?? null, async (api, studentId) =>
    (await messagingContacts(api, studentId)).filter(({ kind }) => kind === 'GUARDIAN'),
  );
  // All of them, until some are unticked.
  const all = guardians.data?.map(({ userId }) => text(userId)) ?? [];
  // Only a null choice falls back to the full list. An empty array is kept, so unticking the last
  // guardian leaves nobody chosen instead of ticking everyone again.
  const recipients = offeredAmong(guardians.data, message.values.recipients ?? all);
  // The recipients go back to null along with the pupil, because ids ticked for one family mean
  // nothing for the next. Picking null brings the search back.
  const pick = (chosen: PupilConcerned | null) => message.change({ pupil: chosen, recipients: null });
  // One notice serves both requests. A failed guardian list comes first, otherwise the search's
  // own failure shows, and the retry belongs to whichever request is displayed.
  const missing = guardians.failure === null ? search.found : guardians;
  return (
    <PageFrame title="Écrire à une famille">
      <CenteredList maxWidth={560}>
        <FailureNotice error={message.error} />
        <FailureNotice title="Liste indisponible" error={missing.failure} onRetry={missing.retry} />
        {!pupil && <PupilSearch search={search} onPick={pick} />}
        {pupil && (
          <>
            <FirstMessageForm
              message={message}
              studentId={pupil.id}
              recipients={recipients}
              data-testid="t-msg"
            >
              <FactRow
                start={<Person />}
                title={text(pupil.name)}
                text={pupil.classCode}
                end={!given && <Button onClick={() => pick(null)}>Changer</Button>}
              />
              <Recipients
                title="Responsables destinataires"
                contacts={guardians}
                chosen={recipients}
                onChange={(chosen) => message.change({ recipients: chosen })}
                nobody={
                  <Callout kind="surveiller">
                    Aucun responsable de cet élève n’a de compte autorisé à recevoir des messages : utilisez
                    le téléphone ou le carnet de correspondance.
                  </Callout>
                }
              />
            </FirstMessageForm>
            <Nothing sx={{ marginTop: 1, fontSize: 12.5 }}>
              Message conservé et journalisé ; il ne peut pas être supprimé.
            </Nothing>
          </>
        )}
      </CenteredList>
    </PageFrame>
  );
}
