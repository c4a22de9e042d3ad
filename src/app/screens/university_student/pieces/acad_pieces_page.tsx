import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { AcadPiecesView } from './acad_pieces_view';

/** The papers to submit, opened from a notification. */
export function AcadPiecesPage({ app }: { app: AppState }) {
  return (
    <PageFrame title="Pièces à fournir">
      <AcadPiecesView app={app} />
    </PageFrame>
  );
}
