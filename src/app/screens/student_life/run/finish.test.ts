/*
 * Runs `finishPlay` against a stubbed `post` and a store in memory, once per kind of server
 * answer. Each row gives the failure to throw, or null for success, then the expected ending and
 * what the device must still hold afterwards.
 */
import { expect, test } from 'vitest';
import type { ServerVerbs } from '../../../../core/server/api';
import { ApiException } from '../../../../core/server/api_exception';
import { VieLocal } from '../../../../core/store/vie_local';
import { openMemoryStore } from '../../../../testing/memory_store';
import { type Ending, finishPlay } from './finish';

const waiting = (offline: boolean): Ending => ({ state: 'waiting', offline });

test.each<[string, ApiException | null, Partial<Ending>, object]>([
  ['is recorded', null, { state: 'recorded' }, { finishes: [], choices: {} }],
  ['waits for the network', new ApiException(0, 'UNREACHABLE', ''), waiting(true), { finishes: ['p'] }],
  [
    'waits for a new session',
    new ApiException(401, 'SESSION_EXPIRED', ''),
    waiting(false),
    { finishes: ['p'] },
  ],
  ['waits for a server in trouble', new ApiException(503, '', ''), waiting(false), { finishes: ['p'] }],
  [
    'waits for the game to open',
    new ApiException(403, 'VIE_NON_OUVERT', ''),
    waiting(false),
    { finishes: ['p'] },
  ],
  ['is refused for good', new ApiException(409, '', ''), { state: 'refused' }, { finishes: [] }],
])('the end of a mission %s', async (_, failure, ending, kept) => {
  const local = new VieLocal(await openMemoryStore(), 'fatou');
  await local.setChoice('p', 'decision-1', 'a');
  // A null failure resolves with points; otherwise the exception rejects, as a failed request
  // would.
  const post = async () => (failure ? Promise.reject(failure) : { points: 30 });

  expect(await finishPlay({ post } as unknown as ServerVerbs, local, 'p', 'amis')).toMatchObject(ending);
  const { pendingFinishes: finishes } = local;
  // `kept` is spread last, so its keys win: by default the choice must survive, and the recorded
  // row alone overrides that with empty choices.
  expect({ finishes, choices: local.choicesOf('p') }).toEqual({ choices: { 'decision-1': 'a' }, ...kept });
});
