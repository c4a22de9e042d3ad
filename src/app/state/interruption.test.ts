/*
 * Checks what a device is like when its power goes in the middle of a change of account or an
 * erasure. `watchCuts` hooks the secrets and the database of a running device and notes, at each
 * change of a secret, what storage could hold at that instant. `deviceAfter` turns each such note
 * into a fresh device on the same network, and the tests start the application on it and use it.
 * Watching must begin once the accounts are set up, since whatever was done before counts as
 * flushed.
 */
import { expect, test } from 'vitest';
import { PASSWORD } from '../../../practice/people';
import { createPracticeSchool } from '../../../practice/school';
import { MemoryDatabaseFiles } from '../../testing/memory_store';
import { startApp } from '../../testing/practice_app';
import { PracticeDevice, practiceDevice } from '../../testing/practice_device';
import type { AppState } from './app_state';

const AUTHORITY = '-----BEGIN CERTIFICATE-----\nUGFsbWllcnM=\n-----END CERTIFICATE-----';

/**
 * The address and the certificate must be set before the sign-in, which goes to them. The wait at
 * the end keeps the synchronisation begun by the sign-in from running into what the caller does
 * next.
 */
async function join(app: AppState, code: string, username: string, trustedCa?: string): Promise<void> {
  await app.configuration.configure('enseignant', `https://${code}.test`, code, trustedCa);
  await app.session.login(username, PASSWORD);
  await app.sync.settled();
}

/** What the device may hold if its power goes: secrets are stored at once, the database at the latest when flushed. */
interface Cut {
  /**
   * Entries of the map of secrets, as copied just after one change.
   */
  secrets: [string, string][];
  operations: number;
}

/**
 * The returned array is filled later, as the device goes on working: read it only once the change
 * under test has been awaited.
 */
function watchCuts({ secrets, database }: PracticeDevice): Cut[] {
  const cuts: Cut[] = [];
  let flushed = database.operations.length;
  database.flush = async () => {
    flushed = database.operations.length;
  };
  const values = secrets.values;
  for (const change of ['set', 'delete'] as const) {
    // Bound to the map, because the wrapper calls it as a plain function and a `Map` method fails
    // without its receiver.
    const before = values[change].bind(values) as (...change: unknown[]) => never;
    values[change] = (...given: unknown[]) => {
      const result = before(...given);
      // With 10 operations flushed out of 12 done, this gives two cuts, one at 10 and one at 12.
      // When both counts are 12, the set keeps a single one.
      for (const operations of new Set([flushed, database.operations.length])) {
        cuts.push({ secrets: [...values], operations });
      }
      return result;
    };
  }
  return cuts;
}

/**
 * The network is shared with the first device, so the practice schools still know the sessions
 * whose tokens were copied.
 */
function deviceAfter({ secrets, operations }: Cut, { network, database }: PracticeDevice): PracticeDevice {
  const device = new PracticeDevice(network);
  for (const [key, value] of secrets) device.secrets.values.set(key, value);
  return Object.assign(device, { database: new MemoryDatabaseFiles(database.filesAfter(operations)) });
}

test('cut anywhere while it is erased, a device is erased at its next start, and stays with its establishment', async () => {
  const device = practiceDevice(createPracticeSchool({ codes: ['palmiers'], authority: AUTHORITY }));
  const app = await startApp(device);
  await join(app, 'palmiers', 'enseignant', AUTHORITY);
  const cuts = watchCuts(device);
  await app.device.wipeDevice(false);

  // Without enough cuts the loop below would prove nothing, and with none it would pass.
  expect(cuts.length).toBeGreaterThan(5);
  for (const cut of cuts) {
    const again = await startApp(deviceAfter(cut, device));
    expect([again.profiles.list, again.userId, again.storageError]).toEqual([[], null, null]);
    // No `configure` comes first: the sign-in works only if the address and the certificate of the
    // establishment outlived the erasure.
    await again.session.login('enseignant', PASSWORD);
    again.dispose();
  }
});

test.each([
  ['opens another account', (app: AppState, other: string) => app.profiles.switchProfile(other)],
  ['joins another establishment', (app: AppState) => join(app, 'palmiers', 'direction', AUTHORITY)],
  [
    'signs another person in',
    (app: AppState) => app.session.logout().then(() => join(app, 'flamboyants', 'direction')),
  ],
])(
  'cut anywhere while it %s, a device sends no token elsewhere and keeps its accounts',
  async (_, change) => {
    // Only this school has an authority of its own, so a certificate that did not follow its
    // address would show.
    const palmiers = createPracticeSchool({ codes: ['palmiers'], authority: AUTHORITY });
    const flamboyants = createPracticeSchool({ codes: ['flamboyants'] });
    const device = practiceDevice(palmiers, flamboyants);
    const app = await startApp(device);
    await join(app, 'palmiers', 'enseignant', AUTHORITY);
    const other = app.profiles.activeId!;
    await app.profiles.beginAdd();
    await join(app, 'flamboyants', 'enseignant');
    const cuts = watchCuts(device);
    await change(app, other);

    expect(cuts.length).toBeGreaterThan(5);
    for (const cut of cuts) {
      const again = await startApp(deviceAfter(cut, device));
      const { api, signedIn, userId } = again;
      const school = again.tenant === 'palmiers' ? palmiers : flamboyants;
      // A cut may leave the person signed out, which is accepted. If signed in, the token must be
      // a session of the school that the restored tenant names, and belong to the restored user.
      if (signedIn) expect(school.state.sessions.get(api!.token!)?.person.id).toBe(userId);
      await again.profiles.switchProfile(other);
      await again.profiles.switchProfile(again.profiles.list.find(({ id }) => id !== other)!.id);
      await again.profiles.switchProfile(other);
      // The establishment's own certificate came back with its address.
      await again.api!.get('/api/v1/auth/host');
      again.dispose();
    }
  },
);
