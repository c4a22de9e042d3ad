import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface AcadMessagesViewProps {
  app: AppState;
  /** Something was sent: the home counts again. */
  onChanged?: () => void;
}

export function AcadMessagesView(_: AcadMessagesViewProps) {
  return <EmptyState icon={Construction} title="Messages" text="Cette page n’est pas encore disponible." />;
}
