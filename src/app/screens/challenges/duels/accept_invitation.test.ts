/*
 * Plays two invitations that crossed, one received and one sent, against a small imitation of the
 * server. Checked are the duel that begins and the messages posted on the way.
 */
import { expect, test } from 'vitest';
import type { ServerVerbs } from '../../../../core/server/api';
import { acceptedDuel, acceptInvitation } from './accept_invitation';

const invitation = { status: 'INVITE', opponent: { name: 'Awa Koné' }, themeTitle: 'Pourcentages' };
const received = { ...invitation, id: 'b', mine: 'OPPONENT' };
/**
 * The id is a parameter because the order of ids decides which of the two is accepted.
 */
const sent = (id: string) => ({ ...invitation, id, mine: 'CHALLENGER' });

/** A school where the invitation received is accepted, with what it is told. */
function school(duels: object[] = []) {
  const told: string[] = [];
  const post = async (path: string) => {
    // Keeps the last two parts of the path, the duel and the verb, as in b accept.
    told.push(path.split('/').slice(-2).join(' '));
    return { status: 'ACCEPTE' };
  };
  // Only duel b reads as accepted, as if it had begun without an answer from this student.
  const direct = async (path: string) => ({ status: path.includes('/b/') ? 'ACCEPTE' : 'INVITE' });
  return { told, api: { post, direct, get: async () => duels } as unknown as ServerVerbs };
}

// Against b, the own c comes later and is cancelled; the own a comes first, so nothing is posted
// and a is the duel returned.
test.each([
  ['begins the duel, and takes back the own one', acceptInvitation, sent('c'), 'b', ['b accept', 'c cancel']],
  ['waits for the own one where that is to be accepted', acceptInvitation, sent('a'), 'a', []],
  ['begins the duel also when nobody answered', acceptedDuel, sent('c'), 'b', ['c cancel']],
])('of two crossed invitations, accepting one %s', async (_, accept, own, begun, expected) => {
  const { api, told } = school();
  expect(await accept(api, 'b', [received, own])).toMatchObject({ id: begun });
  expect(told).toEqual(expected);
});
