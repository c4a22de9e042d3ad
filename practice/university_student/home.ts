import { yearLabel } from '../days';
import { type Asked, paths } from '../frame';
import { attendedOn } from '../records/attended_sessions';
import { studiesOf } from '../records/registrations';
import { creditsAcquired, DEGREE_CREDITS, resultsOf } from '../records/student_results';
import { choicesOf, creditsChosen, sentChoice } from '../records/unit_choices';
import { francs } from '../records/vacation_contracts';
import { feeAccountOf } from './fee_account';
import { myself } from './myself';
import { tasksOf } from './tasks';
import { shownSession } from './timetable';

/** How far the registration of the year has come. */
const STEPS = [
  {
    status: 'VALIDEE',
    statusLabel: 'Validée',
    title: 'Inscription administrative',
    detail: 'Licence 1 Droit',
  },
  { status: 'VALIDEE', statusLabel: 'Validée', title: 'Inscription aux UE', detail: 'Semestre 2' },
  {
    status: 'EN_COURS',
    statusLabel: 'En cours',
    title: 'Pièces du dossier',
    detail: 'Certaines manquent encore',
  },
  { status: 'A_VALIDER', statusLabel: 'À valider', title: 'Équivalence', detail: 'Un module suivi à Bouaké' },
  { status: 'EN_ATTENTE', statusLabel: 'En attente', title: 'Bourse', detail: 'Réponse de la commission' },
];

const UPCOMING = [
  { ahead: 3, title: 'Contrôle continu', detail: 'Méthodes 1, amphi 2' },
  { ahead: 8, title: 'Fin du choix des options', detail: 'Semestre 3' },
  { ahead: 15, title: 'Échéance de paiement', detail: 'Deuxième tranche' },
  { ahead: 22, title: 'Examens du semestre 2', detail: 'Le calendrier paraît bientôt' },
];

function feesInShort(c: Asked) {
  const account = feeAccountOf(c, myself(c));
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
  const decided = resultsOf(school, me).flatMap(({ publishedAt, semester }) => (publishedAt ? semester : []));
  const underWay = choicesOf(school, me).filter(
    (choice) => sentChoice(school, choice)?.status === 'VALIDEE' && !decided.includes(choice.semester),
  );
  return c.json({
    firstNames: me.firstNames,
    today: school.day(),
    registration: { levelLabel: level, programName: programme.name },
    year: { label: yearLabel(school) },
    sessions: attendedOn(school, me, school.day()).map(shownSession),
    tasks: tasksOf(c),
    steps: STEPS,
    credits: {
      acquired: creditsAcquired(school, me),
      total: DEGREE_CREDITS,
      inProgress: underWay.reduce((sum, choice) => sum + creditsChosen(choice), 0),
      note: 'Les crédits sont acquis après la délibération du jury.',
    },
    upcoming: UPCOMING.map(({ ahead, ...event }) => ({ ...event, date: school.day(ahead) })),
    fees: feesInShort(c),
  });
});
