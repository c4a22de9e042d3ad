import Construction from '@mui/icons-material/ConstructionOutlined';
import type { DuelInvitation } from '../../../../core/server/endpoints/challenges';
import { GamePage } from '../../../kit/game/game_page';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';

interface InviteScreenProps {
  app: AppState;
  invitation: DuelInvitation;
}

/** Answers an invitation to a duel; closes with true once something may have changed. */
export function InviteScreen(_: InviteScreenProps) {
  return (
    <GamePage title="Invitation">
      <EmptyState icon={Construction} title="Invitation" text="Cette page n’est pas encore disponible." />
    </GamePage>
  );
}
