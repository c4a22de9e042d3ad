import { PageFrame } from '../../kit/page_frame';
import { MessagesSection } from '../../shared/messages/messages_section';
import { recountHomes } from '../../shared/notifications/notifications_changed';
import type { AppState } from '../../state/app_state';

/** The messages of a pupil, opened from elsewhere than the home. */
export function PupilMessagesPage({ app }: { app: AppState }) {
  return (
    <PageFrame title="Messages">
      <MessagesSection app={app} onChanged={recountHomes} />
    </PageFrame>
  );
}
