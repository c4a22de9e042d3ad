import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadDocumentsProps {
  app: AppState;
}

export function AcadDocuments(_: AcadDocumentsProps) {
  return (
    <EmptyState icon={Construction} title="Mes documents" text="Cette page n’est pas encore disponible." />
  );
}
