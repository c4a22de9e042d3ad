/*
 * Loads one evaluation and hands it to `GradeEntry`, which takes over the whole screen. Until the
 * record is there, or when it can't be read, a frame with a notice and a retry stands in its
 * place.
 */
import { evaluation } from '../../../../core/server/endpoints/evaluations';
import { NotYet } from '../../../exchange/not_yet';
import { usePageLoad } from '../../../exchange/use_page_load';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { GradeEntry } from './grade_entry';

/** Where a teacher enters the grades of one evaluation, saves them and submits them. */
export function EvaluationPage({ app, evaluationId }: { app: AppState; evaluationId: string }) {
  const { loading, reload, toldAt } = usePageLoad(app, (api) => evaluation(api, evaluationId));
  if (loading.state === 'shown') {
    // `reload` goes along, so the entry can have the record read again.
    return <GradeEntry {...{ app, evaluationId, reload, toldAt }} record={loading.data} />;
  }
  return (
    <PageFrame title="Évaluation">
      <NotYet
        title="Évaluation indisponible"
        failure={loading.state === 'failed' ? loading.failure : null}
        onRetry={reload}
      />
    </PageFrame>
  );
}
