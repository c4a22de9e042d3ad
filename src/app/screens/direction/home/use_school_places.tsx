/*
 * Binds each destination of a school's home to the app and to the school the person directs, so
 * that cards can open one without knowing about navigation. Page entries are functions without
 * arguments that push a ready element; `computer` shows a dialog for work done elsewhere.
 */
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { useDestinations } from '../../../destinations';
import { showOnComputer } from '../../../kit/dialogs/on_computer';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { AbsencesPage } from '../absences/absences_page';
import { ControlePage } from '../check/controle_page';
import { JustificatifsPage } from '../justifications/justificatifs_page';
import { RelancePage } from '../reminders/relance_page';
import { SaisiesEnRetardPage } from '../reminders/saisies_en_retard_page';

/**
 * Taken from the hook's result, so a place added below is part of the type at once.
 */
export type SchoolPlaces = ReturnType<typeof useSchoolPlaces>;

/** Where the home of a school's head leads, each place as what opens it. */
export function useSchoolPlaces(app: AppState, direction: DirectionSpace) {
  const navigator = useNavigator();
  // Comes from the destinations context rather than an import, unlike the other pages here.
  const { TeacherMessagesPage } = useDestinations();
  const given = { app, direction };
  // Two steps on purpose: the outer call keeps the page, the inner one pushes it on a tap. Pushing
  // in the outer call would navigate during rendering. `void` drops the result, as no caller waits
  // for it.
  const opens = (page: ReactNode) => () => void navigator.push(page);
  return {
    absences: opens(<AbsencesPage {...given} />),
    justificatifs: opens(<JustificatifsPage {...given} />),
    relancer: opens(<RelancePage {...given} />),
    controle: opens(<ControlePage app={app} schoolId={direction.schoolId} />),
    saisies: opens(<SaisiesEnRetardPage {...given} />),
    messages: opens(<TeacherMessagesPage app={app} />),
    /** What is done there, by its name. */
    computer: (title: string) => void showOnComputer(navigator, title),
  };
}
