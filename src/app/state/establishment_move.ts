import {
  type AppProfile,
  caSecretKey,
  encodeProfiles,
  sameAccountElsewhere,
} from '../../core/rules/profiles';
import { text } from '../../core/server/readers';
import { establishmentKey } from '../../core/server/server_address';
import { moveScope, scopeOf } from '../../core/store/offline_cache';
import { forgetWhenRemoved, forgetWhenSignedOut } from './account_traces';
import type { AppState } from './app_state';

/*
 * The server of the establishment in use has another address: what waits on the device goes there, once its author has
 * signed in again, or an enrolled device. Until then nobody has shown that the new address is the school's.
 */

/** No secret of the old address may reach the new one. */
export async function forgetSecretsHere(app: AppState): Promise<void> {
  for (const profile of profilesHere(app)) {
    await forgetWhenSignedOut(app, profile);
    await app.quickUnlock.drop(profile.id);
    await app.platform.secrets.delete(caSecretKey(profile.id));
  }
}

/** To call in the transaction that writes the new address. */
export function moveWork(app: AppState, url: string): void {
  const { store, outbox, profiles, serverUrl, tenant } = app;
  const moving = profilesHere(app);
  outbox?.follow(establishmentKey(serverUrl, tenant), establishmentKey(url, tenant));
  for (const { meta } of moving) {
    const userId = text(meta.user_id);
    if (store) moveScope(store, scopeOf(meta.server_url, tenant, userId), scopeOf(url, tenant, userId));
  }
  const moved = profiles.list.map((profile) =>
    moving.some(({ id }) => id === profile.id)
      ? { ...profile, meta: { ...profile.meta, server_url: url } }
      : profile,
  );
  store?.setMeta('profiles', encodeProfiles(moved));
}

/** The same for another address of the same machine: the account in use goes on there, with its session. */
export function moveActive({ store, serverUrl, tenant, userId }: AppState, url: string): void {
  if (store && userId) moveScope(store, scopeOf(serverUrl, tenant, userId), scopeOf(url, tenant, userId));
}

/**
 * Somebody has signed in who also has a profile at another address of their school. It goes with its secrets; what they
 * were writing there, and the roll calls that they made, join them. One whose work still waits stays. Tells whether one
 * has gone.
 */
export async function joinFromElsewhere(app: AppState): Promise<boolean> {
  const { store, outbox, profiles, serverUrl, tenant } = app;
  const { active } = profiles;
  if (!store || !active) return false;
  const left = profiles.list.filter(
    (other) => sameAccountElsewhere(other, active) && profiles.pendingFor(other.meta).length === 0,
  );
  for (const profile of left) {
    const there = profile.meta.server_url;
    const userId = text(profile.meta.user_id);
    await forgetWhenSignedOut(app, profile);
    moveScope(store, scopeOf(there, tenant, userId), scopeOf(serverUrl, tenant, userId));
    outbox?.follow(establishmentKey(there, tenant), establishmentKey(serverUrl, tenant), userId);
    await forgetWhenRemoved(app, profile);
  }
  return left.length > 0;
}

function profilesHere({ profiles, serverUrl, tenant }: AppState): AppProfile[] {
  const here = establishmentKey(serverUrl, tenant);
  return profiles.list.filter(({ meta }) => establishmentKey(meta.server_url, meta.tenant) === here);
}
