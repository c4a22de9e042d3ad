import {
  type AppProfile,
  caSecretKey,
  encodeProfiles,
  sameAccount,
  sessionSecretKey,
} from '../../core/rules/profiles';
import { logout } from '../../core/server/endpoints/session';
import { establishmentKey } from '../../core/server/server_address';
import { CoursStore, coursKey } from '../../core/store/cours_store';
import { clearScope, scopeOf } from '../../core/store/offline_cache';
import { VieLocal } from '../../core/store/vie_local';
import type { AppState } from './app_state';
import { briefly } from './briefly';
import { teachingDayKey } from './device_facts';
import { pushAccount } from './notifications';
import { shortLivedApi } from './short_lived_api';

/** Signs a profile out of its own server, while another one is open. */
export async function closeParkedSession(app: AppState, { id, meta }: AppProfile): Promise<void> {
  const { secrets } = app.platform;
  const token = await secrets.read(sessionSecretKey(id));
  if (token === null || meta.server_url === null) return;
  const trustedCa = await secrets.read(caSecretKey(id));
  await briefly(shortLivedApi(app, meta.server_url, { trustedCa, token }, logout));
}

/** Takes a profile off the device, with its secrets and its data. */
export async function eraseProfile(app: AppState, profile: AppProfile): Promise<void> {
  const { platform, profiles, quickUnlock, store } = app;
  await quickUnlock.forgetOnServer(profile);
  await quickUnlock.drop(profile.id);
  await platform.secrets.delete(sessionSecretKey(profile.id));
  await platform.secrets.delete(caSecretKey(profile.id));
  const others = profiles.list.filter(({ id }) => id !== profile.id);
  await eraseAccountData(app, profile, others);
  store?.setMeta('profiles', encodeProfiles(others));
}

/**
 * Deletes what the device keeps for a profile that leaves it: copies and drafts, course documents, private notes,
 * the teaching day and the operations already acknowledged. Nothing goes that a profile still kept also owns.
 */
async function eraseAccountData(app: AppState, profile: AppProfile, kept: AppProfile[]): Promise<void> {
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
  store.setMeta(teachingDayKey(userId), null);
}
