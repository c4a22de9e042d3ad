import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisHomeProps {
  app: AppState;
  /** Tells the player's points, once known. */
  onXp: (xp: number) => void;
  onChallenges: () => void;
  onDuels: () => void;
}

export function DefisHome(_: DefisHomeProps) {
  return <EmptyState icon={Construction} title="Accueil" text="Cette page n’est pas encore disponible." />;
}
