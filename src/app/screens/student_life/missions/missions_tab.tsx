import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface MissionsTabProps {
  app: AppState;
  /** The one to show; null until one is chosen. */
  theme: string | null;
  onTheme: (theme: string) => void;
  /** Opens a mission, by its code. */
  onMission: (code: string) => void;
}

export function MissionsTab(_: MissionsTabProps) {
  return <EmptyState icon={Construction} title="Missions" text="Cette page n’est pas encore disponible." />;
}
