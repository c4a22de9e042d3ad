/*
 * Answers three pages of figures for a university: fees, adjunct lecturers' sessions and
 * attendance. Students and programmes come from studentsSeen and programmesSeen, so fees and
 * attendance follow the same faculty scope as the overview page. The fee and attendance pages
 * refuse whoever lacks their right, while the sessions page leaves out the tasks that somebody may
 * not do.
 */
import { paths } from '../frame';
import { identityOf } from '../pupils';
import { sessionMarksOf, unconfirmedIn } from '../records/given_sessions';
import { isWaiting, justifications } from '../records/justifications';
import { DEPARTMENTS } from '../records/programmes';
import { marksOf } from '../records/roll_calls';
import { programmesSeen, studentsSeen } from './academy';
import { demandRight, may, schoolAsked } from './asked';

const FEE = 180_000;

/** Absences above this share of the roll calls are followed up. */
const THRESHOLD = 20;

/**
 * A percentage with one decimal: multiplying by 1000 before rounding keeps it, so 1 of 3 gives
 * 333, then 33.3. A whole of zero gives 0 instead of a division by zero.
 */
const rate = (part: number, whole: number) => (whole > 0 ? Math.round((1000 * part) / whole) / 10 : 0);

/** Fees, adjunct lecturers and presences of a university, in figures. */
export const academyFigures = paths();

academyFigures.get('/academy/finances/home', (c) => {
  schoolAsked(c);
  demandRight(c, 'finance.read');
  // Each student is billed once, however many registrations they have. For 10 students, billed is
  // 1,800,000, netDue 1,620,000 and paid 1,010,880, which makes paidPct 62.4.
  const billed = studentsSeen(c).length * FEE;
  const netDue = billed * 0.9;
  const paid = Math.round(netDue * 0.624);
  return c.json({
    currency: { code: 'XOF' },
    totals: { billed, netDue, paid, paidPct: rate(paid, netDue) },
    counts: { waivers: 2, declarations: 3, pendingPayments: 1 },
    today: { paid: 4 * FEE, n: 4 },
    quitus: { enabled: true, withoutQuitus: 38 },
  });
});

/** Who is asked for what. */
const TASKS = [
  {
    key: 'approve',
    right: 'academy.service.validate.direction',
    label: 'Approuver le barème des vacations',
    sub: 'proposé par les ressources humaines',
  },
  {
    key: 'bareme',
    right: 'academy.service.manage',
    label: 'Compléter le barème des travaux pratiques',
    sub: 'deux grades sans taux',
  },
  {
    key: 'dir',
    right: 'academy.service.validate.direction',
    label: 'Valider 2 états de service',
    sub: 'validés par leur département',
  },
  {
    key: 'dept',
    right: 'academy.service.validate.department',
    label: 'Valider 3 états de service',
    sub: 'envoyés par les enseignants',
  },
  {
    key: 'confirm',
    right: 'academy.service.validate.department',
    label: 'Séances passées à confirmer',
    sub: 'sans confirmation, elles ne sont pas payées',
  },
];

academyFigures.get('/academy/vacations/dashboard', (c) => {
  schoolAsked(c);
  // Without a visible programme the page keeps its shape but stays empty, so no task shows up even
  // for somebody who holds the rights.
  if (programmesSeen(c).length === 0) return c.json({ tasks: [], kpis: {}, units: [] });
  const units = DEPARTMENTS.map(({ id, name }) => ({ id, name, toConfirm: unconfirmedIn(c.var.school, id) }));
  const toConfirm = units.reduce((sum, unit) => sum + unit.toConfirm, 0);
  // The right only serves to choose the tasks and is taken out before they are sent.
  return c.json({
    tasks: TASKS.filter(({ right }) => may(c, right)).map(({ right: _, ...task }) => task),
    kpis: { toConfirm, toDept: 3, toDir: 2 },
    units,
  });
});

academyFigures.get('/academy/attendance-tracking', (c) => {
  schoolAsked(c);
  demandRight(c, 'academy.attendance.read');
  const { school } = c.var;
  const followed = studentsSeen(c).map(({ student }) => {
    // Roll calls and given sessions are pooled, so both weigh the same in a student's rate.
    const marks = [...marksOf(school, student), ...sessionMarksOf(school, student)];
    const times = (wanted: string) => marks.filter(({ status }) => status === wanted).length;
    // A justified absence still counts as an absence; justified is a part of absent, not an
    // addition to it.
    const absent = times('ABSENT') + times('ABSENCE_JUSTIFIEE');
    return { student, rolls: marks.length, absent, justified: times('ABSENCE_JUSTIFIEE') };
  });
  const sum = (name: 'rolls' | 'absent' | 'justified') =>
    followed.reduce((total, one) => total + one[name], 0);
  // The overall rate divides all absences by all marks; it isn't the mean of the students' rates.
  // With 1 absence in 10 and 9 in 30, it is 10 of 40, so 25, where the mean would be 20.
  const absenceRate = rate(sum('absent'), sum('rolls'));
  // Keeps the pending justifications to those of the students in view.
  const ids = new Set(followed.map(({ student }) => student.id));
  // A student is over the threshold only when strictly above it, after rounding: 1 absence in 5 is
  // exactly 20 and isn't flagged, while 3 in 14 gives 21.4 and is.
  return c.json({
    totals: {
      rate: 100 - absenceRate,
      absenceRate,
      absent: sum('absent'),
      justified: sum('justified'),
      students: followed.length,
    },
    threshold: THRESHOLD,
    rolls: followed[0]?.rolls ?? 0,
    justificationsPending: justifications(school).filter((one) => ids.has(one.studentId) && isWaiting(one))
      .length,
    students: followed.map(({ student, rolls, absent }) => ({
      studentId: student.id,
      ...identityOf(student),
      promotion: student.classCode,
      absent,
      absenceRate: rate(absent, rolls),
      overThreshold: rate(absent, rolls) > THRESHOLD,
    })),
  });
});
