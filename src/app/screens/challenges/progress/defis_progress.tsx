import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisProgressProps {
  app: AppState;
  /** Tells the player's points, once known. */
  onXp: (xp: number) => void;
  onRankings: () => void;
}

export function DefisProgress(_: DefisProgressProps) {
  return <EmptyState icon={Construction} title="Progrès" text="Cette page n’est pas encore disponible." />;
}
