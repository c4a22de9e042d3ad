/*
 * Arranges the homework page from one child's answers and from the choices in `view`. It keeps
 * none of these choices itself: the tabs, filters and calendar send changes through `onView`, and
 * the new `view` comes back as a prop. The lessons pass through `homeworkLists` once, and the
 * selected tab picks which of the resulting lists is shown and counted. The pieces are built first
 * and then placed in one of two layouts, so both share the same behaviour.
 */
import Assignment from '@mui/icons-material/AssignmentOutlined';
import EventNote from '@mui/icons-material/EventNoteOutlined';
import { styled } from '@mui/material/styles';
import { type RefObject, useDeferredValue, useMemo, useRef } from 'react';
import type { Child } from '../../../core/rules/children';
import { isoDay } from '../../../core/rules/days';
import type { HomeworkLesson } from '../../../core/server/endpoints/homework';
import { objects, text } from '../../../core/server/readers';
import { Card2 } from '../../kit/cards';
import { useShowDetail } from '../../kit/dialogs/detail_frame';
import { PageHead, PageIntro } from '../../kit/headings';
import { Scroll, TwoCols } from '../../kit/layout';
import { Tag } from '../../kit/marks';
import { Callout } from '../../kit/notices';
import { Tabs2 } from '../../kit/pill_tabs';
import { KidPicker } from '../../shared/children/kid_picker';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { useNow } from '../../use_now';
import { CalendarCard } from './calendar_card';
import { homeworkLists, type LessonFilter, subjectsOf } from './homework_lists';
import { LessonDetail } from './lesson_detail';
import { LessonFilters } from './lesson_filters';
import { homeworkTabs, LessonList } from './lesson_list';
import { NextTestCard } from './next_test_card';
import { QuickActions } from './quick_actions';
import type { ChildHomework } from './read_homework';
import { useNamedLesson } from './use_named_lesson';

/** What the person has chosen on the page. */
export interface HomeworkView extends LessonFilter {
  /** The place of the list. */
  tab: number;
  /** The month in place of the list. */
  calendar: boolean;
  /** Null for the school's current one. */
  month: string | null;
  /**
   * Null when none is selected; turning the month resets it.
   */
  day: string | null;
}

interface HomeworkContentProps {
  app: AppState;
  /**
   * True when the reader is the pupil: the wording changes, and the choice of a child and the
   * quick actions are left out.
   */
  pupil: boolean;
  kids: readonly Child[];
  shown: ChildHomework;
  /** The school has just said it. */
  current: boolean;
  named: RefObject<string | null>;
  view: HomeworkView;
  /**
   * Takes only the fields that change, so the owner must merge them into the view it holds.
   */
  onView: (changed: Partial<HomeworkView>) => void;
  onKid: (studentId: string) => void;
}

/** The pieces of the page, arranged for a phone or for a tablet. */
export function HomeworkContent(props: HomeworkContentProps) {
  const { app, pupil, kids, shown, current, named, view, onView, onKid } = props;
  const { studentId, homework, calendar } = shown;
  const tablet = useIsWide(600);
  // Serves when the answer is not current or names no day. With a copy kept from 4 March and
  // opened on the 5th, the copy's own day would still list homework due on the 4th as to do.
  const now = useNow();
  // The school's day, unless it said so on another one.
  const today = (current && text(homework.today)) || isoDay(now);
  // Keeps the same array while the answer is the same; a new one at each render would make the
  // memo of the lists below useless.
  const lessons = useMemo(() => objects<HomeworkLesson>(homework.lessons), [homework]);
  const showDetail = useShowDetail();
  useNamedLesson(named, lessons, current, (lesson) => {
    void showDetail(<LessonDetail {...{ app, lesson, today }} />);
  });

  // What is typed shows before the list follows.
  const query = useDeferredValue(view.query);
  // Taken out of `view` so that the memo depends on the string alone, and a change of tab does not
  // filter again. Unlike the query, it is not deferred.
  const { subject } = view;
  const lists = useMemo(
    () => homeworkLists(lessons, today, { query, subject }),
    [lessons, today, query, subject],
  );
  // `view.tab` must be a valid place in `homeworkTabs`: the `!` checks nothing at run time.
  const tab = homeworkTabs[view.tab]!;
  // Attached only in the tablet layout; on a phone it stays null.
  const listCard = useRef<HTMLDivElement>(null);
  // From the cards below, the list would change out of sight.
  const showLog = () => {
    // This is a position in `homeworkTabs`, so changing the order of the tabs would change what
    // opens here. The filters stay as they are.
    onView({ tab: 2 });
    listCard.current?.scrollIntoView();
  };
  // Counts what the filters let through, not all that the school sent.
  const count = lists[tab.list].length;

  const picker = !pupil && <KidPicker kids={kids} selected={studentId} onChanged={onKid} />;
  // Only the list of what is to do passes its count to its tab; the others pass 0.
  const tabs = (
    <Tabs2
      filled
      items={homeworkTabs.map(({ list, label }) => [label, list === 'todo' ? lists.todo.length : 0])}
      selected={view.tab}
      onSelect={(place) => onView({ tab: place })}
    />
  );
  // The subjects come from all the lessons, not the filtered ones, so choosing one leaves the
  // others on offer.
  const filters = <LessonFilters subjects={subjectsOf(lessons)} view={view} onView={onView} />;
  // Spaces alone are no filter, as the search trims them too. The deferred query is used here so
  // that this agrees with the lists shown.
  const filtered = query.trim() !== '' || subject !== '';
  const list = <LessonList {...{ app, lists, tab, filtered, today, tablet }} />;
  // The month and the day change in one call, as the selected day belongs to the month being left.
  const month = (
    <CalendarCard
      {...{ app, studentId, calendar, today }}
      month={view.month}
      day={view.day}
      onMonth={(to) => onView({ month: to, day: null })}
      onDay={(day) => onView({ day })}
    />
  );
  const nextTest = <NextTestCard calendar={calendar} today={today} />;
  const note = (
    <Callout kind="aide" title="Bon à savoir">
      Le cahier de textes n’enregistre pas les devoirs rendus ni leur note : « Passés » liste les devoirs dont
      la date de remise est échue.
    </Callout>
  );
  const title = pupil ? 'Devoirs' : 'Devoirs et cahier de textes';
  const forPupil = 'Le travail donné par tes enseignants et le cahier de textes de ta classe.';

  // On a phone the calendar takes the place of the list, while a tablet shows both.
  if (!tablet) {
    return (
      <Scroll>
        <PageIntro
          title={title}
          text={pupil ? forPupil : 'Le travail à faire et les séances de la classe de votre enfant.'}
        />
        {picker}
        <Pieces>
          {nextTest}
          {tabs}
          {filters}
          {view.calendar ? month : list}
          {note}
        </Pieces>
      </Scroll>
    );
  }
  // Opening the calendar moves it from the side column to the main one, above the list. The two
  // conditions on `view.calendar` are opposites, so it stands in one place at a time.
  return (
    <Scroll padding="16px 24px 28px">
      <TwoCols
        sideWidth={360}
        stackBelow={1150}
        main={
          <>
            <PageHead
              icon={EventNote}
              title={title}
              subtitle={
                pupil
                  ? forPupil
                  : 'Consultez les devoirs à faire et passés, ainsi que le cahier de textes de vos enfants.'
              }
            />
            {pupil ? (
              tabs
            ) : (
              <Card2>
                {picker}
                {tabs}
              </Card2>
            )}
            {filters}
            {view.calendar && month}
            <div ref={listCard}>
              <Card2
                icon={Assignment}
                title={tab.title}
                trailing={count > 0 && <Tag label={`${count}`} kind={tab.list === 'todo' ? 'danger' : ''} />}
              >
                {list}
              </Card2>
            </div>
            {note}
          </>
        }
        side={
          <>
            {!view.calendar && month}
            {nextTest}
            {!pupil && <QuickActions app={app} onLog={showLog} />}
          </>
        }
      />
    </Scroll>
  );
}

/**
 * The zero minimum lets the column be narrower than its widest piece; a plain `1fr` would grow
 * with it.
 */
const Pieces = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 12 });
