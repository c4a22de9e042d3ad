/*
 * Lets the person in charge of a programme read transmitted grades and either validate them or
 * send them back. Listing and deciding both start from the sheets this person may validate, so the
 * two agree on what is visible. A decision must name the rowVersion that was read, and it moves
 * the sheet to VALIDEE or back to SAISIE, where its lecturer can edit it again.
 */
import { type Asked, bodyOf, once, paths, refuse, signedIn } from '../frame';
import { type GradeSheet, gradeSheets, mayValidate, nameOfLecturer } from '../records/grade_sheets';
import { tell } from '../records/notifications';
import { fullTitle, programmesValidatedBy } from '../records/programmes';

/** Those that came to this person, decided or not. */
function received(c: Asked): GradeSheet[] {
  const person = signedIn(c);
  if (!person.permissions.includes('academy.grades.validate')) {
    refuse(403, 'FORBIDDEN', 'Votre compte ne valide pas de notes.');
  }
  return gradeSheets(c.var.school).filter(
    (sheet) =>
      sheet.establishment === person.establishment &&
      (sheet.status === 'SOUMISE' || sheet.status === 'VALIDEE') &&
      mayValidate(sheet, person),
  );
}

/**
 * Reopens the sheet first, so it returns to entry even if the lecturer's account isn't found and
 * nobody can be notified. From then on it is missing from the validator's list until it is
 * transmitted again.
 */
function sendBack(c: Asked, sheet: GradeSheet, reason: string): void {
  const { school } = c.var;
  sheet.status = 'SAISIE';
  const lecturer = school.find(sheet.establishment, sheet.lecturer);
  if (!lecturer) return;
  tell(school, lecturer.id, {
    type: 'NOTES_RENVOYEES',
    typeLabel: 'Notes renvoyées',
    subject: `${sheet.element.code} · ${sheet.title} : notes à revoir`,
    body: `${signedIn(c).name} vous renvoie ces notes : ${reason}`,
    urgency: 'IMPORTANTE',
    sourceId: sheet.id,
  });
}

/** The grades that lecturers transmit to the head of a programme. */
export const gradesValidation = paths();

gradesValidation.get('/academy/teaching/grades-validation', (c) => {
  const sheets = received(c);
  return c.json({
    programs: programmesValidatedBy(signedIn(c).username).map((one) => ({ name: fullTitle(one) })),
    counts: { toValidate: sheets.filter(({ status }) => status === 'SOUMISE').length },
    items: sheets.map((sheet) => {
      const { id, status, title, target, submittedBy, rowVersion, element, unit, students } = sheet;
      return {
        ...{ id, status, title, target, submittedBy, rowVersion },
        createdBy: nameOfLecturer(sheet),
        elementCode: element.code,
        unitCode: unit.code,
        graded: sheet.grades.size,
        total: students.length,
      };
    }),
  });
});

gradesValidation.post('/academy/teaching/grades-validation/:id/decision', async (c) => {
  const { decision, comment, rowVersion, operationId } = await bodyOf(c);
  // The search belongs inside once: a sheet just sent back is no longer among those received, so a
  // repeated request would otherwise end in a 404.
  return once(c, operationId, () => {
    const sheet = received(c).find(({ id }) => id === c.req.param('id'));
    if (!sheet) refuse(404, 'NOT_FOUND', 'Ces notes ne vous sont pas transmises.');
    if (sheet.status !== 'SOUMISE') refuse(409, 'ALREADY_DECIDED', 'Ces notes sont déjà validées.');
    // Status alone is not enough. A sheet read at version 3, then sent back, graded and submitted
    // again is SOUMISE once more but at version 6, and a decision on the old reading stops here.
    if (sheet.rowVersion !== rowVersion) {
      refuse(409, 'ROW_VERSION', 'Ces notes ont changé : relisez-les avant de décider.');
    }
    // Trimmed before it is measured, so spaces don't make up the five characters. Validating needs
    // no reason.
    const reason = typeof comment === 'string' ? comment.trim() : '';
    if (decision === 'VALIDER') sheet.status = 'VALIDEE';
    else if (reason.length < 5) refuse(422, 'REASON_REQUIRED', 'Le motif compte 5 caractères au moins.');
    else sendBack(c, sheet, reason);
    sheet.rowVersion += 1;
    return { id: sheet.id, status: sheet.status };
  });
});
