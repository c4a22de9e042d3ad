import { VieLocal } from '../../../core/store/vie_local';
import type { AppState } from '../../state/app_state';

/** What the device keeps of the game and of the word of the day for the signed-in person. Null where it keeps nothing. */
export function vieLocalOf(app: AppState): VieLocal | null {
  return app.store && new VieLocal(app.store, app.userId ?? 'anonyme');
}
