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
  /** What counts as proposed from here: what the next read shows, or whatever is new one day. */
  private _awaited: 'next' | 'new' | null = null;

  constructor(id: string) {
    this._id = id;
  }

  /** What is proposed from here may be accepted before the next look. Without an answer it may reach the school later, too. */
  async follow(api: ServerVerbs, proposal: Promise<unknown>): Promise<void> {
    const failure = await proposal.then(
      () => null,
      (reason) => reason,
    );
    if (isRefusal(failure)) return;
    this._awaited = failure === null ? 'next' : 'new';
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
    const unknown = again.filter(({ id }) => !this._proposed.has(id));
    for (const { id, status } of unknown) {
      this._proposed.set(id, this._awaited !== null || status === 'INVITE');
    }
    if (this._awaited === 'next' || unknown.length > 0) this._awaited = null;
    return { all, open: again.filter(({ id }) => this._proposed.get(id)) };
  }
}
