import type { ServerVerbs } from '../../../../core/server/api';
import { gamePlay, resumeGamePlay } from '../../../../core/server/endpoints/challenges';
import { ds } from '../../../format/texts';

interface LeftPlay {
  playId?: unknown;
  /** Empty while the play was never interrupted: it then only needs to be read. */
  interruptedAt?: unknown;
}

/** A play that was left, where it was. */
export const resumedPlay = (api: ServerVerbs, { playId, interruptedAt }: LeftPlay) =>
  interruptedAt == null ? gamePlay(api, ds(playId)) : resumeGamePlay(api, ds(playId));
