import { OneAtATime } from '../../../core/one_at_a_time';
import type { ServerVerbs } from '../../../core/server/api';
import { ApiException } from '../../../core/server/api_exception';
import { finishLifePlay, sendLifeAutoeval } from '../../../core/server/endpoints/life_game';
import type { VieLocal } from '../../../core/store/vie_local';

/** What becomes of something that could not be sent. */
export type Refusal =
  /** Nothing else would pass now either. */
  | 'stop'
  /** It may pass another time. */
  | 'later'
  /** The university will not have it. */
  | 'never';

/** An ended session or a server in trouble refuses nothing for good. */
export function refusalOf(failure: unknown): Refusal {
  if (!(failure instanceof ApiException)) return 'stop';
  const { status, code } = failure;
  if (status === 0 || status === 401 || status === 429) return 'stop';
  return status === 408 || status >= 500 || code === 'VIE_NON_OUVERT' ? 'later' : 'never';
}

/** Answers without a name carry no identifier: two at once would send them twice. */
const flushes = new OneAtATime();

/**
 * Sends what the device still owes the university: missions that were finished, then self-assessments whose time has
 * come. True when a finish was accepted. The client and the store are those of one account from the first to the last.
 */
export function vieFlush(api: ServerVerbs, local: VieLocal): Promise<boolean> {
  return flushes.run(async () => {
    let accepted = false;
    for (const play of local.pendingFinishes) {
      const refusal = await send(() => finishLifePlay(api, play));
      if (refusal === 'stop') return accepted;
      if (refusal !== 'later') await local.removePendingFinish(play);
      accepted ||= refusal === null;
    }
    for (const sending of local.dueAutoevals(new Date())) {
      const { themeCode, version, moment, answers } = sending;
      const refusal = await send(() => sendLifeAutoeval(api, { themeCode, version, moment, answers }));
      if (refusal === 'stop') return accepted;
      if (refusal !== 'later') await local.removeAutoevalSend(sending);
    }
    return accepted;
  });
}

/**
 * The same for the end of one play, whose mission begins anew: the university would otherwise go on with that play. Fails
 * where it may be taken another time.
 */
export function finishFirst(api: ServerVerbs, local: VieLocal, play: string): Promise<void> {
  return flushes.run(async () => {
    if (!local.pendingFinishes.includes(play)) return;
    await finishLifePlay(api, play).catch((failure: unknown) => {
      if (refusalOf(failure) !== 'never') throw failure;
    });
    await local.removePendingFinish(play);
  });
}

/** Null once it has arrived. */
async function send(request: () => Promise<unknown>): Promise<Refusal | null> {
  try {
    await request();
    return null;
  } catch (failure) {
    return refusalOf(failure);
  }
}
