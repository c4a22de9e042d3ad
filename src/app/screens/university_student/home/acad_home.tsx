/*
 * Loads the student's portal summary for the current day and lays it out as a dashboard. AcadHome
 * follows the clock and gives the loaded record to Dashboard, which works out the lesson of now
 * and the next one, builds the cards and arranges them in two columns on a wide screen or in one
 * ordered column on a phone. The cards take their part of the record as it came and read it
 * themselves; a tap goes back through open.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Home from '@mui/icons-material/HomeOutlined';
import { isoDay } from '../../../../core/rules/days';
import { type PortalHome, portalHome } from '../../../../core/server/endpoints/portal_studies';
import { isObject, text } from '../../../../core/server/readers';
import { useDestinations } from '../../../destinations';
import { Online } from '../../../exchange/load_frame';
import { longDay } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { PageHead } from '../../../kit/headings';
import { Scroll, TwoCols } from '../../../kit/layout';
import { lessonsOf, nowAndNext } from '../../../shared/timetable/lessons';
import type { AppState } from '../../../state/app_state';
import { PRIMARY } from '../../../theme/palette';
import { useIsWide } from '../../../use_is_wide';
import { useNow } from '../../../use_now';
import type { StudentSection } from '../sections';
import { CreditsCard } from './dashboard/credits_card';
import { FeesCard } from './dashboard/fees_card';
import { Hero } from './dashboard/hero';
import { StepsCard } from './dashboard/steps_card';
import { TodoCard } from './dashboard/todo_card';
import { UpcomingCard } from './dashboard/upcoming_card';

interface AcadHomeProps {
  app: AppState;
  /** Leads to another place of the space. */
  open: (section: StudentSection) => void;
}

/** The day and the year of a student. It follows the hour, and reads again on another day. */
export function AcadHome({ app, open }: AcadHomeProps) {
  const now = useNow();
  return (
    <Online app={app} title="Accueil" choice={isoDay(now)} load={portalHome}>
      {(home, _, current) => <Dashboard {...{ app, open, home, now }} sure={current} />}
    </Online>
  );
}

interface DashboardProps extends AcadHomeProps {
  home: PortalHome;
  now: Date;
  /** The school has just said it. */
  sure: boolean;
}

function Dashboard({ app, open, home, now, sure }: DashboardProps) {
  const tablet = useIsWide(600);
  const { MotDuJourCard } = useDestinations();
  // A copy of another day says nothing of this one. The school's own day may begin before the phone's.
  const known = sure || text(home.today) === isoDay(now);
  // The lessons are worked out even from a copy of another day. The hero then gets null for the
  // list and tests that first, so current and next from such a copy are not shown.
  const lessons = lessonsOf({ sessions: home.sessions });
  const { current, next } = nowAndNext(lessons, now);
  // True when the day is unknown as well as when nothing is left of it. With one lesson from 08:00
  // to 10:00, it is false at 09:00 and true at 11:00.
  const over = !known || (!current && !next);

  // The cards travel in arrays, so they carry keys by which React can tell them apart when their
  // order changes.
  const word = <MotDuJourCard key="word" app={app} school={false} />;
  const hero = (
    <Hero
      key="hero"
      lessons={known ? lessons : null}
      current={current}
      next={next}
      onTap={() => open('edt')}
    />
  );
  const todo = <TodoCard key="todo" tasks={home.tasks} open={open} />;
  const steps = <StepsCard key="steps" steps={home.steps} />;
  const credits = <CreditsCard key="credits" credits={home.credits} onAll={() => open('notes')} />;
  const upcoming = <UpcomingCard key="upcoming" upcoming={home.upcoming} />;
  const fees = <FeesCard key="fees" fees={home.fees} onAll={() => open('frais')} />;
  if (tablet) {
    return (
      <Scroll>
        <Head home={home} />
        <TwoCols
          sideWidth={380}
          stackBelow={700}
          main={[word, hero, upcoming, credits]}
          side={[todo, steps, fees]}
        />
      </Scroll>
    );
  }
  const week = (
    <div key="week" style={{ display: 'grid' }}>
      <MBtn
        icon={CalendarMonth}
        color={PRIMARY}
        label="Voir l’emploi du temps"
        onTap={() => open('edt')}
        data-testid="acad-week"
      />
    </div>
  );
  // With no lesson to go to, the deadlines move up to fourth place and the button to the timetable
  // closes the column. Otherwise the deadlines come last and the button is left out.
  const order = over
    ? [word, hero, todo, upcoming, steps, fees, credits, week]
    : [word, hero, todo, steps, fees, credits, upcoming];
  return (
    <Scroll>
      <TwoCols main={order} />
    </Scroll>
  );
}

function Head({ home: { firstNames, today, registration } }: { home: PortalHome }) {
  // Splitting an empty text gives one empty string, so firstName is never undefined. "Marie Anne"
  // gives "Marie".
  const [firstName] = text(firstNames).split(' ');
  const level = isObject<{ levelLabel?: unknown; programName?: unknown }>(registration)
    ? `${text(registration.levelLabel)} ${text(registration.programName)}`
    : '';
  return (
    <PageHead icon={Home} title={`Bonjour, ${firstName}`} subtitle={joined(longDay(text(today)), level)} />
  );
}
