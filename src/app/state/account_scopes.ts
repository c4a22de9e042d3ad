import { scopeOf } from '../../core/store/offline_cache';
import type { AppState } from './app_state';

/** Whose drafts are kept now: a signed-in person's. A gate device keeps none. */
export function draftScope({ signedIn, api, serverUrl, tenant, userId }: AppState): string | null {
  if (!signedIn || !api || api.deviceToken || !userId) return null;
  return scopeOf(serverUrl, tenant, userId);
}

/** Whose copies of reads: those of families, pupils and students alone. */
export function copiesScope(app: AppState): string | null {
  return app.mode === 'parent' || app.mode === 'eleve' ? draftScope(app) : null;
}
