import { useReducer } from 'react';
import type { VieLocal } from '../../../core/store/vie_local';
import { vieLocalOf } from '../../kit/life/vie_local_of';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';

/** What the device keeps for this student; a `change` of it shows at once, and says so when it could not be kept. */
export function useVieLocal(app: AppState) {
  const snack = useSnack();
  const [, redraw] = useReducer((drawn: number) => drawn + 1, 0);
  const local = vieLocalOf(app);
  const change = async (work: (local: VieLocal) => Promise<void>): Promise<boolean> => {
    if (!local) return false;
    const kept = work(local);
    redraw();
    try {
      await kept;
      return true;
    } catch (failure) {
      snack.error(failure);
      return false;
    } finally {
      redraw();
    }
  };
  return { local, change };
}
