import { dayOf } from '../days';
import { localId } from '../pupils';
import type { SchoolState } from '../state';
import { duelGainsOf } from './known_duels';
import { teamGainsOf } from './known_teams';
import { soloCorrections, soloPlaysOf } from './solo';

/** What a student won at some instant, in milliseconds; nothing, too, tells that they played. */
export interface Gain {
  at: number;
  points: number;
}

const DAY = 86_400_000;

/** Before anything that the school remembers in detail, by student: how many days ago, and how much. */
const LONG_AGO: Record<string, [daysAgo: number, points: number]> = {
  'el-1': [90, 1305],
  'el-61': [200, 11_400],
};

function earlierGains({ startedAt }: SchoolState, student: string): Gain[] {
  const known = LONG_AGO[localId(student)];
  return known ? [{ at: startedAt.getTime() - known[0] * DAY, points: known[1] }] : [];
}

export function gainsOf(school: SchoolState, student: string): Gain[] {
  const alone = soloPlaysOf(school, student).flatMap(soloCorrections);
  const together = [...duelGainsOf(school, student), ...teamGainsOf(school, student)];
  return [...earlierGains(school, student), ...alone, ...together];
}

export const pointsOf = (school: SchoolState, student: string, until = Number.POSITIVE_INFINITY) =>
  gainsOf(school, student).reduce((sum, { at, points }) => (at <= until ? sum + points : sum), 0);

/** Each level asks for a hundred points more than the one before it. */
const startOf = (level: number) => 50 * level * (level - 1);

export function levelAt(points: number): number {
  let level = 1;
  while (startOf(level + 1) <= points) level += 1;
  return level;
}

/** Up to today, or to yesterday while nothing was played today. */
function streakOf(school: SchoolState, student: string): number {
  const played = new Set(gainsOf(school, student).map(({ at }) => dayOf(new Date(at))));
  const last = played.has(school.day()) ? 0 : 1;
  let days = 0;
  while (played.has(school.day(-last - days))) days += 1;
  return days;
}

export function standingOf(school: SchoolState, student: string) {
  const xp = pointsOf(school, student);
  const level = levelAt(xp);
  return {
    xp,
    level,
    xpLevelStart: startOf(level),
    xpNextLevel: startOf(level + 1),
    streakDays: streakOf(school, student),
  };
}
