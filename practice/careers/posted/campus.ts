import type { SchoolState } from '../../state';
import type { Offer } from './offer';
import { LEGAL_AID, REGISTRY, UNIVERSITY } from './organisations';

/** Trainings, grants and events. */
export const campusOffers = (school: SchoolState): Offer[] => [
  {
    id: 'forum-metiers',
    kind: 'EVENEMENT',
    title: 'Forum des métiers du droit',
    org: UNIVERSITY,
    publishedOn: school.day(-6),
    deadline: school.day(11),
    facts: { placeLabel: 'Campus, grand amphithéâtre · Présentiel', entryLabel: 'Entrée gratuite' },
    details: {
      responseMode: 'INSCRIPTION',
      eventDate: school.day(12),
      eventHours: '9 h à 16 h',
      places: 300,
      audienceLabel: 'Tous les étudiants',
      description:
        'Vingt employeurs répondent à vos questions. Apportez votre CV : un atelier le relit sur place.',
    },
  },
  {
    id: 'visite-audience',
    kind: 'EVENEMENT',
    title: 'Une matinée d’audience commentée',
    org: REGISTRY,
    publishedOn: school.day(-18),
    deadline: school.day(5),
    facts: { placeLabel: 'Bingerville · Présentiel', entryLabel: 'Sur inscription' },
    details: {
      responseMode: 'INSCRIPTION',
      eventDate: school.day(7),
      eventHours: '8 h 30 à 12 h',
      places: 25,
      description: 'Une greffière explique chaque affaire avant et après l’audience.',
    },
  },
  {
    id: 'atelier-contrats',
    kind: 'FORMATION',
    title: 'Lire et écrire un contrat',
    org: LEGAL_AID,
    publishedOn: school.day(-7),
    deadline: school.day(9),
    facts: { placeLabel: 'En ligne', entryLabel: 'Gratuit' },
    details: {
      responseMode: 'INSCRIPTION',
      durationLabel: '3 soirées',
      startsOn: school.day(14),
      description: 'Trois contrats de la vie courante, décortiqués puis réécrits en petits groupes.',
    },
  },
  {
    id: 'bourse-merite',
    kind: 'BOURSE',
    title: 'Bourse de mérite du second semestre',
    org: UNIVERSITY,
    publishedOn: school.day(-10),
    deadline: school.day(25),
    facts: { payLabel: '200 000 FCFA, versés en deux fois' },
    details: {
      places: 15,
      audienceLabel: 'Étudiants de licence',
      description: 'Elle aide ceux qui réussissent malgré des moyens limités.',
      howToApply: 'Dites dans votre lettre à quoi la bourse vous servirait.',
    },
  },
  {
    id: 'bourse-mobilite',
    kind: 'BOURSE',
    title: 'Un semestre dans une université partenaire',
    org: UNIVERSITY,
    publishedOn: school.day(-45),
    deadline: school.day(-15),
    facts: { payLabel: 'Voyage et logement payés' },
    details: {
      places: 3,
      description: 'Cours, logement et tutorat dans l’une de nos universités partenaires.',
    },
  },
];
