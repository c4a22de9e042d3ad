/*
 * Builds the home page of the registrar's office: figures by programme and level, a task list and
 * the progress of each registration stage. `breakdownOf` gathers the figures, and the route reuses
 * them for the pipeline, so that both parts of the answer agree. Some numbers are fixed in
 * `TASKS`, others are counted from the registrations that this person sees. Nothing is changed by
 * reading the page.
 */
import { type Asked, paths } from '../frame';
import { fullTitle } from '../records/programmes';
import type { Registration } from '../records/registrations';
import { awaitsCard } from '../records/student_files';
import { programmesSeen, registrationsSeen, studentsSeen } from './academy';
import { schoolAsked } from './asked';

/** One of each kind that the registrar's office works on beside the cards, the last unknown to the application. */
const TASKS = [
  { kind: 'VALIDER_IA', n: 6, title: 'Inscriptions administratives', sub: 'dossiers complets' },
  { kind: 'COMPLETER', n: 4, title: 'Dossiers incomplets', sub: 'pièce ou contact manquant' },
  { kind: 'REPRENDRE_UE', n: 2, title: 'Inscriptions renvoyées', sub: 'par le responsable de la mention' },
  { kind: 'ENVOYER_UE', n: 1, title: 'Inscription commencée', sub: 'à terminer puis à envoyer' },
  { kind: 'PREPARER_UE', n: 3, title: 'Sans inscription aux UE', sub: 'la campagne se termine bientôt' },
  { kind: 'EQUIVALENCES', n: 2, title: 'Équivalences', sub: 'des études faites ailleurs' },
  { kind: 'ARCHIVES', n: 1, title: 'Archiver les dossiers de l’an dernier', sub: 'avant la fin du mois' },
];

/**
 * Reads the fixed figure from `TASKS`, so the breakdown and the task list can't differ. A kind
 * that isn't in the list throws.
 */
const countOf = (kind: string) => TASKS.find((task) => task.kind === kind)!.n;

function breakdownOf(c: Asked) {
  const all = studentsSeen(c);
  const validated = all.filter(({ status }) => status === 'VALIDEE').length;
  // Counts within the same list as `registered`. Programmes are compared as objects, so
  // `programmesSeen` must return the very objects that the registrations hold. A programme or
  // level without students stays in the answer with 0.
  const among = (wanted: (one: Registration) => boolean) => all.filter(wanted).length;
  return {
    registered: all.length,
    toValidate: countOf('VALIDER_IA'),
    incomplete: countOf('COMPLETER'),
    pedValidated: validated,
    pedPending: registrationsSeen(c).filter(({ status }) => status === 'A_VALIDER').length,
    byProgram: programmesSeen(c).map((programme) => ({
      programId: programme.id,
      name: fullTitle(programme),
      n: among((one) => one.programme === programme),
    })),
    byLevel: ['L1', 'L2', 'L3', 'M1', 'M2'].map((level) => ({
      level,
      n: among((one) => one.level === level),
    })),
  };
}

/** How far the registrations of a year have come. */
export const registrar = paths();

registrar.get('/academy/scolarite/home', (c) => {
  schoolAsked(c);
  const breakdown = breakdownOf(c);
  const { registered, pedValidated, toValidate, incomplete } = breakdown;
  // Cards still to hand over, counted on the same students as `registered`, so the difference in
  // the pipeline can't go below zero.
  const cards = studentsSeen(c).filter(({ student }) => awaitsCard(c.var.school, student)).length;
  const toPrint = { kind: 'CARTES', n: cards, title: 'Cartes', sub: 'à remettre au guichet' };
  // The card task appears only when a card waits. With 40 registered and 5 cards waiting, the
  // administrative stage shows 40 of 50, as 6 to validate and 4 incomplete are added to its total,
  // and the card stage shows 35 of 40.
  return c.json({
    breakdown,
    tasks: cards > 0 ? [...TASKS, toPrint] : TASKS,
    pipeline: [
      { key: 'REINSCRIPTION', label: 'Réinscriptions', done: 61, total: 74 },
      {
        key: 'IA',
        label: 'Inscriptions administratives',
        done: registered,
        total: registered + toValidate + incomplete,
      },
      { key: 'UE', label: 'Inscriptions aux UE', done: pedValidated, total: registered },
      { key: 'CARTES', label: 'Cartes remises', done: registered - cards, total: registered },
    ],
    settings: { reregistrationUntil: c.var.school.day(9) },
  });
});
