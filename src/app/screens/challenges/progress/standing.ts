/*
 * Words the student's own place: the rank appears only within the first `top` places, otherwise
 * the points alone.
 */
import type { Leaderboard } from '../../../../core/server/endpoints/game_teams';
import { isObject, numberOrNull, whole } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';

/** What the student reads of their own place; null where the ranking has none. */
export function standingOf({ me, top }: Leaderboard): { title: string; text: string } | null {
  if (!isObject<{ rank?: unknown; total?: unknown; xp?: unknown }>(me)) return null;
  const listed = whole(top);
  // The null check below matters: in JavaScript `null <= 10` is true. With `top` at 10, rank 10 is
  // written and rank 11 is not.
  const rank = numberOrNull(me.rank);
  const points = `${groupInt(whole(me.xp))} XP`;
  return {
    title:
      rank !== null && rank <= listed
        ? `Rang ${whole(rank)} sur ${whole(me.total)} · ${points}`
        : `${points} sur la période`,
    text:
      listed < 1
        ? 'Chacun ne voit que sa progression.'
        : `Au-delà du ${listed === 1 ? 'premier' : `${listed}e`} rang, chacun ne voit que sa progression.`,
  };
}
