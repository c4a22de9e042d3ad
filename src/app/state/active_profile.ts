import { brandingFromStored } from '../../core/rules/branding';
import {
  type AppProfile,
  caSecretKey,
  decodeProfiles,
  encodeProfiles,
  PROFILE_KEYS,
  type ProfileKey,
  profileMeta,
  sessionSecretKey,
  upsertProfile,
} from '../../core/rules/profiles';
import { uuid } from '../../core/rules/uuid';
import type { LocalStore } from '../../core/store/local_store';
import { isoUtc } from '../../core/sync/canonical';
import { forgetWhenLeft } from './account_traces';
import type { AppState } from './app_state';

/*
 * How the account in use is put aside, opened and forgotten. A session token never stands beside another account's
 * address, even when a step is interrupted: it is deleted first, and written last, once the disk has the address.
 */

/** The profile that is being opened, until it is whole. */
const OPENING = 'profile_opening';

/** Registers the account that has just signed in. Gives the profiles of the same account that it replaced. */
export async function registerActive(app: AppState): Promise<string[]> {
  const { store } = app;
  if (!store) return [];
  const id = app.meta('profile_id') ?? uuid();
  const { profiles, removed } = upsertProfile(decodeProfiles(app.meta('profiles')), snapshot(app, id));
  store.transaction(() => {
    store.setMeta('profile_id', id);
    store.setMeta('profile_return', null);
    store.setMeta('profiles', encodeProfiles(profiles));
  });
  await replaceSecrets(app, removed, id);
  return removed;
}

/** Refreshes the parked copy of the account in use. */
export async function parkActive(app: AppState): Promise<void> {
  const id = app.meta('profile_id');
  // The agents of a gate device have no profile: none may take the place of one from before.
  if (!id || !app.userId || app.api?.deviceToken) return;
  const { profiles, removed } = upsertProfile(decodeProfiles(app.meta('profiles')), snapshot(app, id));
  app.store?.setMeta('profiles', encodeProfiles(profiles));
  await replaceSecrets(app, removed, id);
}

/** Those of the account in use, in place of what the profiles that it `replaced` had. */
async function replaceSecrets(app: AppState, replaced: readonly string[], id: string): Promise<void> {
  for (const old of replaced) {
    await app.platform.secrets.delete(sessionSecretKey(old));
    await app.platform.secrets.delete(caSecretKey(old));
    await app.quickUnlock.move(old, id);
  }
  await parkSecrets(app, id);
}

/** Puts a parked account into the ordinary keys and builds its client. */
export async function loadProfile(app: AppState, profile: AppProfile): Promise<void> {
  const { store } = app;
  if (!store) return;
  app.closeClient();
  try {
    await moveIn(app, store, profile);
  } finally {
    await app.buildApi();
  }
  if (app.signedIn) void app.notifications.signedIn();
}

async function moveIn(app: AppState, store: LocalStore, profile: AppProfile): Promise<void> {
  const { secrets } = app.platform;
  const comesBack = profile.id === app.profiles.addingFrom;
  store.setMeta(OPENING, profile.id);
  await store.flush();
  await secrets.delete('session_token');
  await writeSecret(app, 'server_ca', await secrets.read(caSecretKey(profile.id)));
  store.transaction(() => {
    for (const key of PROFILE_KEYS) store.setMeta(key, profile.meta[key]);
    store.setMeta('profile_id', profile.id);
    store.setMeta('profile_return', null);
  });
  app.branding = brandingFromStored(profile.meta.branding);
  forgetWhenLeft(app, { comesBack });
  await store.flush();
  await writeSecret(app, 'session_token', await secrets.read(sessionSecretKey(profile.id)));
  store.setMeta(OPENING, null);
}

/** At the start: opens again the profile whose opening was interrupted. */
export async function finishOpening(app: AppState): Promise<void> {
  const opening = app.meta(OPENING);
  const profile = decodeProfiles(app.meta('profiles')).find(({ id }) => id === opening);
  if (profile) await loadProfile(app, profile);
}

/** Leaves the device without an account: address and establishment code stay, with what is given. */
export async function forgetActive(
  app: AppState,
  written: Record<string, string | null> = {},
): Promise<void> {
  const { store } = app;
  app.closeClient();
  await app.platform.secrets.delete('session_token');
  store?.transaction(() => {
    for (const key of PROFILE_KEYS) if (key !== 'server_url' && key !== 'tenant') store.setMeta(key, null);
    store.setMeta('profile_id', null);
    for (const [key, value] of Object.entries(written)) store.setMeta(key, value);
  });
  app.branding = null;
  forgetWhenLeft(app, { comesBack: app.profiles.adding });
  await app.buildApi();
}

/** Without a session, these may have been tried on the sign-in screen for someone else. */
const TRIED: readonly ProfileKey[] = ['mode', 'admin_page'];

function snapshot(app: AppState, id: string): AppProfile {
  const own = app.signedIn ? undefined : app.profiles.active?.meta;
  const meta = profileMeta((key) => (own && TRIED.includes(key) ? own[key] : app.meta(key)));
  return { id, meta, lastUsedAt: isoUtc(new Date()) };
}

/** Whoever used the device last comes back in their own role, whatever was tried since for someone else. */
export function restoreRole(app: AppState): void {
  const { active } = app.profiles;
  if (active && !app.signedIn && app.mode !== 'portail') app.store?.setMeta('mode', active.meta.mode);
}

async function parkSecrets(app: AppState, id: string): Promise<void> {
  await writeSecret(app, sessionSecretKey(id), app.signedIn && app.api ? app.api.token : null);
  await writeSecret(app, caSecretKey(id), await app.platform.secrets.read('server_ca'));
}

function writeSecret({ platform }: AppState, key: string, value: string | null): Promise<void> {
  return value === null ? platform.secrets.delete(key) : platform.secrets.write(key, value);
}
