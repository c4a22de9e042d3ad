import Construction from '@mui/icons-material/ConstructionOutlined';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisRankingProps {
  app: AppState;
  /** What the header of the space says under its title. */
  onSubtitle: (subtitle: string) => void;
}

export function DefisRanking(_: DefisRankingProps) {
  return (
    <EmptyState icon={Construction} title="Classements" text="Cette page n’est pas encore disponible." />
  );
}
