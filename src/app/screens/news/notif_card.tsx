/*
 * Draws one notification as a row that can be tapped: a tinted icon, a heading, a cut-down body,
 * an urgency tag and the time it came. The record passes through the readers first, so that a
 * missing field becomes empty text, and the look comes from its type alone. Whether it is unread
 * is worked out once and then drives both the dot and the heavier heading. The card changes
 * nothing itself; a tap goes to the caller.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import type { NotificationRecord } from '../../../core/server/endpoints/notifications';
import { text } from '../../../core/server/readers';
import { notifWhen } from '../../format/dates';
import { ds, unbroken } from '../../format/texts';
import { TapCard } from '../../kit/cards';
import { fewLines } from '../../kit/cut_text';
import { IconTile } from '../../kit/icon_tile';
import { Tag } from '../../kit/marks';
import { notifLook } from '../../shared/notifications/notif_look';
import { isUnread } from '../../shared/notifications/notification_actions';
import { PK, PRIMARY, tonec } from '../../theme/palette';

interface NotifCardProps {
  notification: NotificationRecord;
  onTap: () => void;
}

/** One notification in short; a dot marks the unread ones. */
export function NotifCard({ notification, onTap }: NotifCardProps) {
  const { id, type, subject, typeLabel, body, urgency, createdAt } = notification;
  const { icon, foreground, background } = notifLook(type);
  const unread = isUnread(notification);
  // When the notification is read, `data-unread` must be undefined rather than false: React would
  // write "false" into the attribute, and the `[data-unread]` selector below matches on its mere
  // presence. The heading takes the first text that isn't empty, so a record with no subject but a
  // type label shows the label.
  return (
    <Card data-testid={`notif-${ds(id)}`} data-unread={unread || undefined} onClick={onTap}>
      <IconTile icon={icon} color={foreground} background={background} size={40} />
      <span>
        <b>
          {unbroken(text(subject) || text(typeLabel) || text(type) || 'Notification')}
          {unread && <i role="img" aria-label="Non lue" />}
        </b>
        <Body>{unbroken(text(body))}</Body>
        <When>
          {urgency === 'URGENTE' && <Tag label="Urgente" kind="danger" />}
          {urgency === 'IMPORTANTE' && <Tag label="Importante" kind="warning" />}
          {notifWhen(createdAt)}
        </When>
      </span>
      <ChevronRight sx={{ color: PK.faint }} />
    </Card>
  );
}

/**
 * The second span is the text block only while exactly one span, that of the icon tile, comes
 * before it. Its `minWidth: 0` lets it shrink below its content, so that long words break instead
 * of pushing the chevron out.
 */
const Card = styled(TapCard)({
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
  '& b': { color: PK.title, fontSize: 15, fontWeight: 600, overflowWrap: 'anywhere' },
  '&[data-unread] b': { fontWeight: 800 },
  '& i': {
    display: 'inline-block',
    width: 8,
    height: 8,
    marginLeft: 8,
    borderRadius: '50%',
    backgroundColor: PRIMARY,
  },
});

const Body = styled('span')({ ...fewLines(3), margin: '3px 0 6px', color: PK.body, lineHeight: 1.4 });

const When = styled('span')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 8,
  color: tonec('#6B7280'),
  fontSize: 12.5,
});
