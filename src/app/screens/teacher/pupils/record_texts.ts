/*
 * Turns what the server tells of evaluations, periods and attendance into French text. An
 * evaluation line contains the grade, which in turn writes its numbers through `figure`. Values go
 * through the readers before use, as their types promise little; a mark without a number reads as
 * a dash.
 */
import type {
  EvaluationRecord,
  PeriodRecord,
  SubjectRecord,
} from '../../../../core/server/endpoints/taught_pupils';
import { isObject, numberOrNull, objects, text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';
import { statusLook } from '../evaluations/status';

/**
 * Asked only once the kind is known not to be `NOTE`; a kind that is missing here is shown as its
 * code.
 */
const withoutMark: ReadonlyMap<string, string> = new Map([
  ['ABS_J', 'Absent(e), justifié'],
  ['ABS_NJ', 'Absent(e), non justifié'],
  ['DISPENSE', 'Dispensé(e)'],
]);

const attendance: ReadonlyMap<string, string> = new Map([
  ['ABSENT', 'Absence non justifiée'],
  ['ABSENCE_JUSTIFIEE', 'Absence justifiée'],
  ['EN_RETARD', 'Retard'],
]);

/** A status that is not listed reads as the school writes it. */
export const attendanceLabel = (status: unknown): string => attendance.get(text(status)) ?? text(status);

/** With all the decimals that the school counts. */
export function figure(value: unknown): string {
  // 12.5 reads "12,5" and 12 reads "12": nothing is rounded or padded.
  const number = numberOrNull(value);
  return number === null ? '-' : String(number).replace('.', ',');
}

/** 14 / 20 (rattrapage), or why there is no mark. */
export function gradeOf({ grade, max }: EvaluationRecord): string {
  if (!isObject<{ kind?: unknown; value?: unknown; makeupValue?: unknown }>(grade)) return 'Pas de note';
  const { kind, value, makeupValue } = grade;
  if (kind !== 'NOTE') return withoutMark.get(text(kind)) ?? text(kind);
  // Tests for a number and not for truth: value 8 with a makeup of 0 gives "0 / 20 (rattrapage)".
  const madeUp = numberOrNull(makeupValue) !== null;
  return `${figure(madeUp ? makeupValue : value)} / ${figure(max)}${madeUp ? ' (rattrapage)' : ''}`;
}

/** 05/03/2025 · Dictée : 12 / 20 (Saisie en cours) */
export function evaluationLine(evaluation: EvaluationRecord): string {
  const { heldOn, title, status } = evaluation;
  // Only a validated evaluation goes without its status.
  const state = status === 'VALIDEE' ? '' : ` (${statusLook(status).label})`;
  // The first ten characters of "2025-03-05T00:00:00Z" are the date, so that neither the hour nor
  // the time zone can shift the day.
  return `${dateFr(text(heldOn).slice(0, 10))} · ${text(title)} : ${gradeOf(evaluation)}${state}`;
}

/** The periods that hold something, with the subjects that do. */
export function filledPeriods(periods: unknown) {
  // Subjects are sifted before periods, because a period is judged by the subjects left to it. An
  // average of 0 keeps its subject.
  return objects<PeriodRecord>(periods)
    .map(({ subjects, general, ...period }) => ({
      ...period,
      general: isObject(general) ? general : null,
      subjects: objects<SubjectRecord>(subjects).filter(
        ({ evaluations, average }) => objects(evaluations).length > 0 || numberOrNull(average) !== null,
      ),
    }))
    .filter(({ subjects, general }) => general || subjects.length > 0);
}

export type FilledPeriod = ReturnType<typeof filledPeriods>[number];
