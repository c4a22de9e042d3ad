import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadGuarantorsProps {
  app: AppState;
  /** Something was sent: the home counts again. */
  onChanged?: () => void;
}

export function AcadGuarantors(_: AcadGuarantorsProps) {
  return (
    <EmptyState
      icon={Construction}
      title="Garants et payeurs"
      text="Cette page n’est pas encore disponible."
    />
  );
}
