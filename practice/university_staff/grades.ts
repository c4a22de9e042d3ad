/*
 * Lets lecturers plan evaluations, enter grades and transmit them. A sheet goes from PLANIFIEE to
 * SAISIE with the first saved grades and to SOUMISE on submission, after which it is closed to
 * entry here. The routes for an existing sheet find it through the lecturer's own sheets and
 * change that shared object in place, so the validation pages see the result. Each change raises
 * rowVersion, which lets a decision made on an older reading be refused.
 */
import { type Asked, bodyOf, type JsonObject, once, paths, refuse, signedIn, textsOf } from '../frame';
import type { JsonValue } from '../json';
import { byName, fullName, matriculeOf } from '../pupils';
import { elementsTaughtBy } from '../records/courses';
import type { Grade } from '../records/evaluations';
import { type GradeSheet, gradeSheets, newSheet } from '../records/grade_sheets';
import { UNIT_CREDITS } from '../records/teachings';
import { demandLecturer } from './own_sessions';

const STATUS_LABELS: Record<GradeSheet['status'], string> = {
  PLANIFIEE: 'À saisir',
  SAISIE: 'Saisie en cours',
  SOUMISE: 'Transmise',
  VALIDEE: 'Validée',
};

/**
 * A quarter is exact in binary, so dividing by it gives a whole number for each valid grade: 12.5
 * / 0.25 is 50, while 20.1 / 0.25 is not whole.
 */
const STEP = 0.25;

/**
 * Checks the permission before it filters, so routes that start here need no check of their own.
 * The array is new but the sheets in it are the school's own: changing one changes the record.
 */
function mine(c: Asked): GradeSheet[] {
  demandLecturer(c);
  const { establishment, username } = signedIn(c);
  return gradeSheets(c.var.school).filter(
    (one) => one.establishment === establishment && one.lecturer === username,
  );
}

/**
 * Searches only the lecturer's own sheets, so a colleague's id gets the same 404 as an unknown
 * one.
 */
function named(c: Asked): GradeSheet {
  const found = mine(c).find(({ id }) => id === c.req.param('id'));
  return found ?? refuse(404, 'NOT_FOUND', 'Cette évaluation n’est pas l’une des vôtres.');
}

/**
 * SAISIE also covers a sheet that was sent back, which is how it opens for entry again.
 */
const isEditable = ({ status }: GradeSheet) => status === 'PLANIFIEE' || status === 'SAISIE';

function demandEntry(sheet: GradeSheet): void {
  if (!isEditable(sheet)) refuse(409, 'SHEET_CLOSED', 'Ces notes sont déjà transmises.');
}

/** The evaluations of a lecturer, from their planning to what is transmitted. */
export const grades = paths();

grades.get('/academy/teaching/grades', (c) => {
  const sheets = mine(c);
  return c.json({
    counts: { todo: sheets.filter(isEditable).length },
    evaluations: sheets.map(({ id, title, target, status, element, unit, students, ...sheet }) => ({
      ...{ id, title, target, status },
      elementCode: element.code,
      graded: sheet.grades.size,
      total: students.length,
      unitCode: unit.code,
      unitCredits: UNIT_CREDITS,
      statusLabel: STATUS_LABELS[status],
    })),
    creatable: elementsTaughtBy(c.var.school, signedIn(c)).map(({ id, promotion, element }) => ({
      courseId: id,
      elementId: element.id,
      elementCode: element.code,
      elementName: element.name,
      target: promotion.code,
    })),
  });
});

grades.post('/academy/teaching/grades', async (c) => {
  const { school } = c.var;
  const { courseId, elementId, type, title, heldOn, operationId } = await textsOf(
    c,
    ...(['courseId', 'elementId', 'type', 'title', 'heldOn', 'operationId'] as const),
  );
  const { maxScore } = await bodyOf(c);
  const course = elementsTaughtBy(school, signedIn(c)).find(({ id }) => id === courseId);
  // Also refuses when no course was found: undefined never equals the elementId, which is a text.
  // Past this line the course is known to exist.
  if (course?.element.id !== elementId)
    refuse(403, 'COURSE_NOT_YOURS', 'Ce cours n’est pas l’un des vôtres.');
  if (typeof maxScore !== 'number' || maxScore < 1 || maxScore > 100) {
    refuse(422, 'MAX_SCORE_INVALID', 'Le barème va de 1 à 100.');
  }
  return once(c, operationId, () => {
    const told = { type, title, heldOn, maxScore };
    const sheet = newSheet(school, course.promotion, signedIn(c).username, elementId, told);
    // At the front, so the newest evaluation comes first in the lecturer's list.
    gradeSheets(school).unshift(sheet);
    return { id: sheet.id };
  });
});

grades.get('/academy/teaching/grades/:id', (c) => {
  const sheet = named(c);
  const { title, target, maxScore, status, element, students } = sheet;
  return c.json({
    ...{ title, target, maxScore, status },
    element: { code: element.code },
    editable: isEditable(sheet),
    statusLabel: STATUS_LABELS[status],
    students: byName(students).map((student) => ({
      studentId: student.id,
      name: fullName(student),
      // Tells the namesakes of a large lecture apart.
      matricule: matriculeOf(student),
      grade: sheet.grades.get(student.id) ?? null,
    })),
  });
});

/** Why a line can't be kept. */
function problemsOf({ students, maxScore }: GradeSheet, { studentId, kind, value }: JsonObject): string[] {
  const student = students.find(({ id }) => id === studentId);
  if (!student) return ['Un étudiant n’est pas inscrit ici.'];
  // Absences and exemptions carry no number, so they are accepted before the value is looked at.
  if (kind === 'ABS_J' || kind === 'ABS_NJ' || kind === 'DISPENSE') return [];
  if (kind !== 'NOTE' || typeof value !== 'number') return [`${fullName(student)} : note illisible.`];
  // French decimal comma for the messages: 20.1 is shown as 20,1.
  const shown = String(value).replace('.', ',');
  // Both checks run, so one value can give two messages: with a maximum of 20, 20.1 is out of
  // range and off the quarter. The bounds themselves, 0 and maxScore, are allowed.
  return [
    ...(value < 0 || value > maxScore
      ? [`${fullName(student)} : ${shown} n’est pas entre 0 et ${maxScore}.`]
      : []),
    ...(Number.isInteger(value / STEP)
      ? []
      : [`${fullName(student)} : ${shown} n’est pas au quart de point.`]),
  ];
}

grades.put('/academy/teaching/grades/:id', async (c) => {
  const sheet = named(c);
  const { operationId, grades: sent } = await bodyOf(c);
  const lines = sent as JsonObject[];
  return once(c, operationId, (): JsonValue => {
    // Inside once, so that a request sent again after the sheet was transmitted still gets its
    // first answer and not a 409.
    demandEntry(sheet);
    const errors = lines.flatMap((line) => {
      const messages = problemsOf(sheet, line);
      return messages.length > 0 ? [{ studentId: line.studentId!, messages }] : [];
    });
    // Must stay before the loop that writes. All lines are checked first, so a single bad one
    // leaves the sheet, its status and its version as they were.
    if (errors.length > 0) refuse(422, 'GRADES_INVALID', 'Rien n’est enregistré.', { errors });
    // Students without a line keep the grade they had. If a student comes twice in the batch, the
    // last line wins.
    for (const { studentId, kind, value } of lines) {
      // A value sent along with an absence or an exemption is dropped here, so only a NOTE holds a
      // number.
      const grade = { kind, ...(kind === 'NOTE' && { value }) } as Grade;
      sheet.grades.set(String(studentId), grade);
    }
    sheet.status = 'SAISIE';
    sheet.rowVersion += 1;
    return { saved: lines.length };
  });
});

grades.post('/academy/teaching/grades/:id/submit', (c) => {
  const sheet = named(c);
  demandEntry(sheet);
  // Comparing sizes is enough because saving takes only ids from the student list, one entry for
  // each. An absence or an exemption counts as an entry too.
  if (sheet.grades.size < sheet.students.length) {
    refuse(409, 'GRADES_MISSING', 'Des étudiants n’ont pas encore de note.');
  }
  sheet.status = 'SOUMISE';
  sheet.submittedBy = signedIn(c).name;
  sheet.rowVersion += 1;
  return c.json({ id: sheet.id, status: sheet.status });
});
