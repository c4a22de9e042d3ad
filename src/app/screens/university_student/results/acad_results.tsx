import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadResultsProps {
  app: AppState;
}

export function AcadResults(_: AcadResultsProps) {
  return (
    <EmptyState icon={Construction} title="Notes et crédits" text="Cette page n’est pas encore disponible." />
  );
}
