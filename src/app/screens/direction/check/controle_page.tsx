import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface ControlePageProps {
  app: AppState;
  schoolId: string;
}

export function ControlePage(_: ControlePageProps) {
  return <MissingPage name="Contrôle de l’établissement" />;
}
