/*
 * Lays out the home of a parent from answers that were already read. The chosen child decides the
 * upper part: with one whose presences may be followed come the to-do card and the day, otherwise
 * `OtherChildren` takes their place. The news and the documents below don't depend on that choice.
 * Choices of child and tab are handed to the caller, and a justification that was sent is written
 * into the answers through `reload`.
 */
import { styled } from '@mui/material/styles';
import { type Child, chosenAmong } from '../../../core/rules/children';
import type { Announcement } from '../../../core/server/endpoints/announcements';
import type { Attendance, Justification } from '../../../core/server/endpoints/attendance';
import type { ConversationSummary } from '../../../core/server/endpoints/conversations';
import type { PublishedDocument } from '../../../core/server/endpoints/documents';
import type { NotificationRecord } from '../../../core/server/endpoints/notifications';
import { text } from '../../../core/server/readers';
import type { OptionalRead } from '../../exchange/optional_read';
import type { Reload } from '../../exchange/use_page_load';
import { Later } from '../../kit/later';
import { Scroll } from '../../kit/layout';
import { useNavigator } from '../../navigation/navigator';
import { MonthStats } from '../../shared/attendance/month_stats';
import { ChildSelector } from '../../shared/children/child_selector';
import { useLaterNotification } from '../../shared/notifications/use_later_notification';
import type { ParentTab } from '../../shared/parent_space/parent_tabs';
import type { AppState } from '../../state/app_state';
import { DayStatus } from './dashboard/day_status';
import { NewsPanel } from './dashboard/news_panel';
import { OtherChildren } from './dashboard/other_children';
import { RecentDocuments } from './dashboard/recent_documents';
import { WelcomeCard } from './dashboard/welcome_card';
import { withPending } from './justify/justification';
import { JustifyPage } from './justify_page';
import { TodoCard } from './todo_card';

/**
 * The attendance is a plain list, since the page can't do without it. The other reads carry their
 * own problem, so one that fails costs only its own block.
 */
export interface DashboardAnswers {
  /** One for each child whose presences the family may follow. */
  attendance: Attendance[];
  /** All the children, read only where nobody's presences may be followed. */
  others: OptionalRead<Child[]>;
  announcements: OptionalRead<Announcement[]>;
  documents: OptionalRead<PublishedDocument[]>;
  conversations: OptionalRead<ConversationSummary[]>;
  notifications: OptionalRead<NotificationRecord[]>;
}

interface ParentDashboardProps {
  app: AppState;
  answers: DashboardAnswers;
  /** The `studentId` of the chosen child. */
  child?: string;
  onChild: (studentId: string) => void;
  onTab: (tab: ParentTab) => void;
  reload: Reload<DashboardAnswers>;
}

/**
 * The first page of a family on a phone. The first look must tell whether each child is at school and what is to be
 * done this week: everything else comes below.
 */
export function ParentDashboard({ app, answers, child, onChild, onTab, reload }: ParentDashboardProps) {
  const navigator = useNavigator();
  // `news` keeps what is left: announcements, conversations and notifications. `NewsPanel` gets
  // them by spreading, so a field added to `DashboardAnswers` would reach it as well.
  const { attendance, others, documents, ...news } = answers;
  // Without a child found here, the page falls back to `others`, which have no presences to show.
  const shown = chosenAmong(attendance, child);
  useLaterNotification(news.notifications, reload);
  const openPresences = () => onTab(1);
  // Waits until the form is closed. A close without a result leaves the answers alone. Otherwise
  // the justifications are added one after the other: for A and B, `withPending` gets the
  // attendance with A, and then that result with B. The start is `now.attendance`, not the list
  // from when the form was opened, so a read made meanwhile isn't undone.
  const justify = async () => {
    const form = <JustifyPage app={app} kids={attendance} studentId={text(shown?.studentId)} />;
    const sent = await navigator.push<Justification[]>(form);
    if (sent) void reload((now) => ({ ...now, attendance: sent.reduce(withPending, now.attendance) }));
  };
  return (
    <Scroll>
      <WelcomeCard name={app.userName} />
      <Blocks>
        {shown ? (
          <>
            <ChildSelector kids={attendance} selected={shown.studentId} onSelect={onChild} />
            <TodoCard app={app} child={shown} />
            <Later>
              <MonthStats attendance={shown} onPresences={openPresences} />
              <DayStatus attendance={shown} onPresences={openPresences} onJustify={() => void justify()} />
            </Later>
          </>
        ) : (
          <OtherChildren app={app} kids={others} child={child} onChild={onChild} />
        )}
        <Later>
          <NewsPanel app={app} {...news} onMessages={() => onTab(3)} />
          <RecentDocuments app={app} documents={documents} onAll={() => onTab(2)} />
        </Later>
      </Blocks>
    </Scroll>
  );
}

/**
 * `&& > *` repeats the class to outweigh the margin that a panel sets with a single class; with
 * one `&` the order of the styles could decide, and the margin would add to the gap.
 */
const Blocks = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 14,
  marginTop: 16,
  // Panels keep a distance of their own elsewhere.
  '&& > *': { marginBottom: 0 },
});
