import type { ServerVerbs } from '../../../../core/server/api';
import { isRefusal } from '../../../../core/server/api_exception';
import { duels } from '../../../../core/server/endpoints/duels';
import { ds } from '../../../format/texts';
import { acceptedDuel, acceptInvitation, type BegunDuel } from './accept_invitation';
import { playedAgain } from './duel_groups';

/**
 * Looks for the rematch of a duel, as often as it is asked: what the opponent proposes is accepted, what was accepted is
 * entered. Only what was proposed counts: the players may have a match of their tournament too, which waits for them.
 */
export class RematchSearch {
  /** The `id` of the duel that was played. */
  private readonly _id: string;
  /** By `id`, whether it is open to both. */
  private readonly _proposed = new Map<unknown, boolean>();
  /** What counts as proposed from here: what is new at the next look, or the first that is new at any. */
  private _awaited: 'next' | 'new' | null = null;

  constructor(id: string) {
    this._id = id;
  }

  /** A proposal leaves from here: the opponent may accept it before the next look. Gives its answer. */
  async follow<Answer>(proposal: Promise<Answer>): Promise<Answer> {
    try {
      const answer = await proposal;
      this._awaited = 'next';
      return answer;
    } catch (failure) {
      // The school may have it, or get it yet.
      if (!isRefusal(failure)) this._awaited = 'new';
      throw failure;
    }
  }

  async look(api: ServerVerbs): Promise<BegunDuel | null> {
    const all = await duels(api);
    const again = playedAgain(all, this._id);
    const unknown = again.filter(({ id }) => !this._proposed.has(id));
    for (const { id, status } of unknown) {
      this._proposed.set(id, this._awaited !== null || status === 'INVITE');
    }
    if (this._awaited === 'next' || unknown.length > 0) this._awaited = null;
    const open = again.filter(({ id }) => this._proposed.get(id));
    const begun = open.find(({ status }) => status === 'ACCEPTE');
    if (begun) return acceptedDuel(api, ds(begun.id), all);
    const invitation = open.find(({ status, mine }) => status === 'INVITE' && mine === 'OPPONENT');
    if (!invitation) return null;
    return acceptInvitation(api, ds(invitation.id), all).catch((failure) => {
      if (isRefusal(failure)) this._proposed.set(invitation.id, false);
      throw failure;
    });
  }
}
