import type { DirectionSpace } from '../../../../core/rules/direction';
import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface SaisiesEnRetardPageProps {
  app: AppState;
  direction: DirectionSpace;
}

export function SaisiesEnRetardPage(_: SaisiesEnRetardPageProps) {
  return <MissingPage name="Saisies en retard" />;
}
