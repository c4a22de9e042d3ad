/*
 * Picks a pupil's newest grades and tells how one compares with its predecessor; both go by the
 * validation day, or the day held where there is none.
 */
import { inTime } from '../../../../core/rules/days';
import { markRatio } from '../../../../core/rules/grades';
import type { ChildGrades, Grade } from '../../../../core/server/endpoints/grades';
import { objects, text } from '../../../../core/server/readers';

const dateOf = ({ validatedAt, heldOn }: Grade) => text(validatedAt) || text(heldOn);

const newestFirst = (one: Grade, other: Grade) => inTime(dateOf(other), dateOf(one));

export function latestGrades(answer: ChildGrades | null, count = 3): Grade[] {
  return objects<Grade>(answer?.grades).sort(newestFirst).slice(0, count);
}

/** Whether a grade rises (1) or falls (-1) against the one before in its subject; null where it does neither. */
export function gradeTrend(grade: Grade, all: readonly Grade[]): 1 | -1 | null {
  // Strictly earlier, so grades of one day are not compared with each other.
  const [before] = all
    .filter(
      ({ id, subjectName, ...dates }) =>
        subjectName === grade.subjectName && id !== grade.id && dateOf(dates) < dateOf(grade),
    )
    .sort(newestFirst);
  // If the one before has no ratio, as after an absence, the trend is null; no older grade is
  // tried.
  const [now, then] = [markRatio(grade), before ? markRatio(before) : null];
  if (now === null || then === null || Math.abs(now - then) < 0.001) return null;
  return now > then ? 1 : -1;
}
