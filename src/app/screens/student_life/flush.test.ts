import { expect, test } from 'vitest';
import type { ServerVerbs } from '../../../core/server/api';
import { ApiException } from '../../../core/server/api_exception';
import { VieLocal } from '../../../core/store/vie_local';
import { openMemoryStore } from '../../../testing/memory_store';
import { vieFlush } from './flush';

/** A university that answers each request with the next of these statuses; 200 accepts. */
async function flushed(statuses: number[], code = 'REFUS') {
  const local = new VieLocal(await openMemoryStore(), 'fatou');
  for (const play of ['p1', 'p2']) await local.addPendingFinish(play, 'amis');
  // Dated seven hours back so that the answers are already due when the flush looks for them.
  const long = new Date(Date.now() - 7 * 3_600_000);
  await local.saveAutoeval('amis', 1, 'AVANT', [1, 2], long);
  const sent: string[] = [];
  const post = async (path: string) => {
    sent.push(path.split('/').at(-2)!);
    const status = statuses[sent.length - 1] ?? 200;
    if (status !== 200) throw new ApiException(status, code, 'Non.');
    return {};
  };
  const accepted = await vieFlush({ post } as unknown as ServerVerbs, local);
  return {
    accepted,
    sent: sent.length,
    finishes: local.pendingFinishes,
    answers: local.dueAutoevals(new Date()).length,
  };
}

// Statuses go by the order of requests, and 200 follows once they run out. With 500, 200, 503, p1
// stays for later, p2 is accepted and removed, and the answers stay.
test.each<[string, number[], object]>([
  ['everything arrives', [], { accepted: true, sent: 3, finishes: [], answers: 0 }],
  ['no network ends it', [0], { accepted: false, sent: 1, finishes: ['p1', 'p2'], answers: 1 }],
  ['an ended session ends it', [200, 401], { accepted: true, sent: 2, finishes: ['p2'], answers: 1 }],
  [
    'trouble at the server only delays',
    [500, 200, 503],
    { accepted: true, sent: 3, finishes: ['p1'], answers: 1 },
  ],
  ['a refusal for good drops it', [409, 200, 422], { accepted: true, sent: 3, finishes: [], answers: 0 }],
])('%s', async (_, statuses, expected) => {
  expect(await flushed(statuses)).toEqual(expected);
});

// Under another code a 403 would drop all three; this code turns it into 'later'.
test('a game that is closed keeps what was played', async () => {
  const closed = await flushed([403, 403, 403], 'VIE_NON_OUVERT');
  expect(closed).toMatchObject({ finishes: ['p1', 'p2'], answers: 1 });
});
