/*
 * Lays out the home of a university for the profile of the person, out of one bundle of reads.
 * `AcademyHome` derives the facts once, and the greeting, the list of tasks, the cards and the
 * quick actions draw on them, so they agree with one another. The key figures start from the raw
 * reads instead, because they have to say why a figure is unknown. The offer, fees, departments
 * and procedures cards are left out when their data is missing, while the list of tasks and the
 * period card stay and are given the problem.
 */
import Apartment from '@mui/icons-material/Apartment';
import School from '@mui/icons-material/SchoolOutlined';
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import type { ProposedTask } from '../../../../core/server/endpoints/direction_home';
import { objects } from '../../../../core/server/readers';
import { useAnswerTime } from '../../../exchange/load_frame';
import { ds } from '../../../format/texts';
import { type Kpi, KpiGrid } from '../../../kit/figures/key_figures';
import { Pair } from '../../../kit/layout';
import { ActivityCard } from '../../../shared/staff_home/activity_card';
import { BarsCard } from '../../../shared/staff_home/bars_card';
import { greetingName, HeroChip, HomeHero } from '../../../shared/staff_home/home_hero';
import { PeriodCard } from '../../../shared/staff_home/period_card';
import { QuickCard } from '../../../shared/staff_home/quick_card';
import type { AppState } from '../../../state/app_state';
import type { Places } from '../frame/use_places';
import type { AcademyHomeData } from '../home/home_data';
import { academyActions } from './academy_actions';
import { academyFacts, componentRows, levelRows } from './academy_data';
import { doyenKpis, presidenceKpis } from './academy_kpis';
import { AcademyTodo } from './academy_todo';
import { DepartmentsCard } from './cards/departments_card';
import { FeesCard } from './cards/fees_card';
import { OfferCard } from './cards/offer_card';
import { ProceduresCard } from './cards/procedures_card';
import { heroWords } from './hero_words';
import { scolariteKpis } from './student_kpis';

interface AcademyHomeProps {
  app: AppState;
  direction: DirectionSpace;
  /**
   * Holds one read for each subject, with its own answer and problem, so that a refusal of one
   * leaves the others usable.
   */
  data: AcademyHomeData;
  /**
   * Where taps lead: the list of tasks, the quick actions and the next tasks of the period all go
   * through it.
   */
  places: Places;
  /** The school's day. */
  today: string;
  /** The bar for phrases and the first steps. */
  top: ReactNode;
  /**
   * Gets the whole figure that was tapped; what happens then is up to the caller.
   */
  onFigure: (figure: Kpi) => void;
}

/** The home of who runs a university: its presidency, a dean, the registrar's office. */
export function AcademyHome({ app, direction, data, places, today, top, onFigure }: AcademyHomeProps) {
  const facts = academyFacts(data, today);
  const { overview, scolarite, finances, breakdown, year, period, moment } = facts;
  const { profile } = direction;
  // The time is always passed, but the tests of `heroWords` expect it in the line only once a read
  // has been answered.
  const { line, chips } = heroWords(direction, facts, useAnswerTime());
  // Built once because both layouts at the bottom place it on their right side. Without an answer
  // it is empty, and that side gets nothing.
  const activity = data.activity.answer && <ActivityCard activity={data.activity.answer} academy />;
  // The offer card of a presidency and the departments card of a dean take the same props.
  // `breakdown` may be null here, and the cards then write no number of students.
  const offer = { units: facts.units, programmes: facts.programmes, breakdown };
  // These rows hide their card when there are none. The markup compares the length with zero,
  // since React would print a bare `0` as text.
  const components = componentRows(facts);
  const levels = levelRows(facts);
  return (
    <>
      <HomeHero name={greetingName(app.userName)} line={line}>
        {chips.map((chip) => (
          <HeroChip key={chip}>{chip}</HeroChip>
        ))}
      </HomeHero>
      {top}
      <KpiGrid items={figures[profile](data)} onTap={onFigure} />
      <Pair
        leftFlex={5}
        rightFlex={4}
        left={<AcademyTodo profile={profile} rights={app.rights} data={data} facts={facts} places={places} />}
        right={
          profile === 'SCOLARITE' ? (
            scolarite && <ProceduresCard scolarite={scolarite} moment={moment} today={today} />
          ) : (
            <PeriodCard
              title={ds(period?.name) || (year ? `Année ${ds(year.label)}` : 'Période')}
              period={period}
              problem={data.years.problem}
              none={
                year
                  ? 'Aucune période en cours à cette date (découpage de l’année).'
                  : 'Aucune année universitaire ouverte.'
              }
              moment={moment}
              nextTasks={objects<ProposedTask>(data.home.answer?.nextTasks)}
              today={today}
              onTask={({ id, label }) => places.intent(id, ds(label))}
            />
          )
        }
      />
      {profile === 'DOYEN' && overview && <DepartmentsCard {...offer} />}
      <QuickCard
        actions={academyActions(profile, app.rights, facts, places)}
        highlight={profile === 'SCOLARITE' ? 'inscrire' : 'maquettes'}
      />
      {profile === 'PRESIDENCE' ? (
        <>
          <Pair
            leftFlex={1}
            rightFlex={1}
            left={overview && <OfferCard {...offer} />}
            right={finances && <FeesCard finances={finances} />}
          />
          <Pair
            leftFlex={1}
            rightFlex={1}
            left={
              components.length > 0 && (
                <BarsCard
                  icon={Apartment}
                  title="Étudiants par composante"
                  rows={components}
                  labelWidth={120}
                  data-testid="bloc-composantes"
                />
              )
            }
            right={activity}
          />
        </>
      ) : (
        <Pair
          leftFlex={2}
          rightFlex={3}
          left={levels.length > 0 && <BarsCard icon={School} title="Étudiants par niveau" rows={levels} />}
          right={activity}
        />
      )}
    </>
  );
}

/**
 * A record over the whole profile type: a new profile does not compile until its figures are
 * chosen. It may stand below the component because it is read at render time, when the module has
 * finished loading.
 */
const figures: Record<DirectionSpace['profile'], (data: AcademyHomeData) => Kpi[]> = {
  DIRECTION: presidenceKpis,
  PRESIDENCE: presidenceKpis,
  DOYEN: doyenKpis,
  // The other builders pick their reads out of the bundle themselves; this one takes a single read
  // and needs it handed over.
  SCOLARITE: ({ scolarite }) => scolariteKpis(scolarite),
};
