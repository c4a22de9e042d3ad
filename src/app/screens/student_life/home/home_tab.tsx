import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface HomeTabProps {
  app: AppState;
  /** Opens a mission, by its code. */
  onMission: (code: string) => void;
  /** Leads to the missions, of one theme where it is given. */
  onMissions: (theme?: string) => void;
  onProgress: () => void;
}

export function HomeTab(_: HomeTabProps) {
  return <EmptyState icon={Construction} title="Accueil" text="Cette page n’est pas encore disponible." />;
}
