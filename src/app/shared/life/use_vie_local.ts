import { Observable } from '../../../core/observable';
import type { VieLocal } from '../../../core/store/vie_local';
import { useSnack } from '../../navigation/messenger_host';
import type { AppState } from '../../state/app_state';
import { useObservable } from '../../use_observable';
import { vieLocalOf } from './vie_local_of';

/** Tells of each change, whichever page made it. */
const changes = new Observable();

/**
 * What the device keeps of the game and of the word of the day for the signed-in person. Whoever draws some of it
 * changes it through `change`, and all that show the same follow. True once it is kept.
 */
export function useVieLocal(app: AppState) {
  useObservable(changes);
  const snack = useSnack();
  // Nobody is signed in without a store.
  const local = vieLocalOf(app)!;
  const change = async (work: (local: VieLocal) => Promise<void>): Promise<boolean> => {
    const kept = work(local);
    changes.notifyListeners();
    try {
      await kept;
      return true;
    } catch (failure) {
      // What the disk refuses is undone.
      changes.notifyListeners();
      snack.error(failure);
      return false;
    }
  };
  return { local, change };
}
