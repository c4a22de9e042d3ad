import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import type { StudentSection } from '../sections';

interface AcadHomeProps {
  app: AppState;
  /** Leads to another place of the space. */
  open: (section: StudentSection) => void;
}

export function AcadHome(_: AcadHomeProps) {
  return <EmptyState icon={Construction} title="Accueil" text="Cette page n’est pas encore disponible." />;
}
