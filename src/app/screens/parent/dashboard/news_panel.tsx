/*
 * Shows a family the few things to read first, drawn from three optional reads made by the caller.
 * The panel merges their answers through `newsOf`, leaves out the notifications read in the
 * meantime, and draws a row for each result. A tap goes by the source: a notification is shown
 * itself, an announcement leads to the page of announcements, and a message is left to the caller.
 * Problems of the reads are gathered into one, which decides what stands there when there is no
 * row.
 */
import Campaign from '@mui/icons-material/CampaignOutlined';
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import EventNote from '@mui/icons-material/EventNoteOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { Announcement } from '../../../../core/server/endpoints/announcements';
import type { ConversationSummary } from '../../../../core/server/endpoints/conversations';
import type { NotificationRecord } from '../../../../core/server/endpoints/notifications';
import { useDestinations } from '../../../destinations';
import { type OptionalRead, problemAmong } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { nearDay } from '../../../format/dates';
import { ds, unbroken } from '../../../format/texts';
import { SeeAll } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { fewLines } from '../../../kit/cut_text';
import { Section } from '../../../kit/headings';
import { IconTile } from '../../../kit/icon_tile';
import { Nothing } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { notifLook } from '../../../shared/notifications/notif_look';
import { isUnread } from '../../../shared/notifications/notification_actions';
import { markedRead, notificationsChanged } from '../../../shared/notifications/notifications_changed';
import { useShowNotification } from '../../../shared/notifications/show_notification';
import type { AppState } from '../../../state/app_state';
import { alpha, fgc, PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { useObservable } from '../../../use_observable';
import { type News, newsOf } from './news';

interface NewsPanelProps {
  app: AppState;
  notifications: OptionalRead<NotificationRecord[]>;
  announcements: OptionalRead<Announcement[]>;
  conversations: OptionalRead<ConversationSummary[]>;
  onMessages: () => void;
}

/** What the family should not miss, whichever way it came. */
export function NewsPanel({ app, onMessages, ...sources }: NewsPanelProps) {
  // Reading a notification changes what is left to read.
  useObservable(notificationsChanged);
  const navigator = useNavigator();
  const showNotification = useShowNotification(app);
  const { AnnouncementsPage } = useDestinations();
  const openAnnouncements = () => void navigator.push(<AnnouncementsPage app={app} />);
  // Checking `source` also narrows the type: only in the first branch does `notification` exist.
  const open = (news: News) => {
    if (news.source === 'notification') void showNotification(news.notification);
    else if (news.source === 'announcement') openAnnouncements();
    else onMessages();
  };

  // One state for the three reads. It is told to the user only when no row can be shown; otherwise
  // the news that did arrive stand alone.
  const problem = problemAmong(sources.notifications, sources.announcements, sources.conversations);
  // The answer was read earlier and may still call a notification unread. Its id in `markedRead`
  // removes it at once, which frees its place for the next news without another read.
  const notifications = (sources.notifications.answer ?? []).filter(({ id }) => !markedRead.has(ds(id)));
  const announcements = sources.announcements.answer ?? [];
  // What came first must not move under the finger when the rest comes above it.
  const all =
    problem === 'waiting'
      ? []
      : newsOf({ notifications, announcements, conversations: sources.conversations.answer ?? [] });
  // Counted on the sources rather than on the rows, so the link can already appear while the rows
  // still wait. A message alone doesn't bring it.
  const more = announcements.length > 0 || notifications.some(isUnread);
  // With no rows, a refused read is treated like an empty one and says that there is nothing new.
  // Any other problem, waiting included, goes to `Unavailable`, so the panel doesn't claim to be
  // empty before it knows.
  return (
    <Panel>
      <Section
        icon={Campaign}
        title="À ne pas manquer"
        trailing={more && <SeeAll onTap={openAnnouncements} />}
      />
      {all.length === 0 &&
        (problem && problem !== 'refused' ? (
          <Unavailable problem={problem} />
        ) : (
          <Nothing>Rien de nouveau pour le moment.</Nothing>
        ))}
      {all.map((news, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: announcements and messages may read the same
        <NewsRow key={place} news={news} onTap={() => open(news)} />
      ))}
    </Panel>
  );
}

/**
 * Notifications have no entry, as their icon depends on their type.
 */
const icons = { announcement: EventNote, conversation: ChatBubble };

function NewsRow({ news, onTap }: { news: News; onTap: () => void }) {
  const { label, title, text, date, unread } = news;
  // Ruling out the notification first leaves only the two sources that `icons` knows, which is
  // what lets the lookup compile.
  const NewsIcon =
    news.source === 'notification' ? notifLook(news.notification.type).icon : icons[news.source];
  // Announcements get the quieter colours, read or not; the dot alone tells whether one is unread.
  const plain = news.source === 'announcement';
  // `data-plain` is left undefined for the other kinds, because the style below matches the
  // attribute whatever its value.
  return (
    <Row data-plain={plain || undefined} onClick={onTap}>
      {unread && <Unread role="img" aria-label="Non lu" />}
      <IconTile
        round
        icon={NewsIcon}
        color={plain ? PRIMARY : StatusColors.infoFg}
        background={PK.surface}
        size={40}
      />
      <Words>
        <small>
          <b>{label}</b>
          <time>{nearDay(date)}</time>
        </small>
        <strong>{unbroken(title)}</strong>
        <span>{unbroken(text)}</span>
      </Words>
      <ChevronRight sx={{ color: PK.faint }} />
    </Row>
  );
}

const Unread = styled('i')({
  flex: 'none',
  width: 8,
  height: 8,
  borderRadius: '50%',
  backgroundColor: StatusColors.alerteFg,
});

/**
 * The child selectors keep these rules to the direct parts of the block. The text is held to two
 * lines, whereas the title isn't cut.
 */
const Words = styled('span')({
  flex: 1,
  minWidth: 0,
  '& > small': { display: 'flex', gap: 8, color: PK.sub, fontSize: 11.5 },
  '& > small > b': { flex: 1, color: StatusColors.infoFg, fontWeight: 600 },
  '& > strong': { display: 'block', color: PK.ink, fontWeight: 800 },
  '& > span': {
    ...fewLines(2),
    color: PK.body,
    fontSize: 12.5,
  },
});

/**
 * The rules under `[data-plain]` recolour the label and the dot, which have colours of their own
 * in `Words` and `Unread`. The extra attribute makes them more specific, so they win whatever the
 * order of the style sheets.
 */
const Row = styled(ButtonBase)({
  gap: 10,
  width: '100%',
  marginTop: 8,
  padding: 12,
  borderRadius: 14,
  backgroundColor: StatusColors.infoBg,
  textAlign: 'left',
  '&[data-plain]': {
    backgroundColor: alpha(PRIMARY, 0.07),
    '& small > b': { color: fgc('#374151') },
    '& > i': { backgroundColor: StatusColors.confirmeFg },
  },
});
