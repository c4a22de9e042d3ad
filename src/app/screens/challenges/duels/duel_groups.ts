import type { GamePerson } from '../../../../core/server/endpoints/challenges';
import type { DuelInShort, DuelResult } from '../../../../core/server/endpoints/duels';
import { object, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

const LAST_FINISHED = 10;

/**
 * The duels by what can be done with them. Those that came to nothing are in none. Of two invitations that crossed each
 * other the one with the smaller `id` counts, on both devices: one player accepts it, the other one waits.
 */
export function duelGroups(duels: DuelInShort[]) {
  const having = (status: string) => duels.filter((duel) => duel.status === status);
  const invitations = having('INVITE').filter(({ id }) => {
    const other = crossedBy(duels, ds(id));
    return !other || ds(id) < ds(other.id);
  });
  return {
    received: invitations.filter(({ mine }) => mine === 'OPPONENT'),
    underWay: having('ACCEPTE'),
    sent: invitations.filter(({ mine }) => mine === 'CHALLENGER'),
    finished: having('TERMINE').slice(0, LAST_FINISHED),
  };
}

/** The invitation that went the other way, between the same players and for the same challenge; the first of several. */
export function crossedBy(duels: DuelInShort[], id: string): DuelInShort | undefined {
  const invitations = duels.filter(({ status }) => status === 'INVITE');
  const one = invitations.find((duel) => ds(duel.id) === id);
  return invitations
    .filter((other) => one && other.mine !== one.mine && matter(other) === matter(one))
    .toSorted((a, b) => (ds(a.id) < ds(b.id) ? -1 : 1))[0];
}

/** The others between the players of that duel, for the same challenge. */
export function playedAgain(duels: DuelInShort[], id: string): DuelInShort[] {
  const played = duels.find((duel) => ds(duel.id) === id);
  return duels.filter((duel) => played && duel !== played && matter(duel) === matter(played));
}

const matter = ({ opponent, themeTitle, level }: DuelInShort) =>
  JSON.stringify([object<GamePerson>(opponent).name, themeTitle, level]);

/** Gagné 3 – 1 */
export function outcomeOf({ outcome, me, them }: DuelResult): { label: string; won: boolean } {
  const won = outcome === 'GAGNE';
  const word = won ? 'Gagné' : outcome === 'PERDU' ? 'Perdu' : 'Égalité';
  return { label: `${word} ${whole(me)} – ${whole(them)}`, won };
}
