import { PageFrame } from '../../../kit/page_frame';
import { recountHomes } from '../../../shared/notifications/notifications_changed';
import type { AppState } from '../../../state/app_state';
import { AcadMessagesView } from './acad_messages_view';

/** The messages of a student, opened from elsewhere than the home. */
export function AcadMessagesPage({ app }: { app: AppState }) {
  return (
    <PageFrame title="Messages">
      <AcadMessagesView app={app} onChanged={recountHomes} />
    </PageFrame>
  );
}
