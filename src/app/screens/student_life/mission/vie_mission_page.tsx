import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface VieMissionPageProps {
  app: AppState;
  code: string;
  /** Shows the missions again once this page has closed; without it they open in its place. */
  onAnother?: () => void;
}

export function VieMissionPage(_: VieMissionPageProps) {
  return <EmptyState icon={Construction} title="Mission" text="Cette page n’est pas encore disponible." />;
}
