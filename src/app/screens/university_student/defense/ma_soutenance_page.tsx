import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface MaSoutenancePageProps {
  app: AppState;
}

export function MaSoutenancePage(_: MaSoutenancePageProps) {
  return (
    <EmptyState icon={Construction} title="Ma soutenance" text="Cette page n’est pas encore disponible." />
  );
}
