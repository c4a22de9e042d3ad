import type { Grade } from '../../../core/server/endpoints/grades';
import { text } from '../../../core/server/readers';

export interface SubjectGrades {
  /** Empty for grades that belong to none. */
  subject: string;
  grades: Grade[];
}

/** In the order of the school, of the subjects and in each of them. */
export function bySubject(grades: readonly Grade[]): SubjectGrades[] {
  const subjects = new Map<string, Grade[]>();
  for (const grade of grades) {
    const subject = text(grade.subjectName);
    subjects.set(subject, [...(subjects.get(subject) ?? []), grade]);
  }
  return [...subjects].map(([subject, own]) => ({ subject, grades: own }));
}
