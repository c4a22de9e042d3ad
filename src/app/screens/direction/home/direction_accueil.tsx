/*
 * Builds the screen a head lands on, for a school or for a university according to the edition of
 * the space. `Online` runs the loader of that edition, and the matching home is then drawn from
 * its data inside a `DScroll`. Both homes receive the same shared props, built from the `home`
 * part of what was loaded. Taps on figures go through `openFigure` to the actions of `usePlaces`,
 * while the ask bar pushes the intentions page with the `home` already read.
 */
import { isoDay } from '../../../../core/rules/days';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { text } from '../../../../core/server/readers';
import { schoolClock } from '../../../../core/server/school_clock';
import { Online } from '../../../exchange/load_frame';
import type { Kpi } from '../../../kit/figures/key_figures';
import { useNavigator } from '../../../navigation/navigator';
import { DScroll } from '../../../shared/direction_page';
import { FirstStepsCard } from '../../../shared/first_steps/first_steps_card';
import type { AppState } from '../../../state/app_state';
import { usePlaces } from '../frame/use_places';
import { IntentionsPage } from '../intentions/intentions_page';
import { AcademyHome } from '../university/academy_home';
import { AskBar } from './ask_bar';
import type { AcademyHomeData, SchoolHomeData } from './home_data';
import { loadAcademyHome, loadSchoolHome } from './home_load';
import { SchoolHome } from './school_home';

interface DirectionAccueilProps {
  app: AppState;
  direction: DirectionSpace;
}

/** Where the establishment stands, and what waits for its head. */
export function DirectionAccueil({ app, direction }: DirectionAccueilProps) {
  const navigator = useNavigator();
  const places = usePlaces(app, direction);
  const given = { app, direction };
  const university = direction.edition === 'ACADEMY';

  // A key that has no page in this edition falls through to the last line: `frais` in a
  // university, or `etudiants` in a school, gives the message with the figure's label instead of
  // opening a page. A new figure does the same until it has a case here.
  const openFigure = ({ key, label }: Kpi) => {
    if (key === 'absences' || key === 'presences') return places.absences();
    if (key === 'frais' && !university) return places.relancer();
    if (key === 'ue') return places.validerUe();
    if (key === 'etudiants' && university) return places.students();
    places.countedOnComputer(label, 'Le détail se consulte sur le tableau de bord, sur ordinateur.');
  };
  /** What both homes begin with. */
  const top = (home: SchoolHomeData['home']) => (
    <>
      <AskBar onTap={() => void navigator.push(<IntentionsPage {...given} home={home} />)} />
      {/* The card brings the space below it. */}
      <div style={{ marginBottom: -10 }}>
        <FirstStepsCard
          app={app}
          schoolId={direction.schoolId}
          shortcuts={{
            controle: places.controle,
            absences: places.absences,
            impayes: places.relancer,
            ...(university && { ue: places.validerUe }),
          }}
        />
      </div>
    </>
  );
  // The day given by the school comes first; `schoolClock` stands in when the `home` read has no
  // answer or no day, so the home has a date even then.
  const shared = (home: SchoolHomeData['home']) => ({
    ...given,
    places,
    today: text(home.answer?.today) || isoDay(schoolClock.now()),
    top: top(home),
    onFigure: openFigure,
  });
  return university ? (
    <Online<AcademyHomeData>
      app={app}
      title="Accueil de la direction"
      load={(api) => loadAcademyHome(api, direction, app.rights)}
    >
      {(data) => (
        <DScroll>
          <AcademyHome {...shared(data.home)} data={data} />
        </DScroll>
      )}
    </Online>
  ) : (
    <Online<SchoolHomeData>
      app={app}
      title="Accueil de la direction"
      load={(api) => loadSchoolHome(api, direction, app.rights)}
    >
      {(data) => (
        <DScroll>
          <SchoolHome {...shared(data.home)} data={data} />
        </DScroll>
      )}
    </Online>
  );
}
