/*
 * Reads the profile's own token and certificate from the secrets and signs out with a client made
 * for that address, leaving the open account's client alone. Call it before those secrets are
 * deleted: with no token it returns without telling the server.
 */
import { type AppProfile, caSecretKey, sessionSecretKey } from '../../core/rules/profiles';
import { logout } from '../../core/server/endpoints/session';
import type { AppState } from './app_state';
import { briefly } from './briefly';
import { shortLivedApi } from './short_lived_api';

/** Signs a profile out of its own server, while another one is open. */
export async function closeParkedSession(app: AppState, { id, meta }: AppProfile): Promise<void> {
  const { secrets } = app.platform;
  const token = await secrets.read(sessionSecretKey(id));
  if (token === null || meta.server_url === null) return;
  const trustedCa = await secrets.read(caSecretKey(id));
  await briefly(shortLivedApi(app, meta.server_url, { trustedCa, token }, logout));
}
