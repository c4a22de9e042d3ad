import { openYear } from '../../../../core/rules/school_years';
import type { ServerVerbs } from '../../../../core/server/api';
import type { FoundStudent, IntentionsFound } from '../../../../core/server/endpoints/direction_home';
import { academyStudents, type StudentRow } from '../../../../core/server/endpoints/student_files';
import { schoolYears } from '../../../../core/server/endpoints/teacher';
import { objects } from '../../../../core/server/readers';
import { ds, joined } from '../../../format/texts';

/** A pupil or a student whom a search has found. */
export interface Person {
  id: string;
  /** Names the file that tells more. */
  fileId: string;
  name: string;
  line: string;
  /** Went to another university. */
  transferred: boolean;
}

/** The pupils that a phrase names. */
export function pupilsIn({ students }: IntentionsFound): Person[] {
  return objects<FoundStudent>(students).map(({ id, name, classCode, matricule }) => ({
    id: ds(id),
    fileId: ds(id),
    name: ds(name),
    line: joined(ds(classCode), ds(matricule)),
    transferred: false,
  }));
}

/** Finds the students of the open year, which is asked for once. */
export function studentFinder(api: ServerVerbs, schoolId: string): (words: string) => Promise<Person[]> {
  let year: Promise<string | null> | null = null;
  return async (words) => {
    year ??= schoolYears(api, schoolId).then(openYear);
    const yearId = await year.catch((failure: unknown) => {
      year = null;
      throw failure;
    });
    if (!yearId) return [];
    const { rows } = await academyStudents(api, schoolId, yearId, words);
    return objects<StudentRow>(rows).map(studentIn);
  };
}

const studentIn = ({ id, studentId, name, programName, level, ...more }: StudentRow): Person => ({
  id: ds(id) || ds(studentId),
  fileId: ds(studentId) || ds(id),
  name: ds(name),
  line: joined(ds(programName), ds(level), ds(more.matricule)),
  transferred: more.transferred === true,
});
