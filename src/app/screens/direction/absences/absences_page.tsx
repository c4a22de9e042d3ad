import type { DirectionSpace } from '../../../../core/rules/direction';
import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface AbsencesPageProps {
  app: AppState;
  direction: DirectionSpace;
  /** A tab of the home, rather than a page of its own. */
  embedded?: boolean;
}

export function AbsencesPage(_: AbsencesPageProps) {
  return <MissingPage name="Absences à traiter" />;
}
