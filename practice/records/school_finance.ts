/*
 * Works out how a school stands with its fees: what is due, what came in and what is late. Online
 * payments go through their confirmation before the accounts are read, since only confirmed ones
 * count. The list of fees with their remainders is computed once, then handed on to find the late
 * ones and to add up the totals.
 */
import { moment } from '../days';
import type { SchoolState } from '../state';
import { sum } from '../sums';
import { accounts, type Fee } from './fees';
import { confirmOnline } from './online_payments';

interface Owed {
  fee: Fee;
  remaining: number;
}

/** The fees of one school with what is left of each, in one pass over its payments. */
export function owedIn(school: SchoolState, schoolId: string): Owed[] {
  confirmOnline(school);
  const pupils = new Set(
    school.everyClass
      .filter((one) => one.schoolId === schoolId)
      .flatMap((one) => one.pupils.map(({ id }) => id)),
  );
  const { fees, payments } = accounts(school);
  const paid = new Map<string, number>();
  // One payment may be shared between several fees, so amounts are gathered by fee id: shares of
  // 10 000 and 5 000 for the same fee leave 15 000 less to pay.
  for (const { status, shares } of payments) {
    if (status !== 'CONFIRMED') continue;
    for (const [fee, share] of shares) paid.set(fee, (paid.get(fee) ?? 0) + share);
  }
  return fees
    .filter(({ studentId }) => pupils.has(studentId))
    .map((fee) => ({ fee, remaining: fee.due - (paid.get(fee.id) ?? 0) }));
}

/** What its families should have paid by now, by pupil. */
export function overdueIn(
  school: SchoolState,
  schoolId: string,
  owed = owedIn(school, schoolId),
): Map<string, number> {
  const today = school.day();
  const byPupil = new Map<string, number>();
  for (const { fee, remaining } of owed) {
    // Dates are compared as text. A fee due today isn't late yet; it becomes so tomorrow.
    if (remaining === 0 || fee.dueDate >= today) continue;
    byPupil.set(fee.studentId, (byPupil.get(fee.studentId) ?? 0) + remaining);
  }
  return byPupil;
}

export function schoolFinance(school: SchoolState, schoolId: string) {
  const owed = owedIn(school, schoolId);
  // Passing the list on spares a second pass over the payments.
  const overdue = overdueIn(school, schoolId, owed);
  const netDue = sum(owed.map(({ fee }) => fee.due));
  const remaining = sum(owed.map((one) => one.remaining));
  // Payments are tied to this school through its pupils who have at least one fee.
  const billed = new Set(owed.map(({ fee }) => fee.studentId));
  const midnight = moment(school.day(), '00:00');
  const today = accounts(school).payments.filter(
    ({ status, studentId, createdAt }) =>
      createdAt >= midnight && status === 'CONFIRMED' && billed.has(studentId),
  );
  // With 200 due and 50 remaining, 150 was collected and the rate is 75, a percentage. Where
  // nothing is due the rate is 0, which avoids dividing by zero.
  return {
    netDue,
    remaining,
    collectedOnDue: netDue - remaining,
    yearRecoveryRate: netDue > 0 ? (100 * (netDue - remaining)) / netDue : 0,
    collectedToday: sum(today.map(({ amount }) => amount)),
    receiptsToday: today.length,
    overdue: sum([...overdue.values()]),
    studentsWithOverdue: overdue.size,
  };
}
