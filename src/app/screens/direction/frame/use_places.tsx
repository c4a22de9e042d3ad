/*
 * Gathers the ways out of the direction space in one hook, so that screens call a place by name
 * and needn't know its page. Some places push a page, the reminders open a sheet, and what can't
 * be done here leads to a message about the computer. `intent` joins these: it maps an identifier
 * from the school to a place, or falls back to that message.
 */
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { useDestinations } from '../../../destinations';
import { showOnComputer } from '../../../kit/dialogs/on_computer';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { AbsencesPage } from '../absences/absences_page';
import { ControlePage } from '../check/controle_page';
import { mobileActionIn } from '../intentions/mobile_action';
import { JustificatifsPage } from '../justifications/justificatifs_page';
import { StudentsPage } from '../people/students_page';
import { RelancePage } from '../reminders/relance_page';
import { type LateDepartment, RelanceResponsable, RelanceSeances } from '../reminders/relance_sheet';
import { SaisiesEnRetardPage } from '../reminders/saisies_en_retard_page';

/**
 * Derived from the hook, so a place added there is part of the type at once.
 */
export type Places = ReturnType<typeof usePlaces>;

/** Where the space leads, each place as what opens it. */
export function usePlaces(app: AppState, direction: DirectionSpace) {
  const navigator = useNavigator();
  const pages = useDestinations();
  const given = { app, direction };
  // Gives back a handler that pushes the page when called; `void` drops the navigator's result,
  // which no caller waits for.
  const opens = (page: ReactNode) => () => void navigator.push(page);
  /** Says that something is done there, by its name. */
  const computer = (title: string, sub?: string) => void showOnComputer(navigator, title, { sub });
  // The keys are also the names by which `intent` looks a place up, so they must cover what
  // mobileActionIn can return.
  const places = {
    absences: opens(<AbsencesPage {...given} />),
    justificatifs: opens(<JustificatifsPage {...given} />),
    relancer: opens(<RelancePage {...given} />),
    controle: opens(<ControlePage app={app} schoolId={direction.schoolId} />),
    saisies: opens(<SaisiesEnRetardPage {...given} />),
    messages: opens(<pages.TeacherMessagesPage app={app} />),
    students: opens(<StudentsPage {...given} />),
    validerUe: opens(<pages.UeValidationPage {...given} />),
    quiEnseigneQuoi: opens(<pages.QuiEnseigneQuoiPage {...given} />),
    salleLibre: opens(<pages.SalleLibrePage {...given} />),
  };
  return {
    ...places,
    computer,
    /** What is counted, such as "3 recours ouverts" or "Élèves inscrits": no name to look for it by. */
    countedOnComputer: (title: string, sub?: string) =>
      void showOnComputer(navigator, title, { sub, asked: false }),
    // Opens over the current page as a sheet, for one programme; the next one takes a whole list
    // of departments.
    remindHead: (programId: string, label: string) =>
      void navigator.sheet(<RelanceResponsable app={app} programId={programId} label={label} />),
    remindDepartments: (departments: readonly LateDepartment[]) =>
      void navigator.sheet(<RelanceSeances app={app} departments={departments} />),
    /** What the school proposes by an identifier. */
    intent: (id: unknown, label: string, sub?: string) => {
      // The identifier is unknown in type and may match nothing; `direction` takes part in the
      // choice too.
      const action = mobileActionIn(direction, id);
      // A match opens the place and ignores `label` and `sub`; these serve only for the message
      // about the computer.
      if (action) places[action]();
      else computer(label, sub);
    },
  };
}
