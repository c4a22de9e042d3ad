/*
 * Explains why a teacher has no course, in place of a form that would need one. It asks for the
 * teaching data, turns the diagnostic into a sentence, and puts the caller's own text below it. A
 * failed request is turned into a reason too.
 */
import School from '@mui/icons-material/School';
import { ApiException } from '../../../../core/server/api_exception';
import { myTeaching } from '../../../../core/server/endpoints/teacher';
import { useAnswer } from '../../../exchange/use_answer';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { noCourseReason } from './no_course_reason';

/** Stands for a form of a teacher who has no course to fill it in for, and tells why there is none. */
export function NoCourse({ app, text }: { app: AppState; text: string }) {
  const university = app.teacherEdition === 'ACADEMY';
  const { data, failure } = useAnswer(app, 'raison', async (api) =>
    noCourseReason(await myTeaching(api), university),
  );
  // Null here means that neither an answer nor a failure has come yet, and shows as an ellipsis.
  const reason = data ?? reasonOfFailure(failure);
  return (
    <EmptyState
      icon={School}
      title="Aucun cours affecté"
      text={reason === null ? '…' : `${reason}\n\n${text}`}
    />
  );
}

function reasonOfFailure(failure: unknown): string | null {
  if (failure === null) return null;
  // Other kinds of error give a string rather than null, which ends the ellipsis. Among server
  // errors, 404 gets its own explanation and the rest show their own message.
  if (!(failure instanceof ApiException)) return '';
  return failure.status === 404
    ? 'Aucun dossier du personnel n’est rattaché à votre compte : demandez à l’établissement de rattacher votre compte à votre fiche enseignant.'
    : failure.message;
}
