import { myAttendance } from '../../../../core/server/endpoints/attendance';
import { myDocuments } from '../../../../core/server/endpoints/documents';
import { Online } from '../../../exchange/load_frame';
import type { AppState } from '../../../state/app_state';
import { PresencesPage } from '../presences_page';
import { DocumentsTab } from './documents_tab';

/*
 * The places that a phone shows under a tab and a tablet beside its menu, alike.
 */

interface PresencesSectionProps {
  app: AppState;
  /** The `studentId` of the chosen child, one for the whole home. */
  child?: string;
  onChild: (studentId: string) => void;
}

export function PresencesSection({ app, child, onChild }: PresencesSectionProps) {
  return (
    <Online app={app} title="Présences" load={myAttendance}>
      {(attendance) => <PresencesPage {...{ app, attendance, child, onChild }} />}
    </Online>
  );
}

export function DocumentsSection({ app }: { app: AppState }) {
  return (
    <Online app={app} title="Documents" load={myDocuments}>
      {(documents) => <DocumentsTab app={app} documents={documents} />}
    </Online>
  );
}
