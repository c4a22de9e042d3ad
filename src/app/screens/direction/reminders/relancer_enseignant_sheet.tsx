/*
 * Shows a sheet in which the teacher behind one evaluation can be reminded of missing grades. It
 * loads the possible recipients for the evaluation, then shows a waiting notice, an error with a
 * retry button, or the loaded answer. A loaded answer still has two outcomes: the form when it
 * holds at least one recipient, otherwise a notice saying why there is nobody to remind.
 */
import { styled } from '@mui/material/styles';
import { ApiException } from '../../../../core/server/api_exception';
import { type Recipients, relanceTargets } from '../../../../core/server/endpoints/reminders';
import { objects, text } from '../../../../core/server/readers';
import { type Reload, usePageLoad } from '../../../exchange/use_page_load';
import { RetryButton } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { MInfo, Waiting } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { TeacherReminderForm } from './teacher_reminder_form';

interface RelancerEnseignantSheetProps {
  app: AppState;
  /**
   * Selects the recipients to load, and goes on to the form, which uses it for its draft key and
   * for sending.
   */
  evaluationId: string;
  /** What it is about, in a line. */
  label: string;
}

/** Reminds a teacher of the grades of one evaluation. */
export function RelancerEnseignantSheet({ app, evaluationId, label }: RelancerEnseignantSheetProps) {
  const { loading, reload } = usePageLoad(app, (api) => relanceTargets(api, evaluationId));
  // The three states exclude each other. In the failed one, an ApiException shows its own message,
  // while other errors get a general sentence.
  return (
    <SheetFrame title="Relancer l’enseignant" data-testid="relance-enseignant">
      <About>{label}</About>
      {loading.state === 'waiting' && <Waiting />}
      {loading.state === 'failed' && (
        <>
          <MInfo kind="bad" data-testid="relance-load-error">
            {loading.failure instanceof ApiException
              ? loading.failure.message
              : 'Chargement impossible pour le moment.'}
          </MInfo>
          <RetryButton onTap={() => void reload()} />
        </>
      )}
      {loading.state === 'shown' && (
        <Reminder app={app} evaluationId={evaluationId} targets={loading.data} reload={reload} />
      )}
    </SheetFrame>
  );
}

interface ReminderProps {
  app: AppState;
  evaluationId: string;
  targets: Recipients;
  /**
   * Handed through to the form, which gives it to useChange together with the targets.
   */
  reload: Reload<Recipients>;
}

function Reminder(props: ReminderProps) {
  const { targets } = props;
  // The form mounts with the recipients already loaded, so its initial choice and draft can be
  // computed from them.
  if (objects(targets.recipients).length > 0) return <TeacherReminderForm {...props} />;
  return (
    <MInfo kind="warn" data-testid="relance-none">
      {text(targets.noneReason) || 'Aucun enseignant à relancer pour ce devoir.'}
    </MInfo>
  );
}

const About = styled('p')({ margin: '2px 0 12px', color: PK.text3, fontSize: 13.5 });
