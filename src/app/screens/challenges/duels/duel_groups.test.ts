import { expect, test } from 'vitest';
import { duelGroups } from './duel_groups';

const awa = { name: 'Awa Koné' };
const jean = { name: 'Jean Bamba' };
const invitation = { status: 'INVITE', opponent: awa, themeTitle: 'Pourcentages', level: 'DEBUTANT' };
const received = { ...invitation, id: 'b', mine: 'OPPONENT' };
const sent = (id: string, other: object = {}) => ({ ...invitation, id, mine: 'CHALLENGER', ...other });

test.each([
  ['the student’s own came first', sent('a'), ['a']],
  ['the opponent’s came first', sent('c'), ['b']],
  ['another challenge', sent('a', { level: 'EXPERT' }), ['b', 'a']],
  ['somebody else', sent('a', { opponent: jean }), ['b', 'a']],
  ['a duel that has begun', sent('a', { status: 'ACCEPTE' }), ['b']],
])('of two crossed invitations one stands: %s', (_, own, expected) => {
  const groups = duelGroups([received, own]);
  expect([...groups.received, ...groups.sent].map(({ id }) => id)).toEqual(expected);
});
