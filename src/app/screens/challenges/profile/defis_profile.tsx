import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisProfileProps {
  app: AppState;
}

export function DefisProfile(_: DefisProfileProps) {
  return <EmptyState icon={Construction} title="Profil" text="Cette page n’est pas encore disponible." />;
}
