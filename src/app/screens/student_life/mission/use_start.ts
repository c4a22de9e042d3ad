import { errorMessage, isOffline } from '../../../../core/server/api_exception';
import {
  type LifeMission,
  type LifePlay,
  restartLifePlay,
  startLifePlay,
} from '../../../../core/server/endpoints/life_game';
import { useSendOnce } from '../../../exchange/use_send_once';
import { ds } from '../../../format/texts';
import { useAction } from '../../../kit/use_action';
import { useSnack } from '../../../navigation/messenger_host';
import { usePage } from '../../../navigation/navigator';
import { vieLocalOf } from '../../../shared/life/vie_local_of';
import type { AppState } from '../../../state/app_state';
import { finishFirst } from '../flush';

/** What each page of a mission that can be played is given. */
export interface StartProps {
  app: AppState;
  mission: LifeMission;
  busy: boolean;
  onStart: (restart: boolean) => void;
}

/**
 * Opens a play of a mission, or the one under way, from its beginning where told so. `ended`: the play that the university
 * takes for the one under way, where the device knows of its end.
 */
export function useStart(app: AppState, code: string) {
  const page = usePage();
  const snack = useSnack();
  const sendOnce = useSendOnce();
  const starting = useAction((failure) => {
    const offline = isOffline(failure);
    snack.show(
      offline
        ? 'Pas de connexion : ouvrez la mission avec le réseau, vous pourrez ensuite la terminer sans.'
        : errorMessage(failure),
    );
  });

  const open = async (restart: boolean, ended: string | null) => {
    const [api, local] = [app.api!, vieLocalOf(app)!];
    if (ended !== null) await finishFirst(api, local, ended);
    const play = await sendOnce({ missionCode: code }, (body) =>
      startLifePlay(api, body.missionCode, body.operationId),
    );
    if (!restart) return play;
    const fresh = await restartLifePlay(api, ds(play.id));
    await local.clearChoices(ds(fresh.id));
    return fresh;
  };
  const start = (restart: boolean, ended: string | null, started: (play: LifePlay) => void) =>
    starting.run(() => page.changes(open(restart, ended)), started);
  return { busy: starting.busy, start };
}
