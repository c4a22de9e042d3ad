/*
 * Loads one correction and shows the form to mark it, or a notice in its place. `usePageLoad` runs
 * `readCorrection`, and the data goes to `MarkingView` together with `reload` and `toldAt`, so the
 * marking can have the paper read again. A school that can't be reached gets a notice of its own,
 * apart from the other failures.
 */
import { isUnreachable } from '../../../../core/server/api_exception';
import type { CorrectionAssignment } from '../../../../core/server/endpoints/exam_papers';
import { text } from '../../../../core/server/readers';
import { NotYet } from '../../../exchange/not_yet';
import { usePageLoad } from '../../../exchange/use_page_load';
import { CenteredList } from '../../../kit/layout';
import { OfflineUnavailable } from '../../../kit/notices';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { rankLabel } from './correction_action';
import { MarkingView } from './marking_view';
import { readCorrection } from './paper';

interface CorrectionPageProps {
  app: AppState;
  assignment: CorrectionAssignment;
}

/** Where a corrector marks the copies of one paper, known by their codes alone. */
export function CorrectionPage({ app, assignment }: CorrectionPageProps) {
  const { loading, reload, toldAt } = usePageLoad(app, (api) => readCorrection(api, assignment));
  // Null unless the load has failed, so what is drawn below must cope with null while the paper is
  // loading.
  const failure = loading.state === 'failed' ? loading.failure : null;
  return (
    <PageFrame title={`${text(assignment.paper)} - ${rankLabel(assignment.rank)}`}>
      {loading.state === 'shown' ? (
        <CenteredList maxWidth={760}>
          <MarkingView {...{ app, reload, toldAt }} correction={loading.data} />
        </CenteredList>
      ) : isUnreachable(failure) ? (
        <OfflineUnavailable title="Correction des copies" />
      ) : (
        <NotYet title="Correction indisponible" failure={failure} />
      )}
    </PageFrame>
  );
}
