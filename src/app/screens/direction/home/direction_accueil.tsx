import type { ReactNode } from 'react';
import { isoDay } from '../../../../core/rules/days';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { text } from '../../../../core/server/readers';
import { useDestinations } from '../../../destinations';
import { showOnComputer } from '../../../kit/dialogs/on_computer';
import { DScroll } from '../../../kit/direction_page';
import type { Kpi } from '../../../kit/figures/key_figures';
import { FirstStepsCard } from '../../../kit/first_steps/first_steps_card';
import { Online } from '../../../kit/load_frame';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { AbsencesPage } from '../absences/absences_page';
import { ControlePage } from '../check/controle_page';
import { IntentionsPage } from '../intentions/intentions_page';
import { StudentsPage } from '../people/students_page';
import { RelancePage } from '../reminders/relance_page';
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
  const { UeValidationPage } = useDestinations();
  const given = { app, direction };
  const university = direction.edition === 'ACADEMY';
  const open = (page: ReactNode) => void navigator.push(page);

  const openFigure = ({ key, label }: Kpi) => {
    if (key === 'absences' || key === 'presences') return open(<AbsencesPage {...given} />);
    if (key === 'frais' && !university) return open(<RelancePage {...given} />);
    if (key === 'ue') return open(<UeValidationPage {...given} />);
    if (key === 'etudiants' && university) return open(<StudentsPage {...given} />);
    void showOnComputer(navigator, label, {
      sub: 'Le détail se consulte sur le tableau de bord, sur ordinateur.',
    });
  };
  /** What both homes begin with. */
  const top = (home: SchoolHomeData['home']) => (
    <>
      <AskBar onTap={() => open(<IntentionsPage {...given} home={home} />)} />
      <FirstStepsCard
        app={app}
        schoolId={direction.schoolId}
        shortcuts={{
          controle: () => open(<ControlePage app={app} schoolId={direction.schoolId} />),
          absences: () => open(<AbsencesPage {...given} />),
          impayes: () => open(<RelancePage {...given} />),
          ...(university && { ue: () => open(<UeValidationPage {...given} />) }),
        }}
      />
    </>
  );
  const shared = (home: SchoolHomeData['home']) => ({
    ...given,
    today: text(home.answer?.today) || isoDay(new Date()),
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
