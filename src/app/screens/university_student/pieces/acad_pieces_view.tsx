import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadPiecesViewProps {
  app: AppState;
  /** Something was sent: the home counts again. */
  onChanged?: () => void;
}

export function AcadPiecesView(_: AcadPiecesViewProps) {
  return (
    <EmptyState icon={Construction} title="Pièces à fournir" text="Cette page n’est pas encore disponible." />
  );
}
