/*
 * Answers with a student's results: credits over the whole course, the reasons why a choice must
 * be put right, and each semester. The records supply the grades, and `shown` works out the totals
 * and labels of a semester at each request.
 */
import { paths } from '../frame';
import {
  averageOf,
  creditsAcquired,
  creditsOf,
  creditsWanted,
  resultsOf,
  type SemesterResults,
} from '../records/student_results';
import { choicesOf } from '../records/unit_choices';
import { myself } from './myself';

const STATUS_LABELS = { ACQUISE: 'Acquise', NON_ACQUISE: 'Non acquise', INCOMPLETE: 'Incomplète' };

function shown(result: SemesterResults) {
  const { semester, publishedAt, units } = result;
  const expected = units.reduce((sum, { credits }) => sum + credits, 0);
  // All the expected credits make a semester 'Validé', published or not; short of that,
  // publication decides. Units of 5 and 3 credits with only the first acquired give 5 of 8:
  // 'Validé en partie' once published, 'En cours' before.
  const acquired = creditsOf(result);
  return {
    kind: publishedAt ? 'DEFINITIF' : 'PROVISOIRE',
    semester,
    publishedAt,
    summary: {
      statusLabel: acquired === expected ? 'Validé' : publishedAt ? 'Validé en partie' : 'En cours',
      average: averageOf(units.flatMap(({ elements }) => elements)),
      creditsAcquired: acquired,
      creditsExpected: expected,
    },
    units: units.map((unit) => ({
      ...unit,
      statusLabel: STATUS_LABELS[unit.status],
      creditsAcquired: unit.status === 'ACQUISE' ? unit.credits : 0,
    })),
  };
}

/** Grades and credits, a semester at a time. */
export const results = paths();

results.get('/academy/portal/results', (c) => {
  const me = myself(c);
  // `flatMap` drops the choices that give an empty array. Each semester has its details under one
  // key, `definitive` or `provisional`, depending on publication.
  return c.json({
    credits: { acquired: creditsAcquired(c.var.school, me), total: creditsWanted(me) },
    regularization: choicesOf(c.var.school, me).flatMap(({ atDesk }) =>
      atDesk?.status === 'A_REGULARISER' ? { reason: atDesk.reason } : [],
    ),
    notes: { none: 'Vos résultats paraîtront ici après la première session d’examens.' },
    semesters: resultsOf(c.var.school, me).map((result) => ({
      semester: result.semester,
      [result.publishedAt ? 'definitive' : 'provisional']: shown(result),
    })),
  });
});
