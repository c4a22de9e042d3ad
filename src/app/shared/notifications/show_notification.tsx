import type { ReactNode } from 'react';
import { markNotificationRead, type NotificationRecord } from '../../../core/server/endpoints/notifications';
import { text } from '../../../core/server/readers';
import { type Destinations, useDestinations } from '../../destinations';
import { ds } from '../../format/texts';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { parentTabRequest } from '../parent_space/parent_tabs';
import { isUnread, type NotificationGoal, notificationActions } from './notification_actions';
import { NotificationDialog } from './notification_dialog';
import { markedRead, notificationClosed, recountHomes } from './notifications_changed';

/**
 * Shows a notification whole until it is closed, and marks it read, on the server and in the record itself:
 * `const showNotification = useShowNotification(app)`. In the space of a family, `parent` adds what leads to the
 * places of its home.
 */
export function useShowNotification(app: AppState, { parent = true } = {}) {
  const navigator = useNavigator();
  const pages = useDestinations();
  return async (notification: NotificationRecord): Promise<void> => {
    // The person reads while the server is told, however slow it is.
    const marked = markRead(app, notification);
    const reader = {
      parent,
      pupil: app.mode === 'eleve',
      direction: app.direction !== null,
      messages: messagesPageOf(app) !== null,
    };
    const goal = await navigator.dialog<NotificationGoal>(
      <NotificationDialog notification={notification} actions={notificationActions(notification, reader)} />,
    );
    if (goal === 'home' || typeof goal === 'object') navigator.popUntilFirst();
    if (typeof goal === 'object') {
      parentTabRequest.value = { ...goal, studentId: text(notification.studentId) };
    } else {
      // A tab reads by itself.
      notificationClosed.value = ds(notification.id);
      if (goal && goal !== 'home') void navigator.push(pageOf(goal, { app, pages, notification }));
    }
    await marked;
  };
}

/** A notification that could not be marked stays unread: opening it again tries again. */
async function markRead({ api }: AppState, notification: NotificationRecord): Promise<void> {
  if (!api || !isUnread(notification)) return;
  try {
    await markNotificationRead(api, ds(notification.id));
    notification.readAt = new Date().toISOString();
    markedRead.add(ds(notification.id));
    recountHomes();
  } catch {
    // Nothing to tell: the notification itself is on screen.
  }
}

/** Where somebody who is no family reads messages; null in a space without. */
function messagesPageOf(app: AppState) {
  if (app.mode === 'eleve') return app.academy ? 'AcadMessagesPage' : 'PupilMessagesPage';
  return app.mode === 'enseignant' && !app.academyResponsable ? 'TeacherMessagesPage' : null;
}

interface Given {
  app: AppState;
  pages: Destinations;
  notification: NotificationRecord;
}

function pageOf(goal: Exclude<NotificationGoal, object | 'home'>, given: Given): ReactNode {
  const { app, pages, notification } = given;
  const [studentId, sourceId] = [text(notification.studentId), text(notification.sourceId)];
  switch (goal) {
    case 'validation':
      return <pages.AcadValidationPage app={app} />;
    case 'registrations':
      return app.direction && <pages.UeValidationPage app={app} direction={app.direction} />;
    case 'homework': {
      const pending = notification.type === 'NOUVEAU_DEVOIR' ? sourceId : undefined;
      const pupil = app.mode === 'eleve';
      return <pages.HomeworkPage app={app} kid={studentId} pending={pending} pupil={pupil} />;
    }
    case 'evaluation':
      return <pages.EvaluationPage app={app} evaluationId={sourceId} />;
    case 'common-tests':
      return <pages.CommonTestsPage app={app} />;
    case 'missing-papers':
      return <pages.AcadPiecesPage app={app} />;
    case 'messages': {
      const page = messagesPageOf(app);
      const Messages = page && pages[page];
      return Messages && <Messages app={app} />;
    }
    case 'student-fees':
      return <pages.AcadFeesPage app={app} />;
    case 'family-payments':
      return <pages.PaymentsPage app={app} studentId={studentId} />;
  }
}
