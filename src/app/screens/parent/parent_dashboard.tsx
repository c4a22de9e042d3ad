import { styled } from '@mui/material/styles';
import { type JsonObject, text } from '../../../core/server/readers';
import { MonthStats } from '../../kit/attendance/month_stats';
import { Panel } from '../../kit/cards';
import { ChildSelector } from '../../kit/children/child_selector';
import { Scroll } from '../../kit/layout';
import type { ParentTab } from '../../kit/parent_tabs';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { PK } from '../../theme/palette';
import { DayStatus } from './day_status';
import { JustifyPage } from './justify_absence';
import { NewsPanel } from './news_panel';
import { RecentDocuments } from './recent_documents';
import { TodoCard } from './todo_card';
import { WelcomeCard } from './welcome_card';

export interface DashboardAnswers {
  /** One for each child whose presences the family may follow. */
  attendance: JsonObject[];
  announcements: JsonObject[];
  documents: JsonObject[];
  conversations: JsonObject[];
  notifications: JsonObject[];
}

interface ParentDashboardProps {
  app: AppState;
  answers: DashboardAnswers;
  /** The place of the chosen child. */
  child: number;
  onChild: (place: number) => void;
  onTab: (tab: ParentTab) => void;
}

/** The first page of a family on a phone: how the school day is going, what is to be done, what is new. */
export function ParentDashboard({ app, answers, child, onChild, onTab }: ParentDashboardProps) {
  const navigator = useNavigator();
  const { attendance, documents, ...news } = answers;
  const place = Math.max(0, Math.min(child, attendance.length - 1));
  const shown = attendance[place];
  const justify = () =>
    void navigator.push(<JustifyPage app={app} kids={attendance} studentId={text(shown?.studentId)} />);
  return (
    <Scroll>
      <WelcomeCard name={app.userName} />
      {shown ? (
        <Blocks>
          <ChildSelector kids={attendance} selected={place} onSelect={onChild} />
          <MonthStats attendance={shown} onPresences={() => onTab(1)} />
          <DayStatus attendance={shown} onPresences={() => onTab(1)} onJustify={justify} />
          <TodoCard app={app} child={shown} />
        </Blocks>
      ) : (
        <Panel sx={{ color: PK.body }}>
          Aucun enfant rattaché à votre compte pour le moment. L’établissement vous en informera.
        </Panel>
      )}
      <NewsPanel app={app} {...news} onMessages={() => onTab(3)} />
      <RecentDocuments app={app} documents={documents} onAll={() => onTab(2)} />
    </Scroll>
  );
}

const Blocks = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 14,
  margin: '16px 0 14px',
  // A panel keeps its distance by itself elsewhere.
  '& > *': { marginBottom: 0 },
});
