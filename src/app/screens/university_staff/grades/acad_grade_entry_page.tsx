/*
 * Loads one evaluation and hands it to GradeEntry, along with the means to reload it. Until it is
 * there, a plain frame shows either the wait or the failure with a way to retry.
 */
import { teachingEvaluation } from '../../../../core/server/endpoints/teaching_grades';
import { LoadFailure } from '../../../exchange/load_failure';
import { usePageLoad } from '../../../exchange/use_page_load';
import { Waiting } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { GradeEntry } from './grade_entry';

interface AcadGradeEntryPageProps {
  app: AppState;
  evaluationId: string;
}

/** The grades of one evaluation at a university: entered, then transmitted to who answers for the programme. */
export function AcadGradeEntryPage({ app, evaluationId }: AcadGradeEntryPageProps) {
  const { loading, reload, toldAt } = usePageLoad(app, (api) => teachingEvaluation(api, evaluationId));
  // GradeEntry is returned without the frame below, which serves only the wait and the failure.
  // This check also narrows the type, so data can be read here and failure further down.
  if (loading.state === 'shown') {
    return <GradeEntry {...{ app, evaluationId, reload, toldAt }} sheet={loading.data} />;
  }
  return (
    <PageFrame title="Saisie des notes">
      {loading.state === 'waiting' ? (
        <Waiting />
      ) : (
        <LoadFailure title="Saisie des notes" failure={loading.failure} onRetry={() => void reload()} />
      )}
    </PageFrame>
  );
}
