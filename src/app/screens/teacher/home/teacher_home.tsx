/*
 * Draws the teacher's home as a frame of tabs, with a header and a sync bar above the one page
 * that is selected. The tab number and an optional Monday sit together in one state; `open` sets
 * them, and goes both to the tab bar and to the day board, which can thus lead to another tab. The
 * board hook runs here rather than in the page, so what it holds stays when the tab changes.
 */
import { styled } from '@mui/material/styles';
import { type ReactNode, useState } from 'react';
import { useDestinations } from '../../../destinations';
import { PageBody } from '../../../kit/page_frame';
import { SyncBar } from '../../../shared/sync/sync_bar';
import { TabFrame } from '../../../shared/tab_frame';
import type { AppState } from '../../../state/app_state';
import { useObservable } from '../../../use_observable';
import { useTeacherBoard } from './board/use_teacher_board';
import { DayBoard } from './day_board';
import { MoreMenu } from './more_menu';
import { OpenedHome } from './opened_home';
import { TAB, teacherTabs } from './tabs';
import { TeacherHeader } from './teacher_header';

/**
 * The home of a teacher. A tab that is left goes, and starts afresh when it comes back. Another space that opens it gives
 * it a `title`.
 */
export function TeacherHome({ app, title }: { app: AppState; title?: string }) {
  const { teacherEdition, academyTeacher } = useObservable(app);
  const { TeacherWeekView, TeacherLessonsView, TeacherEvaluationsView, AcadNotesView } = useDestinations();
  // The university keeps the grades of its lecturers apart.
  const GradesView = academyTeacher ? AcadNotesView : TeacherEvaluationsView;
  const shared = useTeacherBoard(app);
  const [{ tab, monday }, setShown] = useState<{ tab: number; monday?: string }>({ tab: TAB.accueil });
  // Without a `monday`, the one of an earlier call is dropped, since the whole state is replaced.
  const open = (tab: number, monday?: string) => setShown({ tab, monday });
  // The place in this list is the tab number that `pages[tab]` reads, so the order has to follow
  // the values of `TAB`.
  const pages: ReactNode[] = [
    <DayBoard key={TAB.accueil} {...{ app, shared }} ownSpace={title === undefined} onTab={open} />,
    <TeacherWeekView key={TAB.semaine} app={app} monday={monday} />,
    <TeacherLessonsView key={TAB.cahier} app={app} />,
    <GradesView key={TAB.notes} app={app} />,
    <MoreMenu key={TAB.plus} app={app} />,
  ];
  const home = (
    <TabFrame tabs={teacherTabs(teacherEdition)} selected={tab} onSelect={open}>
      <TeacherHeader app={app} />
      <SyncBar app={app} />
      <PageBody key={tab}>
        <Middle>{pages[tab]}</Middle>
      </PageBody>
    </TabFrame>
  );
  // An empty title still counts as given: the test is for undefined alone.
  return title === undefined ? home : <OpenedHome title={title}>{home}</OpenedHome>;
}

const Middle = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 1000,
  margin: '0 auto',
});
