/*
 * Measures two costs of synchronisation on stores in memory: a pass that sends a full outbox to a
 * test server, and the keeping and finding of badges. Whatever only prepares the data happens
 * before the clock starts, and both functions throw if the work timed did not succeed.
 */
import { uuid } from '../src/core/rules/uuid';
import { luhnDigit } from '../src/core/sync/badge_rules';
import { qrHash } from '../src/core/sync/canonical';
import { Outbox } from '../src/core/sync/outbox';
import { ReferenceStore } from '../src/core/sync/reference_store';
import { SyncEngine } from '../src/core/sync/sync_engine';
import { openMemoryStore } from '../src/testing/memory_store';
import { referenceReply, SyncServer } from '../src/testing/sync_server';

const OPERATIONS = 1000;
const PUPILS = 5000;
const LOOK_UPS = 1000;

/** Milliseconds from the start of a pass until 1,000 recorded operations are sent and acknowledged. */
export async function sendOperations(): Promise<number> {
  const store = await openMemoryStore();
  const outbox = new Outbox(store);
  for (let index = 0; index < OPERATIONS; index += 1) {
    const payload = { source: 'SAISIE', badgeNumber: badgeNumber(index) };
    await outbox.enqueue({
      type: 'POINTAGE',
      author: 'u-1',
      at: new Date(),
      label: 'Élève',
      payload,
      subject: null,
    });
  }
  const engine = new SyncEngine({
    store,
    outbox,
    referenceStore: new ReferenceStore(store),
    api: new SyncServer().client(),
    wipeLocal: async () => {},
    authorUserId: 'u-1',
  });
  const start = performance.now();
  const report = await engine.syncOnce();
  const duration = performance.now() - start;
  // Fewer accepted operations would make the pass look fast. A pass without a report fails here
  // too, as `undefined` is not 1,000.
  if (report?.accepted !== OPERATIONS) throw new Error(`${report?.accepted} operations accepted`);
  await store.close();
  return duration;
}

/** Milliseconds to check and store the badges of 5,000 pupils, then to look one of them up by its QR code. */
export async function keepBadges(): Promise<{ stored: number; lookedUp: number }> {
  const store = await openMemoryStore();
  const references = new ReferenceStore(store);
  const tokens = Array.from({ length: PUPILS }, () => `S1.${uuid().slice(0, 22)}.${uuid().slice(0, 16)}`);
  const badges = tokens.map((token, index) => [
    `badge:el-${index}`,
    {
      qr: qrHash(token),
      number: badgeNumber(index),
      studentId: `el-${index}`,
      lastName: 'NOM-D’ÉLÈVE',
      firstNames: 'Prénom composé',
      classCode: '6e A',
    },
  ]);
  // The hashes and numbers of the badges are worked out by now, so their cost is not in `stored`.
  const reply = referenceReply(1, Object.fromEntries(badges));

  let start = performance.now();
  references.apply(reply);
  const stored = performance.now() - start;

  start = performance.now();
  for (let index = 0; index < LOOK_UPS; index += 1) {
    // Steps of 7 spread the look-ups over the list: 0, 7, up to 4998, then 5, 12 and so on. As 7
    // and 5,000 share no divisor, none of the 1,000 badges comes twice.
    if (!references.badgeByQr(tokens[(index * 7) % PUPILS]!)) throw new Error('A badge is missing');
  }
  const lookedUp = (performance.now() - start) / LOOK_UPS;
  await store.close();
  return { stored, lookedUp };
}

/**
 * The check digit covers the 26 and the serial without the dashes: index 1 gives `260000001`,
 * whose Luhn digit is 8, hence `B26-0000001-8`.
 */
function badgeNumber(index: number): string {
  const serial = String(index).padStart(7, '0');
  return `B26-${serial}-${luhnDigit(`26${serial}`)}`;
}
