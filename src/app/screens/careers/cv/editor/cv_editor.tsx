import Construction from '@mui/icons-material/ConstructionOutlined';
import { GamePage } from '../../../../kit/game/game_page';
import { EmptyState } from '../../../../kit/notices';
import type { AppState } from '../../../../state/app_state';

/** One CV, to write. */
export function CvEditor(_: { app: AppState; id: string }) {
  return (
    <GamePage title="Mon CV">
      <EmptyState icon={Construction} title="Mon CV" text="Cette page n’est pas encore disponible." />
    </GamePage>
  );
}
