/*
 * Draws one notification as a dialog, with its look taken from its type and a button for each
 * action that it is given. It does no navigation itself: a button closes the dialog with the goal
 * of its action, and whoever opened the dialog receives that goal and acts on it.
 */
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { NotificationRecord } from '../../../core/server/endpoints/notifications';
import { text } from '../../../core/server/readers';
import { notifWhen } from '../../format/dates';
import { unbroken } from '../../format/texts';
import { DialogFrame } from '../../kit/dialogs/dialog_frames';
import { IconTile } from '../../kit/icon_tile';
import { usePage } from '../../navigation/navigator';
import { PK } from '../../theme/palette';
import { notifLook } from './notif_look';
import type { NotificationAction, NotificationGoal } from './notification_actions';

interface NotificationDialogProps {
  notification: NotificationRecord;
  /**
   * The labels must differ within one list, because each serves as the React key of its button.
   */
  actions: readonly NotificationAction[];
}

/** A notification in full. Closes with where the person wants to go, if anywhere. */
export function NotificationDialog({ notification, actions }: NotificationDialogProps) {
  // The type argument is what the dialog can close with. The close button passes nothing, which
  // the opener takes as wanting to go nowhere.
  const page = usePage<NotificationGoal>();
  const { type, subject, typeLabel, body, createdAt } = notification;
  const { icon, foreground, background } = notifLook(type);
  return (
    <DialogFrame
      data-testid="notification-popup"
      title={text(subject) || text(typeLabel) || 'Notification'}
      icon={<IconTile icon={icon} color={foreground} background={background} size={48} iconSize={26} />}
      actions={
        <>
          {actions.map(({ label, testId, goal }) => (
            <Button key={label} data-testid={testId} onClick={() => page.close(goal)}>
              {label}
            </Button>
          ))}
          <Button variant="contained" data-testid="notification-close" onClick={() => page.close()}>
            Fermer
          </Button>
        </>
      }
    >
      <Body>{unbroken(text(body))}</Body>
      <When>{notifWhen(createdAt)}</When>
    </DialogFrame>
  );
}

/**
 * `pre-line` keeps the line breaks of the message but folds runs of spaces, and `anywhere` lets a
 * very long word wrap instead of widening the dialog.
 */
const Body = styled('p')({ margin: '0 0 12px', whiteSpace: 'pre-line', overflowWrap: 'anywhere' });

const When = styled('p')({ margin: 0, fontSize: 12.5, color: PK.muted });
