import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { AcadFees } from './acad_fees';

/** The fees of a student, opened from elsewhere than the home. */
export function AcadFeesPage({ app }: { app: AppState }) {
  return (
    <PageFrame title="Paiements">
      <AcadFees app={app} />
    </PageFrame>
  );
}
