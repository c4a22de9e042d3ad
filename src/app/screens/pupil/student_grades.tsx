/*
 * Shows the grades of a pupil for one period, with averages taken from the report card of that
 * period. The frame loads all answers together; periodView then picks what belongs to the chosen
 * period, so changing tab only draws again and asks the server nothing here. Each load goes down
 * with its reload function, which the report card blocks receive to bring the answers up to date.
 */
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { GradingPeriod, SubjectResult } from '../../../core/server/endpoints/grades';
import { numberOrNull, objects, text } from '../../../core/server/readers';
import { Online } from '../../exchange/load_frame';
import type { Reload } from '../../exchange/use_page_load';
import { ds } from '../../format/texts';
import { Panel } from '../../kit/cards';
import { Scroll, TwoCols } from '../../kit/layout';
import { LongList } from '../../kit/long_list';
import { Nothing } from '../../kit/notices';
import { Tabs2 } from '../../kit/pill_tabs';
import type { AppState } from '../../state/app_state';
import { useIsWide } from '../../use_is_wide';
import { AdviceCard } from './grades/advice_card';
import { Banner } from './grades/banner';
import { GeneralAverage } from './grades/general_average';
import { LastReportCard } from './grades/last_report_card';
import { type PupilGrades, periodView, readGrades } from './grades/pupil_grades';
import { ReportCards } from './grades/report_cards';
import { SubjectCard } from './grades/subject_card';

/** The validated grades of the pupil, one period at a time, its report cards and how to improve. */
export function StudentGrades({ app }: { app: AppState }) {
  // Kept outside the loading frame, so that a reload doesn't lose the chosen period. It is null
  // until the pupil picks a tab, and periodView then settles which period to show.
  const [chosen, setChosen] = useState<string | null>(null);
  return (
    <Online app={app} title="Notes" load={readGrades}>
      {(answers, reload) => (
        <Content app={app} answers={answers} reload={reload} chosen={chosen} onPeriod={setChosen} />
      )}
    </Online>
  );
}

interface ContentProps {
  app: AppState;
  answers: PupilGrades;
  reload: Reload<PupilGrades>;
  chosen: string | null;
  onPeriod: (id: string) => void;
}

function Content({ app, answers, reload, chosen, onPeriod }: ContentProps) {
  const [tablet, large] = [useIsWide(600), useIsWide(1000)];
  const { sex, summary } = answers;
  // The id comes from periodView and not from the choice, which may be null; the selected tab and
  // the list below rely on it.
  const { id, name, subjects, reportCard } = periodView(answers, chosen);
  const periods = objects<GradingPeriod>(answers.grades.periods);
  // Grades and report card are matched by subject name, so the two must spell it alike. A subject
  // without a result gets undefined from the map, which numberOrNull receives below.
  const averages = new Map(
    objects<SubjectResult>(reportCard.subjects).map((result) => [text(result.name), result.average]),
  );

  // Tabs appear from two periods up. They work by position, so the items, the selected place and
  // the choice must all come from the same periods array in the same order.
  const period = (
    <>
      <Banner sex={sex} height={large ? 200 : tablet ? 150 : 96} />
      {periods.length > 1 && (
        <Tabs2
          filled
          items={periods.map((one) => [text(one.name), 0])}
          selected={periods.findIndex((one) => ds(one.id) === id)}
          onSelect={(place) => onPeriod(ds(periods[place]!.id))}
        />
      )}
      <GeneralAverage average={reportCard.average} period={name} />
    </>
  );
  const grades = (
    <>
      {subjects.length === 0 && (
        <Panel sx={{ margin: 0 }}>
          <Nothing>
            Aucune note validée pour cette période. Seules les notes validées par l’établissement
            apparaissent.
          </Nothing>
        </Panel>
      )}
      <LongList of={id} items={subjects} first={3}>
        {(own) => (
          <SubjectCard
            key={own.subject}
            {...own}
            average={numberOrNull(averages.get(own.subject))}
            wide={tablet}
          />
        )}
      </LongList>
    </>
  );
  // Stands apart from the other report cards because its place changes: before the grades on a
  // phone, at the head of the side column on a tablet.
  const newest = <LastReportCard app={app} reload={reload} summary={summary} />;
  const others = (
    <>
      <ReportCards app={app} reload={reload} summary={summary} />
      <AdviceCard summary={summary.answer} />
    </>
  );

  if (!tablet) {
    return (
      <Scroll>
        <Blocks>
          {period}
          {newest}
          {grades}
          {others}
        </Blocks>
      </Scroll>
    );
  }
  return (
    <Scroll padding="14px 24px 24px">
      <TwoCols
        sideWidth={large ? 360 : 330}
        stackBelow={700}
        main={
          <>
            {period}
            {grades}
          </>
        }
        side={
          <>
            {newest}
            {others}
          </>
        }
      />
    </Scroll>
  );
}

/**
 * The minimum of 0 lets the single column shrink below the natural width of its content, which
 * would otherwise widen the page.
 */
const Blocks = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 14 });
