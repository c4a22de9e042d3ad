import {
  type AppProfile,
  caSecretKey,
  encodeProfiles,
  profileMeta,
  sessionSecretKey,
} from '../../core/rules/profiles';
import type { BrindeloApi } from '../../core/server/api';
import { text } from '../../core/server/readers';
import { establishmentKey } from '../../core/server/server_address';
import { CoursStore, coursKey } from '../../core/store/cours_store';
import { clearScope, scopeOf } from '../../core/store/offline_cache';
import { VieLocal } from '../../core/store/vie_local';
import { forgetAccountCaches } from '../account_caches';
import type { AppState } from './app_state';
import { FIRST_READS } from './first_reads';
import { pushAccount } from './notifications';

/** The setting that keeps the university teaching day that a lecturer read last. */
export const teachingDayKey = (userId: string) => `acad_appel_jour:${userId}`;

/*
 * All that an account leaves on the device, and when it goes. Whoever keeps something more adds a line here, or the
 * next person would find it. An erasure of the device takes everything, listed or not.
 */

/**
 * As soon as the account is left, even for another one kept here: what the device holds once, for whoever uses it. What
 * is on disk stays for whoever may come back at once, perhaps without network; it goes when somebody else signs in.
 */
export function forgetWhenLeft(
  { api, referenceStore, store, rights }: AppState,
  { comesBack = false } = {},
): void {
  rights.clear();
  forgetAccountCaches();
  if (comesBack) return;
  // The badges that a gate device holds are the establishment's.
  if (!api?.deviceToken) referenceStore?.clear();
  store?.setMeta('acad_timetable_copy', null);
  store?.setMeta('jeu_copy', null);
  store?.setMeta('premiers_pas', null);
  store?.setMeta(FIRST_READS, null);
}

/** When its session ends. What the person was writing and what waits for the server stay. */
export async function forgetWhenSignedOut(app: AppState, { id, meta } = accountInUse(app)): Promise<void> {
  const { store, platform } = app;
  const userId = text(meta.user_id);
  if (id) await platform.secrets.delete(sessionSecretKey(id));
  if (store) clearScope(store, scopeOf(meta.server_url, meta.tenant, userId), { drafts: false });
  store?.setMeta(teachingDayKey(userId), null);
}

/**
 * When its profile leaves the device: everything, but for what still waits for the server. The same person may have
 * another profile here, at another address or of another school: what both are known by stays.
 */
export async function forgetWhenRemoved(app: AppState, profile: AppProfile): Promise<void> {
  const { store, outbox, platform, notifications } = app;
  const { server_url: serverUrl, tenant } = profile.meta;
  const userId = text(profile.meta.user_id);
  const others = app.profiles.list.filter(({ id }) => id !== profile.id);
  const isLast = (name: (meta: AppProfile['meta']) => string) =>
    others.every(({ meta }) => name(meta) !== name(profile.meta));
  const lastHere = isLast((meta) => pushAccount(meta.server_url, meta.tenant, text(meta.user_id)));
  await forgetWhenSignedOut(app, profile);
  await app.quickUnlock.drop(profile.id);
  await platform.secrets.delete(caSecretKey(profile.id));
  if (lastHere) await notifications.push.forget(pushAccount(serverUrl, tenant, userId));
  if (!store) return;
  clearScope(store, scopeOf(serverUrl, tenant, userId));
  if (lastHere) outbox?.forgetAuthor(userId, establishmentKey(serverUrl, tenant));
  if (isLast((meta) => coursKey(meta.tenant, text(meta.user_id)))) {
    await new CoursStore(store, platform.coursFiles, coursKey(tenant, userId)).eraseAll();
  }
  if (isLast((meta) => text(meta.user_id))) await new VieLocal(store, userId).forgetPerson();
  store.setMeta('profiles', encodeProfiles(others));
}

/**
 * Whether what this client answered may be kept: an answer that comes after a sign-out or a change of account would
 * wait here for somebody else.
 */
export function stillOpen(app: AppState, api: BrindeloApi | null): boolean {
  // At another address of the same machine, the same session goes on with another client.
  const goesOn = Boolean(api?.token) && api?.token === app.api?.token;
  return app.signedIn && (app.api === api || goesOn);
}

function accountInUse(app: AppState): Pick<AppProfile, 'meta'> & { id: string | null } {
  return { id: app.profiles.activeId, meta: profileMeta((key) => app.meta(key)) };
}
