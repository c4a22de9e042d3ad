import type { DirectionSpace } from '../../../../core/rules/direction';
import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface JustificatifsPageProps {
  app: AppState;
  direction: DirectionSpace;
}

export function JustificatifsPage(_: JustificatifsPageProps) {
  return <MissingPage name="Justificatifs" />;
}
