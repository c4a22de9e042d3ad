import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisDuelsProps {
  app: AppState;
}

export function DefisDuels(_: DefisDuelsProps) {
  return <EmptyState icon={Construction} title="Duels" text="Cette page n’est pas encore disponible." />;
}
