import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface VieSupportBodyProps {
  app: AppState;
}

export function VieSupportBody(_: VieSupportBodyProps) {
  return <EmptyState icon={Construction} title="Soutien" text="Cette page n’est pas encore disponible." />;
}
