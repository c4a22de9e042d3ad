import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadTimetableProps {
  app: AppState;
}

export function AcadTimetable(_: AcadTimetableProps) {
  return (
    <EmptyState icon={Construction} title="Emploi du temps" text="Cette page n’est pas encore disponible." />
  );
}
