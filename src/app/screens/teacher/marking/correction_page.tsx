import { ApiException } from '../../../../core/server/api_exception';
import type { CorrectionAssignment } from '../../../../core/server/endpoints/exam_papers';
import { text } from '../../../../core/server/readers';
import { NotYet } from '../../../exchange/not_yet';
import { useAnswer } from '../../../exchange/use_answer';
import { CenteredList } from '../../../kit/layout';
import { OfflineUnavailable } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { rankLabel } from './correction_action';
import { MarkingView } from './marking_view';
import { readPaper } from './paper';

interface CorrectionPageProps {
  app: AppState;
  assignment: CorrectionAssignment;
}

/** Where a corrector marks the copies of one paper, known by their codes alone. */
export function CorrectionPage({ app, assignment }: CorrectionPageProps) {
  const { data, failure } = useAnswer(app, 'copies', (api) => readPaper(api, assignment));
  return (
    <PageFrame title={`${text(assignment.paper)} - ${rankLabel(assignment.rank)}`}>
      {data ? (
        <CenteredList maxWidth={760}>
          <MarkingView app={app} given={assignment} paper={data} />
        </CenteredList>
      ) : failure instanceof ApiException && failure.offline ? (
        <OfflineUnavailable title="Correction des copies" />
      ) : (
        <NotYet title="Correction indisponible" failure={failure} />
      )}
    </PageFrame>
  );
}
