import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadPedProps {
  app: AppState;
  /** Something was sent: the home counts again. */
  onChanged?: () => void;
}

export function AcadPed(_: AcadPedProps) {
  return (
    <EmptyState
      icon={Construction}
      title="Inscription aux UE"
      text="Cette page n’est pas encore disponible."
    />
  );
}
