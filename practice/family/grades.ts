/*
 * Answers with a family's validated grades, and with a summary by period that adds report cards
 * and class means. `evaluationsOf` feeds both, so an evaluation that is not validated appears in
 * neither. The right to `notes` is checked in the routes and not in the helpers, so any other
 * caller of `gradesOf` or `periodSummaries` has to check it first.
 */
import { openingOf } from '../common/documents';
import { type Period, periodOn, periodsOf, yearLabel } from '../days';
import { establishment } from '../establishments';
import { type Asked, paths, signedIn } from '../frame';
import { type Evaluation, evaluations } from '../records/evaluations';
import { latestResult, mayDownload, reportCardOf } from '../records/report_cards';
import type { SchoolState } from '../state';
import { taughtIn } from '../subjects';
import { mean } from '../sums';
import { type Child, filled, mayRead, myChildren } from './children';

/** Those of a pupil that were validated. */
function evaluationsOf(school: SchoolState, { id }: Child): Evaluation[] {
  return evaluations(school).filter(({ status, grades }) => status === 'VALIDEE' && grades.has(id));
}

export function gradesOf(school: SchoolState, child: Child) {
  return evaluationsOf(school, child).map(
    ({ id, subject, title, type, heldOn, validatedAt, coefficient, maxScore, grades }) => {
      // The day it was held decides the period, not the day it was validated.
      const period = periodOn(school, heldOn);
      return {
        id,
        subjectName: subject?.subjectName,
        title,
        type,
        heldOn,
        validatedAt,
        coefficient,
        maxScore,
        ...grades.get(child.id)!,
        periodId: period.id,
        periodName: period.name,
      };
    },
  );
}

/** Of the marks; a class where nobody has one has no mean. */
function meanOf({ grades }: Evaluation): number | null {
  // A makeup mark replaces the first one, and a pupil with neither is left out: 8, then 6 made up
  // by 12, then no mark give the mean of 8 and 12. A zero still counts, as `??` passes over null
  // and undefined alone.
  const marks = [...grades.values()].flatMap(({ makeupValue, value }) => makeupValue ?? value ?? []);
  return marks.length > 0 ? mean(marks) : null;
}

/** Where the school keeps the means of a class to itself. */
const withoutMeans = ({ classCode }: Child) => classCode === '5e B';

function periodSummary(c: Asked, child: Child, { id, name, startsOn, endsOn }: Period) {
  const { school } = c.var;
  const [first] = periodsOf(school);
  const held = evaluationsOf(school, child).filter(({ heldOn }) => startsOn <= heldOn && heldOn <= endsOn);
  const means = held.map((evaluation) => [evaluation.id, meanOf(evaluation)]);
  // Report cards exist for the first period only. A card makes the status PUBLIE even while that
  // period is running; otherwise the current period is EN_ATTENTE and the others NON_PUBLIE.
  const card = id === first!.id ? reportCardOf(school, child) : null;
  const current = startsOn <= school.day() && school.day() <= endsOn;
  return {
    id,
    name,
    current,
    status: card ? 'PUBLIE' : current ? 'EN_ATTENTE' : 'NON_PUBLIE',
    subjects: {
      evaluated: new Set(held.flatMap(({ subject }) => subject?.subjectName ?? [])).size,
      total: taughtIn(establishment(child.establishment)).length,
    },
    classStats: !withoutMeans(child),
    evaluationMeans: withoutMeans(child) ? {} : Object.fromEntries(means),
    ...(card && { bulletin: { ...card, openedAt: openingOf(c, card.documentId) ?? card.openedAt } }),
  };
}

/** None for a newcomer. */
export function periodSummaries(c: Asked, child: Child) {
  // A child without a class gets an empty list.
  const periods = child.classCode ? periodsOf(c.var.school) : [];
  return periods.map((period) => periodSummary(c, child, period));
}

function summaryOf(c: Asked, child: Child) {
  const { school } = c.var;
  // The caller must have made sure that there is a result, as the summary route does by its
  // filter. `of` and `rankDelta` are set apart so that they can be withheld together with the
  // class means.
  const { of, rankDelta, ...latest } = latestResult(school, child)!;
  return {
    studentId: child.studentId,
    className: child.classCode,
    yearLabel: yearLabel(school),
    canDownload: !signedIn(c).relative && mayDownload(child),
    latest: withoutMeans(child) ? latest : { ...latest, of, rankDelta },
    periods: periodSummaries(c, child),
  };
}

const identity = ({ studentId, firstNames, lastName, classCode }: Child) =>
  filled({ studentId, firstNames, lastName, className: classCode });

export const grades = paths();

grades.get('/me/grades', (c) => {
  const { school } = c.var;
  // Both lists below split this one on the same right, so each child lands in exactly one of them.
  const all = myChildren(c);
  return c.json({
    children: all
      .filter((child) => mayRead(child, 'notes'))
      .map((child) => ({ ...identity(child), periods: periodsOf(school), grades: gradesOf(school, child) })),
    withoutRight: all.filter((child) => !mayRead(child, 'notes')).map(identity),
  });
});

grades.get('/me/grades/summary', (c) => {
  const { school } = c.var;
  const graded = myChildren(c).filter((child) => mayRead(child, 'notes') && latestResult(school, child));
  return c.json({ children: graded.map((child) => summaryOf(c, child)) });
});
