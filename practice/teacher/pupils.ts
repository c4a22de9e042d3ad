/*
 * Shows teachers the pupils of their classes, first as lists and then one pupil in detail. The
 * detail joins marks by period, attendance and guardians. For each period, periodRecords picks the
 * evaluations of the class that fall in it, subjectRecord narrows them to a subject, and averageOf
 * computes an average where no report card gives one. Being head teacher of the class adds the
 * general average.
 */
import { periodsOf } from '../days';
import { type Asked, paths, refuse, signedIn } from '../frame';
import { byName, identityOf, type Pupil, type SchoolClass } from '../pupils';
import { classesTaughtBy, coursesOf } from '../records/courses';
import { type Evaluation, evaluations } from '../records/evaluations';
import { guardiansOf } from '../records/guardians';
import { hasLeft } from '../records/pupil_files';
import { reportCardOf } from '../records/report_cards';
import { marksOf } from '../records/roll_calls';
import { FRENCH, type Subject } from '../subjects';

/** The head teacher, as the contacts of a class name her. */
const leads = (username: string, { code }: SchoolClass) => code === '6e A' && username === FRENCH.username;

const identity = (pupil: Pupil) => ({ id: pupil.id, ...identityOf(pupil) });

/** The pupils that somebody teaches, and what a teacher may know of each. */
export const taughtPupils = paths();

taughtPupils.get('/me/teaching/students', (c) => {
  const { school } = c.var;
  const person = signedIn(c);
  const courses = coursesOf(school, person);
  return c.json({
    classes: classesTaughtBy(school, person).map((one) => ({
      id: one.id,
      code: one.code,
      head: leads(person.username, one),
      subjects: courses
        .filter(({ schoolClass }) => schoolClass === one)
        .map(({ subject }) => subject.subjectName),
      students: byName(one.pupils).map(identity),
    })),
  });
});

taughtPupils.get('/me/teaching/students/:id', (c) => {
  const { school } = c.var;
  const person = signedIn(c);
  const id = c.req.param('id');
  // A pupil who is unknown, has left or is in a class of other teachers gets the same 404, so the
  // answer does not tell which it was.
  const schoolClass = classesTaughtBy(school, person).find(({ pupils }) =>
    pupils.some((one) => one.id === id && !hasLeft(one)),
  );
  if (!schoolClass) {
    refuse(404, 'STUDENT_NOT_FOUND', 'Cet élève n’est pas dans vos classes.');
  }
  // The search above has already found this id in the class, hence the assertion.
  const pupil = schoolClass.pupils.find((one) => one.id === id)!;
  const isHead = leads(person.username, schoolClass);
  // The level is the class code up to the space: '6e A' gives '6e'.
  return c.json({
    student: identity(pupil),
    class: { code: schoolClass.code, level: schoolClass.code.split(' ')[0]! },
    isHead,
    periods: periodRecords(c, pupil, schoolClass, isHead),
    attendance: attendanceRecord(c, pupil),
    guardians: guardiansOf(school, pupil).map((one) => ({ ...one, relationshipLabel: 'Responsable légal' })),
  });
});

/** The head teacher also reads the general average, once it is on a report card. */
function periodRecords(c: Asked, pupil: Pupil, schoolClass: SchoolClass, isHead: boolean) {
  const { school } = c.var;
  // Other subjects of the class stay out: a teacher sees marks for the courses they give, even as
  // head teacher.
  const courses = coursesOf(school, signedIn(c)).filter((one) => one.schoolClass === schoolClass);
  return periodsOf(school).map(({ name, startsOn, endsOn }, index) => {
    // The last day still belongs to the period; it closes the day after.
    const closed = endsOn < school.day();
    // Only the first period looks for a report card; the others get null, and with it no general
    // average.
    const card = index === 0 ? reportCardOf(school, pupil) : null;
    const held = evaluations(school).filter(
      ({ classId, heldOn }) => classId === schoolClass.id && startsOn <= heldOn && heldOn <= endsOn,
    );
    return {
      ordinal: index + 1,
      name,
      closed,
      general: isHead && card ? { average: card.average } : null,
      subjects: courses.map(({ subject }) => {
        // The report card is matched by the subject's name, so both must spell it alike.
        const printed = card?.subjects.find((one) => one.name === subject.subjectName);
        return subjectRecord(subject, held, pupil, closed, printed?.average);
      }),
    };
  });
}

/** The average that a report card gives is the one that counts. */
function subjectRecord(
  subject: Subject,
  held: Evaluation[],
  pupil: Pupil,
  closed: boolean,
  printed?: number,
) {
  const own = held.filter((one) => one.subject === subject);
  // With ??, a printed average of 0 still counts and is not computed again.
  const average = printed ?? averageOf(own, pupil);
  return {
    code: subject.subjectName.slice(0, 3).toUpperCase(),
    name: subject.subjectName,
    average,
    averageReason: average === null ? 'aucune note validée' : null,
    averageStatus: closed ? 'DEFINITIVE' : 'PROVISOIRE',
    evaluations: own.map(({ heldOn, title, status, maxScore, grades }) => ({
      heldOn,
      title,
      status,
      max: maxScore,
      grade: grades.get(pupil.id) ?? null,
    })),
  };
}

/** Out of 20, of what was validated; two decimals. */
function averageOf(held: Evaluation[], { id }: Pupil): number | null {
  // A makeup mark replaces the first one, and an evaluation that is not validated or has no mark
  // adds neither mark nor weight. Example: 12 out of 20 with coefficient 1 and 9 out of 10 with
  // coefficient 2 become 12 and 18, so (12 + 36) / 3 = 16.
  const marks = held.flatMap(({ status, grades, maxScore, coefficient }) => {
    const { value, makeupValue = value } = grades.get(id) ?? {};
    return status === 'VALIDEE' && makeupValue !== undefined
      ? { mark: (makeupValue / maxScore) * 20, coefficient }
      : [];
  });
  const weight = marks.reduce((sum, { coefficient }) => sum + coefficient, 0);
  const total = marks.reduce((sum, { mark, coefficient }) => sum + mark * coefficient, 0);
  // No weight means no mark that counts: null avoids a division by zero and makes subjectRecord
  // give its reason.
  return weight > 0 ? Math.round((total / weight) * 100) / 100 : null;
}

/**
 * Counts marks and not days, so a pupil absent for two halves of a day adds two. The recent ones
 * are the first eight in the order of marksOf, without presences and authorised exits.
 */
function attendanceRecord(c: Asked, pupil: Pupil) {
  const marks = marksOf(c.var.school, pupil);
  const times = (wanted: string) => marks.filter(({ status }) => status === wanted).length;
  return {
    unjustified: times('ABSENT'),
    justified: times('ABSENCE_JUSTIFIEE'),
    lates: times('EN_RETARD'),
    recent: marks
      .filter(({ status }) => status !== 'PRESENT' && status !== 'SORTIE_AUTORISEE')
      .slice(0, 8)
      .map(({ day, half, status }) => ({ day, halfDay: half, status })),
  };
}
