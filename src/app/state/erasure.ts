import { type AppProfile, sameAccount } from '../../core/rules/profiles';
import { establishmentKey } from '../../core/server/server_address';
import { CoursStore, coursKey } from '../../core/store/cours_store';
import { clearScope, scopeOf } from '../../core/store/offline_cache';
import { VieLocal } from '../../core/store/vie_local';
import type { AppState } from './app_state';
import { pushAccount } from './notifications';

/**
 * Deletes what the device keeps for a profile that leaves it: copies and drafts, course documents, private notes,
 * the teaching day and the operations already acknowledged. Nothing goes that a profile still kept also owns.
 */
export async function eraseAccountData(
  app: AppState,
  profile: AppProfile,
  kept: AppProfile[],
): Promise<void> {
  const { store, outbox, platform, notifications } = app;
  const { server_url: serverUrl, tenant, user_id: userId } = profile.meta;
  if (!store || userId === null || kept.some((other) => sameAccount(other, profile))) return;
  clearScope(store, scopeOf(serverUrl, tenant, userId));
  outbox?.forgetAuthor(userId, establishmentKey(serverUrl, tenant));
  await notifications.push.forget(pushAccount(serverUrl, tenant, userId));
  await new CoursStore(store, platform.coursFiles, coursKey(tenant, userId)).eraseAll();
  // These are kept under the person's identifier alone: another establishment may know the same person by it.
  if (kept.some((other) => other.meta.user_id === userId)) return;
  await new VieLocal(store, userId).eraseAll();
  store.setMeta(`acad_appel_jour:${userId}`, null);
}
