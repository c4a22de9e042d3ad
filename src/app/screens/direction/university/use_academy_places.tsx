/*
 * Gathers the ways out of a university's home into one object of functions that a screen can call
 * on a tap. Full pages are pushed on the navigator, reminders open as sheets, and work meant for a
 * computer opens a dialog. As a hook that calls other hooks, it must run unconditionally while a
 * component renders.
 */
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { useDestinations } from '../../../destinations';
import { showOnComputer } from '../../../kit/dialogs/on_computer';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { ControlePage } from '../check/controle_page';
import { StudentsPage } from '../people/students_page';
import { type LateDepartment, RelanceResponsable, RelanceSeances } from '../reminders/relance_sheet';

export type AcademyPlaces = ReturnType<typeof useAcademyPlaces>;

/** Where the home of a university leads, each place as what opens it. */
export function useAcademyPlaces(app: AppState, direction: DirectionSpace) {
  const navigator = useNavigator();
  const { UeValidationPage, QuiEnseigneQuoiPage } = useDestinations();
  const given = { app, direction };
  // Returns a handler, so nothing is pushed during rendering. The page element itself is created
  // at once, with the app and direction of that render.
  const opens = (page: ReactNode) => () => void navigator.push(page);
  return {
    students: opens(<StudentsPage {...given} />),
    ue: opens(<UeValidationPage {...given} />),
    teachings: opens(<QuiEnseigneQuoiPage {...given} />),
    controle: opens(<ControlePage app={app} schoolId={direction.schoolId} />),
    // The reminders are built only when called, because the programme or the departments are known
    // only then.
    remindHead: (programId: string, label: string) =>
      void navigator.sheet(<RelanceResponsable app={app} programId={programId} label={label} />),
    remindDepartments: (departments: readonly LateDepartment[]) =>
      void navigator.sheet(<RelanceSeances app={app} departments={departments} />),
    /** What is done there, by its name. */
    computer: (title: string) => void showOnComputer(navigator, title),
  };
}
