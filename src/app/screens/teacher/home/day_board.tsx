import { styled } from '@mui/material/styles';
import { useDeferredValue, useRef } from 'react';
import { isoDay } from '../../../../core/rules/days';
import type { LocalClass } from '../../../../core/sync/reference_items';
import { useDestinations } from '../../../destinations';
import { PullToRefresh } from '../../../exchange/pull_to_refresh';
import { Scroll } from '../../../kit/layout';
import { useNavigator } from '../../../navigation/navigator';
import { FirstStepsCard } from '../../../shared/first_steps/first_steps_card';
import type { AppState } from '../../../state/app_state';
import { useNow } from '../../../use_now';
import { TeacherFollowUpPanel } from '../follow_up/follow_up_panel';
import { RollScreen } from '../roll/roll_screen';
import type { SharedBoard } from './board/use_teacher_board';
import { ClassesCard } from './cards/classes_card';
import { Greeting } from './cards/greeting';
import { NowCard } from './cards/now_card';
import { PeriodLine } from './cards/period_line';
import { RollsToday } from './cards/rolls_today';
import { WeekCard } from './cards/week_card';
import { NoLists } from './no_lists';
import { TAB } from './tabs';
import { listsTellOf, rollsOf } from './today_rolls';

interface DayBoardProps {
  app: AppState;
  shared: SharedBoard;
  /** Whether it is the person's own space, whose first steps are told here. */
  ownSpace: boolean;
  /** With a Monday, to that week. */
  onTab: (tab: number, monday?: string) => void;
}

/**
 * What a teacher sees first: the class under way and what is to be done, then the rest. All that a roll call needs is
 * read from the device while this is drawn; only the timetable comes from the school.
 */
export function DayBoard({ app, shared, ownSpace, onTab }: DayBoardProps) {
  const navigator = useNavigator();
  const { TeacherStudentsPage } = useDestinations();
  const { board, reloadedAt, refresh } = shared;
  // The roll calls can be touched before what lies below them is drawn.
  const painted = useDeferredValue(true, false);
  const classes = app.referenceStore?.classes ?? [];
  const now = useNow();
  const today = isoDay(now);
  const rolls = rollsOf(classes, today);
  const openRoll = (schoolClass: LocalClass, slot?: string) =>
    void navigator.push(<RollScreen app={app} schoolClass={schoolClass} slot={slot} />);
  const rollCalls = useRef<HTMLDivElement>(null);
  const openLessons = () => onTab(TAB.cahier);
  const openWeek = () => onTab(TAB.semaine);
  const openGrades = () => onTab(TAB.notes);

  const nowCard = (
    <NowCard
      app={app}
      shared={shared}
      now={now}
      classes={classes}
      onRoll={openRoll}
      onLessons={openLessons}
      onWeek={openWeek}
      below={
        <div ref={rollCalls}>
          <RollsToday
            {...{ app, today, rolls }}
            known={listsTellOf(today, classes, app.referenceStore?.updatedAt ?? null)}
            onRoll={({ schoolClass, slot }) => openRoll(schoolClass, slot)}
          />
        </div>
      }
    />
  );
  const followUp = <TeacherFollowUpPanel app={app} reloadedAt={reloadedAt} />;
  const top = (
    <Top>
      {ownSpace && (
        <FirstStepsCard
          app={app}
          shortcuts={{
            semaine: openWeek,
            cahier: openLessons,
            notes: openGrades,
            appel: () => rollCalls.current?.scrollIntoView({ block: 'center' }),
          }}
        />
      )}
      <Greeting {...{ app, today, classes }} period={board?.period?.name} />
    </Top>
  );
  const week = <WeekCard board={board} onDetail={(monday) => onTab(TAB.semaine, monday)} />;
  const period = <PeriodLine board={board} />;

  if (classes.length === 0) {
    return (
      <Scroll padding={PADDING}>
        {top}
        <NoLists app={app} onRefresh={refresh} />
        {nowCard}
        {painted && followUp}
        {week}
        {period}
      </Scroll>
    );
  }
  return (
    <PullToRefresh onRefresh={refresh}>
      <Scroll padding={PADDING}>
        {top}
        <Cards data-lecturer={app.academyTeacher || undefined}>
          <div style={{ gridArea: 'now' }}>{nowCard}</div>
          {painted && (
            <>
              <div style={{ gridArea: 'todo' }}>{followUp}</div>
              <div style={{ gridArea: 'week' }}>{week}</div>
              <div style={{ gridArea: 'classes' }}>
                <ClassesCard
                  {...{ app, classes, board }}
                  onRoll={openRoll}
                  onPupils={({ id }) => void navigator.push(<TeacherStudentsPage app={app} classId={id} />)}
                  onLessons={openLessons}
                  onGrades={openGrades}
                />
              </div>
            </>
          )}
        </Cards>
        {painted && period}
      </Scroll>
    </PullToRefresh>
  );
}

const PADDING = '12px 16px 24px';

const Top = styled('div')({ marginBottom: 12 });

/**
 * One under the other; where there is room, what is to be done stands beside the classes. A lecturer, who has little or
 * nothing to do here, has the classes under it.
 */
const Cards = styled('div')({
  '@media (min-width: 900px)': {
    display: 'grid',
    gridTemplate: `
      "now todo" auto
      "classes todo" 1fr
      "week week" auto / minmax(0, 1fr) minmax(0, 1fr)`,
    columnGap: 14,
    '&[data-lecturer]': { gridTemplateAreas: '"now todo" "now classes" "week week"' },
  },
});
