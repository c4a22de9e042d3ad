import type { ServerVerbs } from '../../../../core/server/api';
import { isRefusal } from '../../../../core/server/api_exception';
import { type DuelInShort, duels } from '../../../../core/server/endpoints/duels';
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
  private _justProposed = false;

  constructor(id: string) {
    this._id = id;
  }

  /** One has left from here, maybe without an answer: the opponent may accept it before the next look. */
  async proposed(api: ServerVerbs): Promise<void> {
    this._justProposed = true;
    await this._read(api).catch(() => {});
  }

  async look(api: ServerVerbs): Promise<BegunDuel | null> {
    const { all, open } = await this._read(api);
    const begun = open.find(({ status }) => status === 'ACCEPTE');
    if (begun) return acceptedDuel(api, ds(begun.id), all);
    const invitation = open.find(({ status, mine }) => status === 'INVITE' && mine === 'OPPONENT');
    if (!invitation) return null;
    return acceptInvitation(api, ds(invitation.id), all).catch((failure) => {
      if (isRefusal(failure)) this._proposed.set(invitation.id, false);
      throw failure;
    });
  }

  private async _read(api: ServerVerbs): Promise<{ all: DuelInShort[]; open: DuelInShort[] }> {
    const all = await duels(api);
    const again = playedAgain(all, this._id);
    for (const { id, status } of again) {
      if (!this._proposed.has(id)) this._proposed.set(id, this._justProposed || status === 'INVITE');
    }
    this._justProposed = false;
    return { all, open: again.filter(({ id }) => this._proposed.get(id)) };
  }
}
