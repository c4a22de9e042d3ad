/*
 * Gives a function that turns an identifier proposed by the school into a page pushed on the
 * navigator, or into the computer notice when no action matches.
 */
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import { useDestinations } from '../../../destinations';
import { showOnComputer } from '../../../kit/dialogs/on_computer';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { AbsencesPage } from '../absences/absences_page';
import { RelancePage } from '../reminders/relance_page';
import { type MobileAction, mobileActionIn } from './mobile_action';

/** Opens what the school proposes by an identifier, or says that it is done on a computer: `openIntent(id, label)`. */
export function useOpenIntent(app: AppState, direction: DirectionSpace) {
  const navigator = useNavigator();
  const { UeValidationPage, QuiEnseigneQuoiPage, SalleLibrePage } = useDestinations();
  const given = { app, direction };
  // The `Record` type demands an entry for each `MobileAction`, so a new action without a page
  // doesn't compile. Entries are functions so that only the opened page's element is made.
  const pages: Record<MobileAction, () => ReactNode> = {
    relancer: () => <RelancePage {...given} />,
    absences: () => <AbsencesPage {...given} />,
    validerUe: () => <UeValidationPage {...given} />,
    quiEnseigneQuoi: () => <QuiEnseigneQuoiPage {...given} />,
    salleLibre: () => <SalleLibrePage {...given} />,
  };
  return (id: unknown, label: string, sub?: string) => {
    // In a university `ecole.relancer` has the wrong prefix and gives null, though the table knows
    // it.
    const action = mobileActionIn(direction, id);
    if (action) void navigator.push(pages[action]());
    else void showOnComputer(navigator, label, { sub });
  };
}
