import Construction from '@mui/icons-material/ConstructionOutlined';
import { GamePage } from '../../../kit/game/game_page';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

/** What the university proposes to a student, and what became of it. */
export function OppHome(_: { app: AppState }) {
  return (
    <GamePage title="Opportunités">
      <EmptyState icon={Construction} title="Opportunités" text="Cette page n’est pas encore disponible." />
    </GamePage>
  );
}
