/*
 * Tells how far a student's year has come and what lies ahead. Both lists are fixed and the same
 * for whoever asks, except that a newcomer gets empty ones.
 */
import type { Asked } from '../frame';
import { isNewcomer } from './myself';

const STEPS = [
  {
    status: 'VALIDEE',
    statusLabel: 'Validée',
    title: 'Inscription administrative',
    detail: 'Dossier complet',
  },
  { status: 'VALIDEE', statusLabel: 'Validée', title: 'Inscription aux UE', detail: 'Semestre en cours' },
  { status: 'EN_COURS', statusLabel: 'En cours', title: 'Pièces à fournir', detail: 'Vérifiées une à une' },
  { status: 'A_VALIDER', statusLabel: 'À valider', title: 'Équivalence', detail: 'Un module suivi à Bouaké' },
  { status: 'EN_ATTENTE', statusLabel: 'En attente', title: 'Bourse', detail: 'Réponse de la commission' },
];

/**
 * `ahead` counts days from the school's current day, so these events never fall into the past.
 */
const EVENTS = [
  { ahead: 3, title: 'Contrôle continu', detail: 'Méthodes 1, amphi 2' },
  { ahead: 8, title: 'Fin du choix des options', detail: 'Prochain semestre' },
  { ahead: 15, title: 'Échéance de paiement', detail: 'Voir « Paiements »' },
  { ahead: 22, title: 'Examens du semestre', detail: 'Le calendrier paraît bientôt' },
];

/** How far the student who asks has come this year; a newcomer has just begun. */
export const stepsOf = (c: Asked) => (isNewcomer(c) ? [] : STEPS);

/**
 * Replaces `ahead` with a date worked out at each request: on the 10th, an event 3 days ahead is
 * dated the 13th, and the next day the 14th.
 */
export const upcomingFor = (c: Asked) =>
  isNewcomer(c) ? [] : EVENTS.map(({ ahead, ...event }) => ({ ...event, date: c.var.school.day(ahead) }));
