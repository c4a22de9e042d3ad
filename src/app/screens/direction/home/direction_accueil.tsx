import type { DirectionSpace } from '../../../../core/rules/direction';
import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface DirectionAccueilProps {
  app: AppState;
  direction: DirectionSpace;
}

export function DirectionAccueil(_: DirectionAccueilProps) {
  return <MissingPage name="Accueil de la direction" />;
}
