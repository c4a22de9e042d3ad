import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisCatalogProps {
  app: AppState;
}

export function DefisCatalog(_: DefisCatalogProps) {
  return <EmptyState icon={Construction} title="Défis" text="Cette page n’est pas encore disponible." />;
}
