import { periodOn, periodsOf } from '../days';
import { paths } from '../frame';
import { evaluations } from '../records/evaluations';
import type { SchoolState } from '../state';
import { type Child, filled, mayRead, myChildren } from './children';

/** Those that were validated. */
function gradesOf(school: SchoolState, { id: pupilId }: Child) {
  const validated = evaluations(school).filter(({ status }) => status === 'VALIDEE');
  return validated.flatMap(({ id, subject, title, type, heldOn, coefficient, maxScore, grades }) => {
    const grade = grades.get(pupilId);
    const period = periodOn(school, heldOn);
    return grade
      ? {
          id,
          subjectName: subject.subjectName,
          title,
          type,
          heldOn,
          coefficient,
          maxScore,
          ...grade,
          periodId: period.id,
          periodName: period.name,
        }
      : [];
  });
}

const identity = ({ studentId, firstNames, lastName, classCode }: Child) =>
  filled({ studentId, firstNames, lastName, className: classCode });

export const grades = paths();

grades.get('/me/grades', (c) => {
  const { school } = c.var;
  const all = myChildren(c);
  return c.json({
    children: all
      .filter((child) => mayRead(child, 'notes'))
      .map((child) => ({ ...identity(child), periods: periodsOf(school), grades: gradesOf(school, child) })),
    withoutRight: all.filter((child) => !mayRead(child, 'notes')).map(identity),
  });
});
