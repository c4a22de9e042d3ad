/*
 * Checks that payments begun online survive on the device until a check ends them. It runs the
 * real functions over an offline cache in memory, with the start and the check replaced by ready
 * answers.
 */
import { expect, test } from 'vitest';
import type { OnlinePayment, StartedPayment } from '../../../../core/server/endpoints/payments';
import { OfflineCache } from '../../../../core/store/offline_cache';
import { openMemoryStore } from '../../../../testing/memory_store';
import type { AppState } from '../../../state/app_state';
import { saveMessageDraft } from '../../../state/message_drafts';
import { begunPayments, dropOver, keepBegun } from './begun_payments';

const YAO = 'el-1';

/**
 * Holds just what these functions need of the app, hence the cast.
 */
async function device(): Promise<AppState> {
  const scope = () => 'family';
  const offlineCache = new OfflineCache(await openMemoryStore(), scope, scope);
  return { api: {}, signedIn: true, offlineCache } as unknown as AppState;
}

/**
 * The very long address would show up in `toEqual` if anything cut it short.
 */
const started = (id: string): StartedPayment => ({
  id,
  url: `https://paiement.example/${id}?jeton=${'x'.repeat(3000)}`,
  number: `ENL-${id}`,
  amount: 5000,
});

const check = (app: AppState, payment: StartedPayment, state: string) =>
  dropOver(app, YAO, payment, Promise.resolve<OnlinePayment>({ state }));

test('those that have begun stay whole, however many texts are being written, until a check tells their end', async () => {
  const app = await device();
  const all = ['1', '2', '3', '4'].map(started);
  for (const one of all) {
    const request = { operationId: `${one.id}`, choice: { kind: 'DUE' }, returnTo: 'MOBILE' } as const;
    await keepBegun(app, YAO, request, async () => one);
  }
  // Thirty drafts compete for room, so payments kept among them could be pushed out.
  for (let other = 0; other < 30; other += 1) saveMessageDraft(app, `conversation-${other}`, 'Bonjour');
  expect(begunPayments(app, YAO)).toEqual(all);
  // A payment in progress isn't over and stays; the confirmed one, the second, is dropped, which
  // leaves 1, 3 and 4.
  await check(app, all[3]!, 'IN_PROGRESS');
  await check(app, all[1]!, 'CONFIRMED');
  expect(begunPayments(app, YAO).map(({ id }) => id)).toEqual(['1', '3', '4']);
});

test('one that an earlier version kept is found, and goes with its check', async () => {
  const app = await device();
  // Puts the list among the message drafts, where `begunPayments` looks when the cache keeps
  // nothing. The check must clear that draft too, or the payment would be found again.
  saveMessageDraft(app, `paiement-en-ligne:${YAO}`, JSON.stringify([started('1')]));
  expect(begunPayments(app, YAO)).toEqual([started('1')]);
  await check(app, started('1'), 'CONFIRMED');
  expect(begunPayments(app, YAO)).toEqual([]);
});
