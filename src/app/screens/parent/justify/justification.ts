import type {
  Attendance,
  Justification,
  SentJustification,
} from '../../../../core/server/endpoints/attendance';
import { count, text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';
import { reasons } from '../../../shared/justify/reasons';

const reasonNames = new Map<string, string>(reasons);

/** Raison de santé · 05/03/2025 au 07/03/2025 */
export function titleOf({ categoryLabel, category, fromDay, toDay }: Justification): string {
  const reason = text(categoryLabel) || (reasonNames.get(text(category)) ?? '');
  const end = toDay === fromDay ? '' : ` au ${dateFr(text(toDay))}`;
  return `${reason} · ${dateFr(text(fromDay))}${end}`;
}

/** What the family is told once its justification has arrived. */
export function confirmationOf({ ref, absencesCovered }: SentJustification): string {
  const covered = count(absencesCovered);
  const absences = covered > 0 ? ` : ${covered} absence(s) concernée(s)` : '';
  return `Justificatif ${text(ref)} envoyé à l’établissement${absences}. Vous serez informé(e) de sa décision.`;
}

/** The list as it is once this one has arrived, also where it was read since. */
export function withSent(known: Justification[], sent: Justification): Justification[] {
  return [sent, ...known.filter(({ ref }) => ref !== sent.ref)];
}

/** Whether the school may know this one already: for the same child, days and reason. */
export const isLike = (known: Justification, written: Justification): boolean =>
  (['studentId', 'category', 'fromDay', 'toDay'] as const).every(
    (member) => known[member] === written[member],
  );

/** The presences once one more justification of a child waits for the establishment's decision. */
export const withPending = (attendance: Attendance[], { studentId }: Justification): Attendance[] =>
  attendance.map((one) =>
    one.studentId === studentId
      ? { ...one, justificationsPending: count(one.justificationsPending) + 1 }
      : one,
  );
