import Construction from '@mui/icons-material/ConstructionOutlined';
import { GamePage } from '../../../kit/game/game_page';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisTeamsProps {
  app: AppState;
}

export function DefisTeams(_: DefisTeamsProps) {
  return (
    <GamePage title="En équipe">
      <EmptyState icon={Construction} title="En équipe" text="Cette page n’est pas encore disponible." />
    </GamePage>
  );
}
