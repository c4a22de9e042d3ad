/*
 * Shows who teaches each line of a promotion and lets a person with the right assign a lecturer to
 * one. The coverage route picks a promotion, counts its lines by `stateOf` and describes them
 * through `shown`. The allocation route checks everything in `allocate`, then adds to the line
 * that `teachings` keeps, so the next coverage counts the new hours. Lecturers leave the server
 * under a `staffId` made by `colleagueId`, and `allocate` uses the same function to find them
 * again.
 */
import { OPEN_YEAR } from '../common/years';
import { type Asked, bodyOf, type JsonObject, once, paths, refuse, signedIn } from '../frame';
import type { SchoolClass } from '../pupils';
import { writeDown } from '../records/journal';
import { tell } from '../records/notifications';
import { fullTitle } from '../records/programmes';
import { studiesOf } from '../records/registrations';
import { hoursPlannedFor, LECTURERS, type TeachingLine, teachings } from '../records/teachings';
import { programmesSeen } from './academy';
import { colleagueId, demandRight, may, schoolAsked } from './asked';

function promotionsSeen(c: Asked): SchoolClass[] {
  const { school } = c.var;
  const { establishment } = signedIn(c);
  const programmes = programmesSeen(c);
  return school.classes.filter((one) => {
    // The first pupil stands for the whole class, which assumes that a class isn't empty and
    // follows a single programme.
    const studies = one.establishment === establishment && studiesOf(school, one.pupils[0]!);
    return studies && programmes.includes(studies.programme);
  });
}

function stateOf({ vague, allocations }: TeachingLine) {
  // Tested first: a vague line stays `GROUPE_A_PRECISER` even when it has allocations, and so
  // counts as uncovered.
  if (vague) return 'GROUPE_A_PRECISER';
  return allocations.length > 0 ? 'ATTRIBUE' : 'SANS_ENSEIGNANT';
}

function shown(c: Asked, line: TeachingLine) {
  const { vague: _, allocations, ...told } = line;
  return {
    ...told,
    state: stateOf(line),
    plannedHours: allocations.reduce((sum, { hours }) => sum + hours, 0),
    allocations: allocations.map(({ username }) => {
      // Every allocation has to name someone in `LECTURERS`, or the next line throws. The
      // username, `due` and `elsewhere` are kept out of the answer.
      const lecturer = LECTURERS.find((one) => one.username === username)!;
      const { username: __, due: ___, elsewhere: ____, ...teacher } = lecturer;
      return { staffId: colleagueId(c, username), teacher };
    }),
  };
}

/** Who teaches what in a promotion, and who could. */
export const coverage = paths();

coverage.get('/academy/enseignements/couverture', (c) => {
  schoolAsked(c);
  const promotions = promotionsSeen(c);
  const asked = c.req.query('cohortId');
  // An id that isn't among the promotions seen doesn't fall back to the first one; it gives the
  // same empty answer as having none.
  const promotion = asked ? promotions.find(({ id }) => id === asked) : promotions[0];
  const rights = { manage: may(c, 'academy.service.manage') };
  if (!promotion) {
    return c.json({
      cohorts: [],
      units: [],
      teachers: [],
      rights,
      reason: 'Aucune promotion n’est ouverte.',
    });
  }
  const units = teachings(c.var.school).get(promotion.id)!;
  // Extra lines are shown in the units but left out of the summary. With 10 lines, 2 of them extra
  // and 5 assigned, it says 5 covered of 8, and 3 uncovered.
  const counted = units.flatMap(({ lines }) => lines).filter(({ extra }) => !extra);
  const covered = counted.filter((line) => stateOf(line) === 'ATTRIBUE').length;
  // `overDue` needs more hours than are due: with 100 due, 100 planned isn't over and 101 is. A
  // lecturer without `due` is never over.
  return c.json({
    cohorts: promotions.map(({ id, code, pupils }) => ({ id, label: code, headcount: pupils.length })),
    cohort: {
      label: promotion.code,
      trackName: fullTitle(studiesOf(c.var.school, promotion.pupils[0]!)!.programme),
      shownSemesters: [1, 2],
      classId: promotion.id,
    },
    year: { id: OPEN_YEAR },
    rights,
    summary: { covered, lines: counted.length, uncovered: counted.length - covered },
    units: units.map((unit) => ({ ...unit, lines: unit.lines.map((line) => shown(c, line)) })),
    teachers: LECTURERS.map((lecturer) => {
      const { username, due, elsewhere: _, ...told } = lecturer;
      const hours = hoursPlannedFor(c.var.school, lecturer);
      const overDue = due !== undefined && hours > due;
      return { ...told, staffId: colleagueId(c, username), plannedHours: hours, overDue };
    }),
  });
});

coverage.post('/academy/vacations/allocations', async (c) => {
  // Read first because the school check and `once` both need fields from the body.
  const sent = await bodyOf(c);
  schoolAsked(c, sent.schoolId);
  demandRight(c, 'academy.service.manage');
  return once(c, sent.operationId, () => allocate(c, sent));
});

function allocate(c: Asked, sent: JsonObject) {
  const { school, session } = c.var;
  const { elementId, sessionType, groupId, plannedHours: hours, staffId, label, schoolId } = sent;
  const units = teachings(school).get(String(sent.classId)) ?? [];
  // JSON can send null for a line without a group, so null is turned into undefined before
  // comparing. Extra lines can't be assigned, and an unknown class gives no lines and so the 404
  // below.
  const line = units
    .flatMap(({ lines }) => lines)
    .find(
      (one) =>
        one.elementId === elementId &&
        one.sessionType === sessionType &&
        one.groupId === (groupId ?? undefined) &&
        !one.extra,
    );
  const lecturer = LECTURERS.find(({ username }) => colleagueId(c, username) === staffId);
  if (!line || !lecturer) refuse(404, 'NOT_FOUND', 'Cet enseignement ou cet enseignant n’existe pas.');
  // Hours sent as text are refused too, which keeps the sum in `shown` a sum of numbers.
  if (typeof hours !== 'number' || hours <= 0) refuse(422, 'HOURS_INVALID', 'Les heures sont attendues.');
  // Adds to the line and replaces nobody: 12 hours for one lecturer and 8 for another make 20
  // planned. It comes after all the refusals, so a refused request leaves the line as it was.
  line.allocations.push({ username: lecturer.username, hours });
  tell(school, String(staffId), {
    type: 'ENSEIGNEMENT_ATTRIBUE',
    typeLabel: 'Enseignement',
    subject: 'Un enseignement vous est attribué',
    body: `${label} · ${sessionType} · ${hours} h`,
  });
  writeDown(school, session.person, String(schoolId), 'academy.allocation.create', 'assignment');
  return { staffId: String(staffId), plannedHours: hours };
}
