import Construction from '@mui/icons-material/ConstructionOutlined';
import { GamePage } from '../../../kit/game/game_page';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface DefisTournamentsProps {
  app: AppState;
}

export function DefisTournaments(_: DefisTournamentsProps) {
  return (
    <GamePage title="Tournois">
      <EmptyState icon={Construction} title="Tournois" text="Cette page n’est pas encore disponible." />
    </GamePage>
  );
}
