/*
 * Gathers in one answer what a student needs on arrival: today's sessions, tasks, steps, credits,
 * coming events and a short form of the fees. Most blocks come ready from the modules that own
 * them, while the handler itself works out the credits in progress. The fees go through the same
 * function as the fee page, so the two can't disagree.
 */
import { yearLabel } from '../days';
import { type Asked, paths } from '../frame';
import { attendedOn } from '../records/attended_sessions';
import { studiesOf } from '../records/registrations';
import { creditsAcquired, creditsWanted, resultsOf } from '../records/student_results';
import { choicesOf, creditsChosen, statusOf } from '../records/unit_choices';
import { francs } from '../records/vacation_contracts';
import { feeAccountOf } from './fee_account';
import { myself } from './myself';
import { tasksOf } from './tasks';
import { shownSession } from './timetable';
import { stepsOf, upcomingFor } from './year';

function feesInShort(c: Asked) {
  const account = feeAccountOf(c, myself(c));
  // Passed on whole, so that its message can explain why there are no amounts.
  if (!account.available) return account;
  const { remaining, paid, netDue } = account.summary;
  return {
    available: true,
    labels: { remaining: francs(remaining), paid: francs(paid), netDue: francs(netDue) },
    blocked: account.quitus.filter(({ granted }) => !granted).map(({ label }) => label),
    next: account.next,
  };
}

/** The day and the year of a student, in one answer. */
export const home = paths();

home.get('/academy/portal/home', (c) => {
  const { school } = c.var;
  const me = myself(c);
  const { programme, level } = studiesOf(school, me)!;
  // Keeps the semester of each published result: with semester 1 published and semester 2 not, the
  // list is [1].
  const decided = resultsOf(school, me).flatMap(({ publishedAt, semester }) => (publishedAt ? semester : []));
  // A validated choice counts as in progress only until the results of its semester are published.
  // With semesters 1 and 2 validated and only 1 published, the sum takes the credits of 2 alone.
  const underWay = choicesOf(school, me).filter(
    (choice) => statusOf(school, choice) === 'VALIDEE' && !decided.includes(choice.semester),
  );
  return c.json({
    firstNames: me.firstNames,
    today: school.day(),
    registration: { levelLabel: level, programName: programme.name },
    year: { label: yearLabel(school) },
    sessions: attendedOn(school, me, school.day()).map(shownSession),
    tasks: tasksOf(c),
    steps: stepsOf(c),
    credits: {
      acquired: creditsAcquired(school, me),
      total: creditsWanted(me),
      inProgress: underWay.reduce((sum, choice) => sum + creditsChosen(choice), 0),
      note: 'Les crédits sont acquis après la délibération du jury.',
    },
    upcoming: upcomingFor(c),
    fees: feesInShort(c),
  });
});
