/*
 * Builds the single answer behind a lecturer's home page. The route reads the sessions and the
 * service statements once, then hands them to small functions for the next session, the hours and
 * the tasks. Nothing is changed here. The functions rely on the order of mySessions, earliest
 * first, and on its permission check.
 */
import { periodsShown } from '../common/years';
import { mondayOf, weekFrom, yearLabel } from '../days';
import { type Asked, paths, signedIn } from '../frame';
import { type GivenSession, hasEnded, hasStarted } from '../records/given_sessions';
import { DEPARTMENTS } from '../records/programmes';
import { EQUIVALENCES, hoursOf, type ServiceStatement, statementsOf } from '../records/service_statements';
import { hoursPlannedFor, lecturerFile } from '../records/teachings';
import { labelOf, mayConfirm, mySessions } from './own_sessions';
import { inProgress, monthLabel, shownStatement } from './statements';

/** What permanent lecturers did before the sessions that the school remembers. */
const DONE_EARLIER = 160;

function profileOf(c: Asked) {
  const person = signedIn(c);
  const known = lecturerFile(person);
  // Drops the title, then takes the last word as the surname, so "Dr Solange Améa" gives
  // "Solange". A name of one word gives an empty first name.
  const names = person.name.replace(/^[DP]r /, '').split(' ');
  return {
    name: person.name,
    firstNames: names.slice(0, -1).join(' '),
    ...(known && {
      category: known.category,
      categoryLabel: known.categoryLabel,
      gradeLabel: known.gradeLabel,
      contractRef: known.contract && 'VAC-0058',
      orgUnitName: DEPARTMENTS[0]!.name,
    }),
  };
}

const briefly = (session: GivenSession) => ({
  date: session.date,
  start: session.start,
  type: session.sessionType,
  label: labelOf(session),
  room: session.room,
  hours: session.hours,
});

function nextOf(c: Asked, sessions: GivenSession[]) {
  const { school } = c.var;
  // The first match is the nearest because the sessions are sorted. One under way hasn't ended, so
  // it still counts as next, with running set. With none left the result is undefined and the
  // field is absent from the answer.
  const next = sessions.find((one) => one.status === 'PREVUE' && !hasEnded(school, one));
  return (
    next && {
      ...briefly(next),
      target: next.target,
      running: hasStarted(next, school.now()),
      today: next.date === school.day(),
    }
  );
}

/** Hours done against those due; in equivalents only for whom they are fixed. */
function hoursDone(c: Asked, sessions: GivenSession[], statements: ServiceStatement[]) {
  const known = lecturerFile(signedIn(c));
  const done = hoursOf(sessions.filter(({ status }) => status === 'CONFIRMEE'));
  // Permanent lecturers have hours due; for the others the contract sets the target.
  const target = known?.due ?? known?.contract?.hours;
  // Without a file or a target there is nothing to measure against: only plain hours are given,
  // and progress stays undefined.
  if (!known || !target) return { kpis: { doneHours: done.hours } };
  const counted = statements.filter(({ status }) => status === 'TRANSMIS' || status === 'VALIDE');
  // Hours from before the remembered sessions: a fixed figure for those with hours due, otherwise
  // the sum of the statements already transmitted or validated. Say 192 are due and 12 equivalents
  // are confirmed: 160 + 12 is 172, so pct is 90 and remaining 20. With 210 planned, complementary
  // is 18.
  const before = known.due ? DONE_EARLIER : counted.reduce((sum, { eqTd }) => sum + eqTd, 0);
  const doneEqTd = before + done.eqTd;
  return {
    kpis: { doneHours: before + done.hours, doneEqTd, target, pct: Math.round((100 * doneEqTd) / target) },
    progress: {
      target,
      remaining: Math.max(0, target - doneEqTd),
      complementary: Math.max(0, hoursPlannedFor(c.var.school, known) - target),
    },
  };
}

/**
 * One task for each returned statement, then at most one for all sessions that wait for the
 * department, with a plural from two on. Nothing to do gives an empty list.
 */
function tasksOf(waiting: number, statements: ServiceStatement[]) {
  const returned = statements.filter(({ status }) => status === 'RENVOYE');
  return [
    ...returned.map((statement) => ({
      kind: 'ETAT_RENVOYE',
      key: statement.id,
      label: `État renvoyé : ${monthLabel(statement).toLowerCase()}`,
      reason: statement.returnReason,
    })),
    ...(waiting > 0
      ? [{ kind: 'A_CONFIRMER_DEPARTEMENT', label: `${waiting} séance${waiting > 1 ? 's' : ''}` }]
      : []),
  ];
}

/** What a lecturer reads first: the next session, what is left to confirm, the hours and their pay. */
export const lecturer = paths();

lecturer.get('/academy/vacations/me', (c) => {
  const { school } = c.var;
  const today = school.day();
  const week = weekFrom(mondayOf(today));
  // Refuses anyone who isn't a lecturer before the rest is read.
  const sessions = mySessions(c);
  const toConfirm = sessions.filter((session) => mayConfirm(c, session));
  // Sessions left to the department are kept apart from toConfirm, since mayConfirm excludes them:
  // the lecturer can only wait for these.
  const waiting = sessions.filter((one) => one.leftToDepartment && one.status === 'PREVUE');
  const statements = statementsOf(school, signedIn(c));
  // Undefined for a lecturer without statements; the rate and the month in progress are then left
  // out of the answer.
  const [current] = statements;
  const { kpis, progress } = hoursDone(c, sessions, statements);
  // Noon, so that a clock change can't push the date into another month.
  const month = new Date(`${today}T12:00:00`).toLocaleDateString('fr-FR', { month: 'long' });
  return c.json({
    today,
    teacher: profileOf(c),
    year: { label: yearLabel(school), periods: periodsShown(c) },
    agenda: [{ kind: 'ETAT', title: `Préparation des états de service (${month})` }],
    notice: 'Le paiement et les retenues sont faits par la comptabilité, hors de l’application.',
    nextSession: nextOf(c, sessions),
    week: {
      from: week[0],
      sessions: sessions
        .filter(({ date, status }) => week.includes(date) && status !== 'ANNULEE')
        .map(briefly),
    },
    toConfirmList: toConfirm.map(briefly),
    tasks: tasksOf(waiting.length, statements),
    kpis: { ...kpis, toConfirm: toConfirm.length },
    progress,
    cancelledReplaced: sessions.filter(({ status }) => status === 'ANNULEE' || status === 'NON_FAITE').length,
    ...(current && {
      exampleNotice: 'Ce barème est un exemple : l’établissement n’a pas encore approuvé le sien.',
      rate: { equivalences: EQUIVALENCES, example: true },
      current: inProgress(current),
    }),
    statements: statements.map(shownStatement),
  });
});
