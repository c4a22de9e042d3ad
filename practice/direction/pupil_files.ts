/*
 * Gives a school's staff the file of one pupil of their own establishment, with status, enrolment
 * and guardians.
 */
import { yearLabel } from '../days';
import { paths, refuse, signedIn } from '../frame';
import { matriculeOf } from '../pupils';
import { birthDateOf, filedGuardians, hasLeft } from '../records/pupil_files';

/** What a school's staff reads of a pupil. */
export const pupilFiles = paths();

pupilFiles.get('/students/:id', (c) => {
  const { school } = c.var;
  const { establishment, kind } = signedIn(c);
  const pupil = school.pupils.find((one) => one.id === c.req.param('id'));
  // An account that isn't staff, an unknown id and a pupil from elsewhere all get the same 404, so
  // the answer doesn't tell which it was.
  if (kind !== 'STAFF' || pupil?.establishment !== establishment) {
    refuse(404, 'STUDENT_NOT_FOUND', 'Cet élève n’est pas inscrit dans votre établissement.');
  }
  const gone = hasLeft(pupil);
  const enrollment = { year: yearLabel(school), classCode: pupil.classCode, startsOn: school.day(-135) };
  // Having left wins over having a class. Without a class code, a pupil who hasn't left is
  // `PREINSCRIT` and `enrollments` is empty.
  return c.json({
    lastName: pupil.lastName,
    firstNames: pupil.firstNames,
    sex: pupil.sex,
    birthDate: birthDateOf(school, pupil),
    status: gone ? 'PARTI' : pupil.classCode ? 'INSCRIT' : 'PREINSCRIT',
    matricule: pupil.classCode && matriculeOf(pupil),
    enrollments: pupil.classCode ? [{ ...enrollment, status: gone ? 'CLOSE' : 'ACTIVE' }] : [],
    guardians: filedGuardians(school, pupil),
  });
});
