import CloudOff from '@mui/icons-material/CloudOff';
import { errorMessage } from '../../../../core/server/api_exception';
import { evaluation } from '../../../../core/server/endpoints/evaluations';
import { RetryButton } from '../../../kit/buttons';
import { EmptyState, Waiting } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import { usePageLoad } from '../../../kit/use_page_load';
import type { AppState } from '../../../state/app_state';
import { GradeEntry } from './grade_entry';

/** Where a teacher enters the grades of one evaluation, saves them and submits them. */
export function EvaluationPage({ app, evaluationId }: { app: AppState; evaluationId: string }) {
  const { loading, reload } = usePageLoad(app, (api) => evaluation(api, evaluationId));
  if (loading.state === 'shown') {
    return <GradeEntry app={app} evaluationId={evaluationId} record={loading.data} reload={reload} />;
  }
  return (
    <PageFrame title="Évaluation">
      {loading.state === 'waiting' ? (
        <Waiting />
      ) : (
        <EmptyState
          icon={CloudOff}
          title="Évaluation indisponible"
          text={errorMessage(loading.failure)}
          action={<RetryButton onTap={() => void reload()} />}
        />
      )}
    </PageFrame>
  );
}
