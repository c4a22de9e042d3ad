/*
 * Lays out the home of a school's head from answers read beforehand and passed in as `data`. The
 * answers are first reduced to shared facts, from which the shortcuts, the key figures and the
 * cards are then made, so that all of them speak of the same day and period. Each part deals with
 * its own missing answer, which keeps one failed read from emptying the page. Taps leave through
 * `places`, except those on a key figure, which go to `onFigure`.
 */
import Apartment from '@mui/icons-material/Apartment';
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import type { ProposedTask } from '../../../../core/server/endpoints/direction_home';
import { count, objects, text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { ds } from '../../../format/texts';
import { type Kpi, KpiGrid } from '../../../kit/figures/key_figures';
import { Pair } from '../../../kit/layout';
import { MInfo } from '../../../kit/notices';
import { ActivityCard } from '../../../shared/staff_home/activity_card';
import { BarsCard } from '../../../shared/staff_home/bars_card';
import { PeriodCard } from '../../../shared/staff_home/period_card';
import { QuickCard } from '../../../shared/staff_home/quick_card';
import type { AppState } from '../../../state/app_state';
import type { Places } from '../frame/use_places';
import type { SchoolHomeData } from './home_data';
import { onboardingOf } from './onboarding';
import { OnboardingLine } from './onboarding_line';
import { PaymentsCard } from './payments_card';
import { todayLine } from './presence_lines';
import { PresencesCard } from './presences_card';
import { schoolActions } from './school_actions';
import { schoolFacts } from './school_facts';
import { SchoolHero } from './school_hero';
import { schoolKpis } from './school_kpis';
import { SchoolTodo } from './school_todo';

interface SchoolHomeProps {
  app: AppState;
  direction: DirectionSpace;
  data: SchoolHomeData;
  places: Places;
  /** The school's day. */
  today: string;
  /** The bar for phrases and the first steps. */
  top: ReactNode;
  /**
   * Given the whole figure, so the parent can tell by its key which one was tapped.
   */
  onFigure: (figure: Kpi) => void;
}

/** The home of the head of a school. What could not be read is missing alone, and says so. */
export function SchoolHome({ app, direction, data, places, today, top, onFigure }: SchoolHomeProps) {
  // Must come before the shortcuts and the cards, which take their blocks from here rather than
  // from the raw answers; this is where the finance right is applied.
  const facts = schoolFacts(data, app.rights, today);
  const { dashboard, home, enrollment, attendance, finance, period, moment } = facts;
  // Who may not see the figures is told so; any other failure leaves them unknown.
  const problem = data.dashboard.problem === 'refused' ? null : data.dashboard.problem;
  // The enrolment shortcut heads the list whenever the person may write students, so testing the
  // first key below is enough to know whether it is there to highlight.
  const actions = schoolActions(app.rights, facts, places);
  // Turns untyped rows into pairs of name and number, and drops levels without pupils. From 6e
  // with 120 and 5e with 0, only 6e keeps a bar; if none is left, the card isn't drawn.
  const levels = objects<{ name?: unknown; students?: unknown }>(enrollment?.byLevel)
    .map(({ name, students }) => [ds(name), count(students)] as const)
    .filter(([, students]) => students > 0);
  // A refused dashboard has become a null `problem` and no figures, so it ends in the notice of
  // `Figures`; a failure such as a server error shows `Unavailable` instead. The payments card
  // needs both a visible finance block and a net amount due above 0. The presences card gets the
  // same `problem`, and uses the dashboard's own day before falling back to `today`, since the
  // counts belong to the day the dashboard was made for.
  return (
    <>
      <SchoolHero name={app.userName} schoolName={direction.schoolName} facts={facts} />
      {top}
      {data.onboarding.answer && <OnboardingLine {...onboardingOf(data.onboarding.answer)} />}
      {problem ? (
        <Unavailable problem={problem} />
      ) : (
        <Figures items={dashboard ? schoolKpis(dashboard) : []} onTap={onFigure} />
      )}
      <Pair
        leftFlex={5}
        rightFlex={4}
        left={<SchoolTodo data={data} facts={facts} places={places} />}
        right={
          <PeriodCard
            title={text(period?.name) || 'Période'}
            period={period}
            problem={data.years.problem}
            none="Aucune période en cours à cette date."
            moment={moment}
            nextTasks={objects<ProposedTask>(home?.nextTasks)}
            today={today}
            onTask={({ id, label }) => places.intent(id, ds(label))}
          />
        }
      />
      <QuickCard actions={actions} highlight={actions[0]?.key === 'inscrire' ? 'inscrire' : undefined} />
      <Pair
        leftFlex={1}
        rightFlex={1}
        left={
          finance &&
          count(finance.netDue) > 0 && <PaymentsCard finance={finance} onReminders={places.relancer} />
        }
        right={
          <PresencesCard
            attendance={attendance}
            day={text(dashboard?.day) || today}
            line={todayLine(dashboard, attendance)}
            problem={problem}
            onRegister={places.absences}
          />
        }
      />
      <Pair
        leftFlex={2}
        rightFlex={3}
        left={levels.length > 0 && <BarsCard icon={Apartment} title="Élèves par niveau" rows={levels} />}
        right={data.activity.answer && <ActivityCard activity={data.activity.answer} academy={false} />}
      />
    </>
  );
}

/**
 * An empty list is a normal case: the dashboard was refused, or none of its blocks gave a figure.
 * The notice then takes the place of an empty grid.
 */
function Figures({ items, onTap }: { items: readonly Kpi[]; onTap: (figure: Kpi) => void }) {
  if (items.length > 0) return <KpiGrid items={items} onTap={onTap} />;
  return (
    <MInfo kind="info">
      Aucun chiffre du tableau de bord n’est ouvert à votre compte sur cet établissement.
    </MInfo>
  );
}
