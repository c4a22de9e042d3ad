import { dayOf } from '../days';
import { localId } from '../pupils';
import type { SchoolState } from '../state';
import { duelGainsOf } from './known_duels';
import { teamGainsOf } from './known_teams';
import { isAccount, numberOf } from './players';
import { soloCorrections, soloPlaysOf } from './solo';

/** What a student won at some instant, in milliseconds; nothing, too, tells that they played. */
export interface Gain {
  at: number;
  points: number;
}

const DAY = 86_400_000;

type Earlier = [daysAgo: number, points: number][];

/** What accounts won before anything that the school remembers in detail. */
const LONG_AGO: Record<string, Earlier> = { 'el-1': [[90, 1305]], 'el-61': [[200, 11_400]] };

/** The others have played for months; only those of the common year did so this week. */
function wonAlone(student: string): Earlier {
  const number = numberOf(student);
  const lately: Earlier = number > 300 ? [[3, 10 * (number % 17)]] : [];
  return [[120, 1500 + ((number * 370) % 3000)], [12, 60 * (number % 12)], ...lately];
}

function earlierGains(school: SchoolState, student: string): Gain[] {
  const earlier = isAccount(school, student) ? (LONG_AGO[localId(student)] ?? []) : wonAlone(student);
  return earlier.map(([daysAgo, points]) => ({ at: school.startedAt.getTime() - daysAgo * DAY, points }));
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
