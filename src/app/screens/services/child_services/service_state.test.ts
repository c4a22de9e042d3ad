/*
 * Checks the three answers that are drawn from one service entry: what its tile says, which
 * operations a family may ask for, and whether requests are taken at all. The rows combine a few
 * small fixtures by spreading them, so a case differs from its neighbour by one member or two.
 */
import { expect, test } from 'vitest';
import { offered, takesRequests, tileState } from './service_state';

const open = { acceptsRequests: true };
const pending = { requests: [{ id: '1', status: 'COMPLEMENTS', statusLabel: 'Complément demandé' }] };
const free = { ...open, state: 'NON_INSCRIT' };
const active = { ...open, state: 'ACTIF' };

test.each([
  ['enrolled', { ...active, detail: 'Circuit A' }, { kind: 'active', detail: 'Circuit A' }],
  ['enrolled, and asking for a change', { ...active, ...pending }, { kind: 'active', detail: '' }],
  ['in a state of its own', { state: 'EN_PAUSE' }, { kind: 'suspended', detail: '' }],
  ['without a state', {}, { kind: 'suspended', detail: '' }],
  ['not enrolled', free, { kind: 'free' }],
  ['asked for', { ...free, ...pending }, { kind: 'asked', status: 'Complément demandé', awaited: true }],
])('a tile tells that a child is %s', (_, entry, state) => {
  expect(tileState({ service: 'CANTINE', ...entry })).toEqual(state);
});

// 'pending' still counts as taking requests, since takesRequests doesn't look at those in
// progress; only 'closed' goes with false. ETUDE accepts requests too, yet is closed to a child
// who isn't enrolled, while one who is enrolled may leave.
test.each([
  ['CANTINE', free, ['INSCRIPTION']],
  ['CANTINE', active, ['MODIFICATION', 'RENOUVELLEMENT', 'DESINSCRIPTION']],
  ['CANTINE', { ...active, ...pending }, 'pending'],
  ['CANTINE', { state: 'ACTIF' }, 'closed'],
  ['TRANSPORT', active, ['MODIFICATION', 'DESINSCRIPTION']],
  ['BIBLIOTHEQUE', { ...open, state: 'SUSPENDU' }, ['DESINSCRIPTION']],
  ['ACTIVITES', { ...free, ...pending }, ['INSCRIPTION']],
  ['ACTIVITES', { ...active, ...pending }, ['INSCRIPTION', 'DESINSCRIPTION']],
  ['ETUDE', active, ['DESINSCRIPTION']],
  ['ETUDE', free, 'closed'],
])('%s, %o: a family may ask for %o', (service, entry, operations) => {
  expect(offered({ service, ...entry })).toEqual(operations);
  expect(takesRequests({ service, ...entry })).toBe(operations !== 'closed');
});
