import type { DirectionSpace } from '../../../../core/rules/direction';
import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface AssiduitePageProps {
  app: AppState;
  direction: DirectionSpace;
}

export function AssiduitePage(_: AssiduitePageProps) {
  return <MissingPage name="Suivi de l’assiduité" />;
}
