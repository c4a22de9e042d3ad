/*
 * Puts together the school's home page: enrolment, attendance, finance, alerts, waiting tasks and
 * recent activity. Each route settles the school first, then fills its blocks from the records. A
 * block that the person may not see is returned as unavailable instead of failing the request, so
 * the rest of the page still shows. The absence and justification counts come from the same queues
 * as the tasks, which keeps the two in step.
 */
import { yearLabel } from '../days';
import { type Asked, paths } from '../frame';
import { LEVELS } from '../pupils';
import { absencesToday } from '../records/absences';
import { journal } from '../records/journal';
import { presencesLately, presencesOn } from '../records/presences';
import { schoolFinance } from '../records/school_finance';
import { schoolDayOf } from '../records/timetable';
import { taughtIn } from '../subjects';
import { may, schoolAsked } from './asked';
import { queuesOf, waitingIn } from './queues';

const CLOSED = { available: false };

/** One less than the pupils of the first class. */
const CAPACITY = 24;

function enrollmentOf(c: Asked, schoolId: string) {
  const classes = c.var.school.everyClass.filter((one) => one.schoolId === schoolId);
  const pupils = classes.flatMap((one) => one.pupils);
  const girls = pupils.filter(({ sex }) => sex === 'F').length;
  const levels = LEVELS.map((name) => {
    // The space after the level makes 5e match 5e B but not a code that merely begins with the
    // same characters. Pupils without a class match no level, and levels without pupils are left
    // out further down.
    const own = pupils.filter(({ classCode }) => classCode?.startsWith(`${name} `));
    return { name, students: own.length };
  });
  const { quiet } = c.var.school.establishmentOf(c.var.session.person);
  // Only the first class is looked at, and none in a quiet establishment. It is over capacity from
  // 25 pupils on, since 24 exactly still fits.
  const full = classes.slice(0, quiet ? 0 : 1).filter((one) => one.pupils.length > CAPACITY);
  return {
    available: true,
    total: pupils.length,
    girls,
    boys: pupils.length - girls,
    byLevel: levels.filter(({ students }) => students > 0),
    overCapacity: full.map(({ code, pupils }) => ({
      classCode: code,
      enrolled: pupils.length,
      capacity: CAPACITY,
    })),
  };
}

function attendanceOf(c: Asked, schoolId: string) {
  // Checked before any record is read, so nothing about attendance is computed for somebody
  // without the right.
  if (!may(c, 'attendance.read')) return CLOSED;
  const { school } = c.var;
  const classes = school.everyClass.filter((one) => one.schoolId === schoolId);
  const { schoolDay, reason } = schoolDayOf(classes);
  const absences = absencesToday(school, schoolId);
  // These three numbers are lengths of work queues, unlike absentConfirmed, which is counted from
  // today's absences.
  const { ABSENCES_TO_CONFIRM, ATTENDANCE_TO_VERIFY, JUSTIFICATIONS_PENDING } = waitingIn(
    school,
    schoolAsked(c),
  );
  // On a day without classes, students is null and noClassReason says why; null there doesn't mean
  // that nobody came.
  return {
    available: true,
    schoolDay,
    noClassReason: reason,
    students: schoolDay ? presencesOn(school, schoolId, school.day()) : null,
    absentConfirmed: absences.filter(({ confirmed }) => confirmed).length,
    absentProposed: ABSENCES_TO_CONFIRM,
    toVerify: ATTENDANCE_TO_VERIFY,
    justificationsPending: JUSTIFICATIONS_PENDING,
    trend: presencesLately(school, schoolId),
  };
}

/** How a school stands today, block by block, as far as the rights of who asks go. */
export const dashboard = paths();

dashboard.get('/dashboard/school', (c) => {
  const { school } = c.var;
  const { id } = schoolAsked(c);
  const place = school.establishmentOf(c.var.session.person);
  // Placed after the spread of schoolFinance in the answer, so these sessions win over a field of
  // the same name.
  const sessions = place.quiet ? { open: 1, toValidate: 0 } : { open: 2, toValidate: 2 };
  const silent = {
    code: 'SYNC_SILENT',
    message: 'La tablette du portail n’a rien envoyé depuis deux jours.',
  };
  return c.json({
    computedAt: school.now().toISOString(),
    day: school.day(),
    year: { label: yearLabel(school) },
    alerts: place.quiet ? [] : [silent, { code: 'LICENCE', message: 'Le contrat se renouvelle en juin.' }],
    enrollment: enrollmentOf(c, id),
    classes: { available: true, total: school.everyClass.filter(({ schoolId }) => schoolId === id).length },
    staff: { available: true, teachers: taughtIn(place).length },
    attendance: attendanceOf(c, id),
    finance: may(c, 'finance.read')
      ? { available: true, currency: { code: 'XOF' }, ...schoolFinance(school, id), sessions }
      : CLOSED,
  });
});

dashboard.get('/dashboard/school/tasks', (c) => c.json({ items: queuesOf(c.var.school, schoolAsked(c)) }));

dashboard.get('/dashboard/school/activity', (c) => {
  const { id } = schoolAsked(c);
  // Lacking the right gives a normal answer with a reason, which the page can show in place of the
  // list.
  if (!may(c, 'audit.read')) {
    return c.json({ available: false, reason: 'Le journal est réservé à qui contrôle l’établissement.' });
  }
  const limit = Number(c.req.query('limit') ?? 3);
  // Filtered by school before the limit is applied, so entries of other schools don't use up the
  // places. Without a limit in the query, the first three are returned.
  const here = journal(c.var.school).filter(({ schoolId }) => schoolId === id);
  return c.json({ available: true, items: here.slice(0, limit).map(({ schoolId: _, ...entry }) => entry) });
});
