import type { DirectionSpace } from '../../../../core/rules/direction';
import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface RelancePageProps {
  app: AppState;
  direction: DirectionSpace;
}

export function RelancePage(_: RelancePageProps) {
  return <MissingPage name="Relances" />;
}
