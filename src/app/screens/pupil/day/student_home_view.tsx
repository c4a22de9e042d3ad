/*
 * Chooses and draws one of four arrangements of a pupil's home cards. Two questions decide: is
 * there room for a tablet form, and is the school day over. StudentHomeView answers both, builds
 * the card of the word of the day once, and hands it with the day to the chosen layout, which only
 * places cards. Each card then reads what it needs from the same day object, so the layouts hold
 * no state and load nothing.
 */
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useDestinations } from '../../../destinations';
import { Grid, Scroll, TwoCols } from '../../../kit/layout';
import { useIsWide } from '../../../use_is_wide';
import { isUnpublished, studentDayOver } from './derived';
import { GradeList, GradeTiles } from './grade_cards';
import { DayOverBanner, DoneCard, Hello } from './greeting_cards';
import { HomeworkCard } from './homework_card';
import { NewsCard } from './news_card';
import { NextCard } from './next_card';
import { NowCard } from './now_card';
import type { PupilDay } from './pupil_day';
import { Shortcuts } from './shortcuts';
import { TipCard } from './tip_card';
import { TodayCard } from './today_card';
import { TodoCard } from './todo_card';
import { WeekCard } from './week_card';

/** The day of a pupil; once its classes are over, what comes next. */
export function StudentHomeView(day: PupilDay) {
  const { MotDuJourCard } = useDestinations();
  const tablet = useIsWide(600);
  const wide = useIsWide(1000);
  // A timetable that isn't published must not pass for a finished day, so it keeps the day layout
  // even when studentDayOver says yes.
  const over = studentDayOver(day) && !isUnpublished(day);
  // At a width of 800 with classes over, tablet is true and wide is false: TabletOff is drawn,
  // with a side column of 330. At 500 with classes still to come it is PhoneDay.
  const Layout = tablet ? (over ? TabletOff : TabletDay) : over ? PhoneOff : PhoneDay;
  const name = over ? 'student-home-off' : 'student-home-day';
  // The key follows the name, so React builds the content anew when the day turns from under way
  // to over, and keeps no card state across that change.
  return (
    <Scroll>
      <div key={name} data-testid={name}>
        <Layout day={day} wide={wide} word={<MotDuJourCard app={day.app} school />} />
      </div>
    </Scroll>
  );
}

interface LayoutProps {
  day: PupilDay;
  /** There is room for the large forms of the cards. */
  wide: boolean;
  /** The card of the word of the day. */
  word: ReactNode;
}

function PhoneDay({ day, word }: LayoutProps) {
  return (
    <Column>
      {word}
      <NowCard day={day} />
      <TodoCard day={day} />
      <GradeTiles day={day} />
      <NewsCard day={day} />
    </Column>
  );
}

function PhoneOff({ day, word }: LayoutProps) {
  return (
    <Column>
      {word}
      <DayOverBanner day={day} />
      <NextCard day={day} />
      <HomeworkCard day={day} compact />
      <GradeTiles day={day} />
      <NewsCard day={day} />
      <WeekCard day={day} />
      <TipCard day={day} />
    </Column>
  );
}

function TabletDay({ day, wide, word }: LayoutProps) {
  // The tablet form starts at 600 but the columns are told to stack below 700, so the cards must
  // also read well one under the other. Without a published timetable the list of today's classes
  // is left out.
  return (
    <TwoCols
      stackBelow={700}
      sideWidth={wide ? 370 : 330}
      main={
        <>
          <Hello day={day} big={wide} />
          {word}
          <NowCard day={day} big={wide} />
          {!isUnpublished(day) && <TodayCard day={day} />}
        </>
      }
      side={
        <>
          <TodoCard day={day} big />
          <GradeTiles day={day} big />
          <NewsCard day={day} big />
        </>
      }
    />
  );
}

function TabletOff({ day, wide, word }: LayoutProps) {
  return (
    <TwoCols
      stackBelow={700}
      sideWidth={wide ? 400 : 330}
      main={
        <>
          <DayOverBanner day={day} big />
          {word}
          <Shortcuts day={day} />
          <Grid minTile={300} gap={16} most={2}>
            <HomeworkCard day={day} />
            <GradeList day={day} />
          </Grid>
          <WeekCard day={day} />
        </>
      }
      side={
        <>
          <DoneCard day={day} />
          <NextCard day={day} big />
          <NewsCard day={day} big title="Annonces récentes" />
          <TipCard day={day} />
        </>
      }
    />
  );
}

/**
 * With a plain 1fr a column can't get narrower than its content, and one long line would push the
 * page wider than the phone; the minimum of 0 lets the cards shrink and cut their text.
 */
const Column = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14 });
