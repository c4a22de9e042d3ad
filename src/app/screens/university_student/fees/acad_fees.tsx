import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadFeesProps {
  app: AppState;
}

export function AcadFees(_: AcadFeesProps) {
  return <EmptyState icon={Construction} title="Paiements" text="Cette page n’est pas encore disponible." />;
}
