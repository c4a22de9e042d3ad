import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadAbsencesViewProps {
  app: AppState;
}

export function AcadAbsencesView(_: AcadAbsencesViewProps) {
  return (
    <EmptyState icon={Construction} title="Mes absences" text="Cette page n’est pas encore disponible." />
  );
}
