import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface ProgressTabProps {
  app: AppState;
}

export function ProgressTab(_: ProgressTabProps) {
  return <EmptyState icon={Construction} title="Parcours" text="Cette page n’est pas encore disponible." />;
}
