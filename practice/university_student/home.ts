import { yearLabel } from '../days';
import { type Asked, paths } from '../frame';
import { attendedOn } from '../records/attended_sessions';
import { studiesOf } from '../records/registrations';
import { awaitsCard } from '../records/student_files';
import { creditsAcquired, DEGREE_CREDITS, resultsOf } from '../records/student_results';
import { myself } from './myself';
import { shownSession } from './timetable';

/** Each leads to where it is done, or to a desk of the university. */
function tasksOf(c: Asked) {
  const card = {
    kind: 'CARTE',
    title: 'Retirer ma carte d’étudiant',
    detail: 'Bureau 12, avec une pièce d’identité',
  };
  return [
    {
      kind: 'GARANT',
      title: 'Un garant attend votre accord',
      detail: 'Vous décidez de ce qu’il voit',
      action: { to: '/portail/garants' },
    },
    {
      kind: 'PIECES',
      title: '3 pièces à envoyer',
      detail: 'Demandées par la scolarité',
      action: { to: '/portail/pieces' },
    },
    {
      kind: 'FRAIS',
      title: 'Une échéance est dépassée',
      detail: 'Elle retient votre quitus',
      action: { to: '/portail/frais' },
    },
    {
      kind: 'UE',
      title: 'Choisir mes options du semestre 3',
      detail: 'Puis les envoyer à la scolarité',
      action: { to: '/portail/inscription-ue' },
    },
    ...(awaitsCard(c.var.school, myself(c)) ? [card] : []),
  ];
}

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

/** The day and the year of a student, in one answer. */
export const home = paths();

home.get('/academy/portal/home', (c) => {
  const { school } = c.var;
  const me = myself(c);
  const { programme, level } = studiesOf(school, me)!;
  const underWay = resultsOf(school, me).filter(({ publishedAt }) => !publishedAt);
  const credits = underWay.flatMap(({ units }) => units).reduce((sum, unit) => sum + unit.credits, 0);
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
      inProgress: credits,
      note: 'Les crédits sont acquis après la délibération du jury.',
    },
    upcoming: UPCOMING.map(({ ahead, ...event }) => ({ ...event, date: school.day(ahead) })),
    fees: {
      available: true,
      labels: { remaining: '95 000 FCFA', paid: '85 000 FCFA', netDue: '180 000 FCFA' },
      blocked: [],
      next: { remainingLabel: '45 000 FCFA', dueDate: school.day(15) },
    },
  });
});
