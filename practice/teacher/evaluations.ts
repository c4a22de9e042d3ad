/*
 * Serves evaluations to those who teach them: listing, detail, planning, entering grades and
 * submitting. An evaluation starts as PLANIFIEE, becomes SAISIE when grades are saved and SOUMISE
 * on submission, and in that last status it takes no more grades. Routes on a single evaluation
 * find it through named, among the person's own; the list alone can widen to a whole school.
 * Changes are made in place on the objects from everyEvaluation.
 */
import { periodOn } from '../days';
import { demandRight, schoolAsked } from '../direction/asked';
import {
  type Asked,
  bodyOf,
  type JsonObject,
  nothing,
  once,
  paths,
  refuse,
  signedIn,
  textsOf,
} from '../frame';
import type { JsonValue } from '../json';
import { byName, fullName, matriculeOf } from '../pupils';
import { coursesOf } from '../records/courses';
import { type Evaluation, evaluations as everyEvaluation, type Grade } from '../records/evaluations';
import type { SchoolState } from '../state';
import { mean } from '../sums';

/** Those of the courses that this person gives. */
function mine(c: Asked): Evaluation[] {
  const courses = coursesOf(c.var.school, signedIn(c));
  // An evaluation shared by two subjects belongs to the teacher of either one, but only of its own
  // class.
  return everyEvaluation(c.var.school).filter(({ classId, subject, sharedWith }) =>
    courses.some(
      (course) =>
        course.schoolClass.id === classId && (course.subject === subject || course.subject === sharedWith),
    ),
  );
}

/** Whoever runs a school reads those of all its teachers. */
function readable(c: Asked): Evaluation[] {
  const { openYear, schoolId } = c.req.query();
  if (openYear !== '1') return mine(c);
  const { id } = schoolAsked(c, schoolId);
  demandRight(c, 'grades.validate');
  const classes = c.var.school.everyClass.filter((one) => one.schoolId === id);
  return everyEvaluation(c.var.school).filter(({ classId }) => classes.some((one) => one.id === classId));
}

function named(c: Asked): Evaluation {
  // Searches mine and not readable, so whoever may list a whole school still gets 404 here for
  // evaluations outside their own courses.
  const found = mine(c).find(({ id }) => id === c.req.param('id'));
  if (!found) refuse(404, 'NOT_FOUND', 'Cette évaluation n’existe pas, ou n’est pas l’une des vôtres.');
  return found;
}

const classOf = (school: SchoolState, { classId }: Evaluation) =>
  school.everyClass.find(({ id }) => id === classId)!;

/**
 * Both canEnter and demandEntry rest on this, so what the detail announces agrees with what entry
 * accepts.
 */
const mayEnter = ({ status }: Evaluation) => status === 'PLANIFIEE' || status === 'SAISIE';

function shown(school: SchoolState, evaluation: Evaluation) {
  // The grades are held back here; the list adds only their count and the detail one line per
  // pupil.
  const { subject, sharedWith: _, grades: __, ...told } = evaluation;
  return {
    ...told,
    subjectName: subject?.subjectName ?? null,
    target: classOf(school, evaluation).code,
    periodName: periodOn(school, evaluation.heldOn).name,
  };
}

function statsOf({ grades }: Evaluation) {
  // Absences and exemptions have no value and drop out, but a mark of 0 stays, because ?? replaces
  // only null and undefined. Marks of 12 and 0 with one ABS_J give a mean of 6.
  const marks = [...grades.values()].flatMap(({ value }) => value ?? []);
  // Without this, mean would be NaN, max -Infinity and min Infinity.
  if (marks.length === 0) return { mean: null, max: null, min: null };
  return { mean: mean(marks), max: Math.max(...marks), min: Math.min(...marks) };
}

/** Refuses what the teacher's own device should have refused. */
function readGrade(sent: JsonObject, { maxScore, step = 0.25 }: Evaluation): Grade {
  const { kind, value } = sent;
  // An absence or exemption keeps only its kind; a value sent with it is dropped.
  if (kind === 'ABS_J' || kind === 'ABS_NJ' || kind === 'DISPENSE') return { kind };
  // With a step of 0.25, 12.5 gives 50 and passes, while 12.3 gives 49.2 and fails. A number sent
  // as text fails too.
  const valid =
    typeof value === 'number' && value >= 0 && value <= maxScore && Number.isInteger(value / step);
  if (kind !== 'NOTE' || !valid) refuse(422, 'GRADE_INVALID', 'Une note n’est pas valable.');
  return { kind, value };
}

function demandEntry(evaluation: Evaluation, today: string): void {
  if (!mayEnter(evaluation)) refuse(409, 'EVALUATION_CLOSED', 'La saisie de cette évaluation est terminée.');
  // Compared as text, which follows the calendar only while both dates are written year first,
  // with padded month and day.
  if (evaluation.heldOn > today) refuse(409, 'NOT_HELD_YET', 'L’évaluation n’a pas encore eu lieu.');
}

/** What a teacher plans, grades and submits. */
export const evaluations = paths();

evaluations.get('/evaluations', (c) =>
  c.json(readable(c).map((one) => ({ ...shown(c.var.school, one), graded: one.grades.size }))),
);

evaluations.get('/evaluations/:id', (c) => {
  const evaluation = named(c);
  const { pupils } = classOf(c.var.school, evaluation);
  return c.json({
    ...shown(c.var.school, evaluation),
    canEnter: mayEnter(evaluation),
    missing: pupils.length - evaluation.grades.size,
    stats: statsOf(evaluation),
    students: byName(pupils).map((pupil) => ({
      studentId: pupil.id,
      name: fullName(pupil),
      matricule: matriculeOf(pupil),
      grade: evaluation.grades.get(pupil.id) ?? null,
    })),
  });
});

evaluations.post('/evaluations', async (c) => {
  const { school } = c.var;
  const { courseId, title, heldOn, type, operationId } = await textsOf(
    c,
    ...(['courseId', 'periodId', 'type', 'title', 'heldOn', 'operationId'] as const),
  );
  const { maxScore, coefficient, step } = (await bodyOf(c)) as Record<string, number>;
  const course = coursesOf(school, signedIn(c)).find(({ id }) => id === courseId);
  if (!course) refuse(403, 'COURSE_NOT_YOURS', 'Ce cours n’est pas l’un des vôtres.');
  return once(c, operationId, () => {
    const id = `evaluation-${crypto.randomUUID()}`;
    // Put at the front, so the newest evaluation comes first in the list.
    everyEvaluation(school).unshift({
      id,
      classId: course.schoolClass.id,
      subject: course.subject,
      title,
      type: type as Evaluation['type'],
      heldOn,
      maxScore: maxScore!,
      coefficient: coefficient!,
      step,
      status: 'PLANIFIEE',
      grades: new Map(),
    });
    return { id };
  });
});

evaluations.put('/evaluations/:id/grades', async (c) => {
  const evaluation = named(c);
  demandEntry(evaluation, c.var.school.day());
  const { operationId, grades } = await bodyOf(c);
  return once(c, operationId, (): JsonValue => {
    // All lines are read before one is stored, so a single invalid grade refuses the whole request
    // and leaves the Map untouched.
    const lines = (grades as JsonObject[]).map(
      (line) => [line.studentId as string, readGrade(line, evaluation)] as const,
    );
    for (const [studentId, grade] of lines) evaluation.grades.set(studentId, grade);
    evaluation.status = 'SAISIE';
    const total = classOf(c.var.school, evaluation).pupils.length;
    // saved counts the lines sent, graded the pupils with an entry so far: correcting one of two
    // graded pupils gives saved 1, graded 2.
    return { saved: lines.length, graded: evaluation.grades.size, total };
  });
});

evaluations.post('/evaluations/:id/submit', (c) => {
  const evaluation = named(c);
  demandEntry(evaluation, c.var.school.day());
  // Absences and exemptions are entries of the Map too, so each pupil needs a line but not
  // necessarily a mark.
  if (evaluation.grades.size < classOf(c.var.school, evaluation).pupils.length) {
    refuse(409, 'GRADES_MISSING', 'Des élèves n’ont pas encore de note.');
  }
  evaluation.status = 'SOUMISE';
  // shown passes returnedReason along while it exists, so it is removed once the work is submitted
  // again.
  delete evaluation.returnedReason;
  return nothing(c);
});
