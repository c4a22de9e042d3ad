import type { SecretStorage } from '../../core/platform/platform';

export const DATABASE_KEY = 'db_key';
/** Among the secrets from the first step of an erasure to the last. */
export const ERASURE = 'erasure';

/** Whether nobody has used this device yet. Secrets that can't be read are no sign of that. */
export async function isNewDevice(secrets: SecretStorage): Promise<boolean> {
  const reading = [DATABASE_KEY, ERASURE].map((name) => secrets.read(name));
  const kept = await Promise.all(reading).catch(() => ['unreadable']);
  return kept.every((secret) => secret === null);
}
