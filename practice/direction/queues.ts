/*
 * Counts what waits in each work queue of a school and gives each queue a priority and a link.
 * `waitingIn` mixes counts taken from the records with the fixed ones of `ELSEWHERE`, and
 * `queuesOf` turns the result into a list. The order of the keys in that result matters, as it
 * becomes the priority.
 */
import type { School } from '../establishments';
import { absencesToday } from '../records/absences';
import { declarations } from '../records/declarations';
import { evaluations } from '../records/evaluations';
import { accounts } from '../records/fees';
import { isWaiting, justifications } from '../records/justifications';
import type { SchoolState } from '../state';

/** What only the desktop application works on. The application doesn't know the last one. */
const ELSEWHERE = {
  CASH_SESSIONS_TO_VALIDATE: 2,
  DOCUMENTS_TO_VALIDATE: 0,
  ASSIGNMENTS_TO_VALIDATE: 1,
  SERVICE_REQUESTS_TO_DECIDE: 3,
  FINANCE_REQUESTS_PENDING: 0,
  GRADE_CORRECTIONS: 0,
  APPEALS_OPEN: 1,
  INVENTORY_TO_SIGN: 4,
};

/**
 * A code without an entry gets a path made from its name: `GRADES_TO_VALIDATE` leads to
 * `/a-traiter/grades_to_validate`.
 */
const LINKS: Record<string, string> = {
  JUSTIFICATIONS_PENDING: '/presences/justificatifs?statut=A_EXAMINER',
  ABSENCES_TO_CONFIRM: '/presences/absences',
  ATTENDANCE_TO_VERIFY: '/presences/absences?vue=verifier',
};

/** How much waits in each queue of a school. */
export function waitingIn(school: SchoolState, { id: schoolId }: School): Record<string, number> {
  // The school must belong to one of the establishments; otherwise the destructuring throws.
  const { prefix, quiet } = school.establishments.find(({ schools }) =>
    schools.some(({ id }) => id === schoolId),
  )!;
  // Student ids begin with the establishment's prefix. The dash keeps a prefix from matching a
  // longer one that starts with the same letters.
  const here = ({ studentId }: { studentId: string }) => studentId.startsWith(`${prefix}-`);
  const classes = school.everyClass.filter((one) => one.schoolId === schoolId).map(({ id }) => id);
  // Split below by `seenAtGate` into two queues, so an unconfirmed absence counts in exactly one
  // of them.
  const toTreat = absencesToday(school, schoolId).filter(({ confirmed }) => !confirmed);
  const elsewhere = Object.entries(ELSEWHERE).map(([code, count]) => [code, quiet ? 0 : count]);
  return {
    ABSENCES_TO_CONFIRM: toTreat.filter(({ seenAtGate }) => !seenAtGate).length,
    ATTENDANCE_TO_VERIFY: toTreat.filter(({ seenAtGate }) => seenAtGate).length,
    JUSTIFICATIONS_PENDING: justifications(school).filter((one) => here(one) && isWaiting(one)).length,
    GRADES_TO_VALIDATE: evaluations(school).filter(
      ({ status, classId }) => status === 'SOUMISE' && classes.includes(classId),
    ).length,
    DECLARATIONS_PENDING: declarations(school).filter((one) => here(one) && one.status === 'PENDING').length,
    PAYMENTS_PENDING: accounts(school).payments.filter((one) => here(one) && one.status === 'PENDING').length,
    ...Object.fromEntries(elsewhere),
  };
}

export function queuesOf(school: SchoolState, place: School) {
  // Priorities follow the order in which `waitingIn` writes its keys: `ABSENCES_TO_CONFIRM` is 1,
  // `PAYMENTS_PENDING` 6, and the fixed queues take 7 to 14. Moving a key there changes its rank
  // here.
  return Object.entries(waitingIn(school, place)).map(([code, count], index) => ({
    code,
    count,
    priority: index + 1,
    link: LINKS[code] ?? `/a-traiter/${code.toLowerCase()}`,
  }));
}
