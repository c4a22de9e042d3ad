import { duels } from '../../../../core/server/endpoints/duels';
import { Online } from '../../../exchange/load_frame';
import { Scroll } from '../../../kit/layout';
import type { AppState } from '../../../state/app_state';
import { DuelsList } from './duels_list';

/** The duels of a student: invitations, what is under way, what was played. */
export function DefisDuels({ app }: { app: AppState }) {
  return (
    <Online app={app} title="Duels" load={duels}>
      {(all, reload) => (
        <Scroll maxWidth={820}>
          <DuelsList app={app} duels={all} reload={reload} />
        </Scroll>
      )}
    </Online>
  );
}
