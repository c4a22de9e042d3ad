import { type Platform, StorageInUse, StorageMissing } from '../../core/platform/platform';
import { LocalReminders } from '../../core/reminders/local_reminders';
import { parseJson } from '../../core/server/readers';
import { LocalStore, StorageNotEncrypted, StorageUnreadable } from '../../core/store/local_store';
import { DATABASE_KEY, ERASURE } from './new_device';

const DATABASE = 'brindelo-terrain.db';

/** What an erasure leaves on the device. */
export interface Kept {
  settings: (readonly [key: string, value: string | null])[];
  trustedCa: string | null;
}

/** From here on the device's data is given up: `openStore` erases it, at the next start if the page closes before. */
export async function beginErasure({ secrets }: Platform, kept: Kept): Promise<void> {
  await secrets.write(ERASURE, JSON.stringify(kept));
  // That start must not even show the home as it was last seen.
  await secrets.delete('session_token');
}

/** Opens the encrypted store: a new one where an erasure was begun. */
export async function openStore(platform: Platform): Promise<LocalStore> {
  const { secrets } = platform;
  const kept = parseJson(await secrets.read(ERASURE)) as Kept | null;
  if (kept) await erase(platform);
  const store = await LocalStore.open(platform.database, DATABASE, () => databaseKey(platform));
  if (kept) {
    for (const [key, value] of kept.settings) store.setMeta(key, value);
    if (kept.trustedCa !== null) await secrets.write('server_ca', kept.trustedCa);
    // On a full disk only the address would have to be given again.
    await store.flush().catch(() => undefined);
    await secrets.delete(ERASURE);
  }
  return store;
}

async function erase({ openedFiles, notifications, database, coursFiles, secrets }: Platform): Promise<void> {
  await openedFiles.purge();
  await new LocalReminders(notifications).cancelAll();
  await database.delete(DATABASE);
  await coursFiles.deleteAll().catch(() => undefined);
  await secrets.deleteAll({ but: ERASURE });
}

async function databaseKey({ secrets }: Platform): Promise<string> {
  const known = await secrets.read(DATABASE_KEY);
  if (known !== null) return known;
  const key = LocalStore.newKey();
  await secrets.write(DATABASE_KEY, key);
  return key;
}

export function storageErrorText(error: unknown): string {
  const explained = [StorageNotEncrypted, StorageInUse, StorageMissing, StorageUnreadable];
  const told = explained.some((kind) => error instanceof kind);
  const message = error instanceof Error ? error.message : String(error);
  if (told) return message;
  const detail = message.split(/Causing statement|pragma/)[0]!.trim();
  return `Stockage local chiffré indisponible sur cet appareil (${detail}). Aucune donnée n’est enregistrée en clair ; le mode hors ligne est désactivé.`;
}
