import { brandingFromStored } from '../../core/rules/branding';
import {
  type AppProfile,
  caSecretKey,
  decodeProfiles,
  encodeProfiles,
  PROFILE_KEYS,
  profileMeta,
  sessionSecretKey,
  upsertProfile,
} from '../../core/rules/profiles';
import { uuid } from '../../core/rules/uuid';
import { isoUtc } from '../../core/sync/canonical';
import type { AppState } from './app_state';

/*
 * How the account in use is put aside, opened and forgotten. A session token never stands beside another account's
 * address, even when a step is interrupted: it is deleted first and written last.
 */

/** Registers the account that has just signed in. Gives the profiles of the same account that it replaced. */
export async function registerActive(app: AppState): Promise<string[]> {
  const { store, platform } = app;
  if (!store) return [];
  const id = app.meta('profile_id') ?? uuid();
  const { profiles, removed } = upsertProfile(decodeProfiles(app.meta('profiles')), snapshot(app, id));
  store.transaction(() => {
    store.setMeta('profile_id', id);
    store.setMeta('profile_return', null);
    store.setMeta('profiles', encodeProfiles(profiles));
  });
  for (const old of removed) {
    await platform.secrets.delete(sessionSecretKey(old));
    await platform.secrets.delete(caSecretKey(old));
    await app.quickUnlock.move(old, id);
  }
  await parkSecrets(app, id);
  return removed;
}

/** Refreshes the parked copy of the account in use. */
export async function parkActive(app: AppState): Promise<void> {
  const id = app.meta('profile_id');
  if (!id || !app.userId) return;
  const { profiles } = upsertProfile(decodeProfiles(app.meta('profiles')), snapshot(app, id));
  app.store?.setMeta('profiles', encodeProfiles(profiles));
  await parkSecrets(app, id);
}

/** Puts a parked account into the ordinary keys and builds its client. */
export async function loadProfile(app: AppState, profile: AppProfile): Promise<void> {
  const { store, platform } = app;
  if (!store) return;
  const token = await platform.secrets.read(sessionSecretKey(profile.id));
  await platform.secrets.delete('session_token');
  await writeSecret(app, 'server_ca', await platform.secrets.read(caSecretKey(profile.id)));
  store.transaction(() => {
    for (const key of PROFILE_KEYS) store.setMeta(key, profile.meta[key]);
    store.setMeta('profile_id', profile.id);
    store.setMeta('profile_return', null);
  });
  await writeSecret(app, 'session_token', token);
  app.branding = brandingFromStored(profile.meta.branding);
  forgetAccountData(app);
  await app.buildApi();
  if (app.signedIn) void app.notifications.signedIn();
}

/** Leaves the device without an account: address and establishment code stay, with what is given. */
export async function forgetActive(
  app: AppState,
  written: Record<string, string | null> = {},
): Promise<void> {
  const { store } = app;
  await app.platform.secrets.delete('session_token');
  if (app.api) app.api.token = null;
  app.signedIn = false;
  store?.transaction(() => {
    for (const key of PROFILE_KEYS) if (key !== 'server_url' && key !== 'tenant') store.setMeta(key, null);
    store.setMeta('profile_id', null);
    for (const [key, value] of Object.entries(written)) store.setMeta(key, value);
  });
  app.branding = null;
  forgetAccountData(app);
  if (app.syncEngine) app.syncEngine.authorUserId = null;
}

/** Empties what belonged to the account that goes and must never serve the next one. */
export function forgetAccountData(app: AppState): void {
  app.referenceStore?.clear();
  app.store?.setMeta('acad_timetable_copy', null);
  app.store?.setMeta('jeu_copy', null);
  app.rights.clear();
  app.onForgetAccountCaches?.();
}

function snapshot(app: AppState, id: string): AppProfile {
  return { id, meta: profileMeta((key) => app.meta(key)), lastUsedAt: isoUtc(new Date()) };
}

async function parkSecrets(app: AppState, id: string): Promise<void> {
  await writeSecret(app, sessionSecretKey(id), app.signedIn && app.api ? app.api.token : null);
  await writeSecret(app, caSecretKey(id), await app.platform.secrets.read('server_ca'));
}

function writeSecret({ platform }: AppState, key: string, value: string | null): Promise<void> {
  return value === null ? platform.secrets.delete(key) : platform.secrets.write(key, value);
}
