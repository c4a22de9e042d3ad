import type { SchoolState } from '../../state';
import type { Offer } from './offer';
import { BOOKSHOP, INSURER, LEGAL_AID, NOTARY, REGISTRY, UNKNOWN } from './organisations';

/** Internships and jobs. */
export const workOffers = (school: SchoolState): Offer[] => [
  {
    id: 'stage-notariat',
    kind: 'STAGE_REMUNERE',
    title: 'Stage en étude notariale (H/F)',
    org: NOTARY,
    publishedOn: school.day(),
    deadline: school.day(16),
    facts: { placeLabel: 'Abidjan, Cocody · Présentiel', payLabel: '75 000 FCFA par mois' },
    details: {
      partner: true,
      durationLabel: '3 mois',
      startsOn: school.day(40),
      places: 2,
      audienceLabel: 'Licence de droit, tous niveaux',
      description:
        'Vous préparez les dossiers de vente et de succession avec un clerc : pièces à réunir, courriers, ' +
        'rendez-vous.\nVous assistez à la signature des actes.',
      companyText: 'Une étude de douze personnes, qui accueille des étudiants chaque semestre depuis 2011.',
      profileText: 'Vous écrivez avec soin et savez garder un secret. Aucune expérience n’est demandée.',
      howToApply:
        'Un CV d’une page et quelques lignes sur ce que vous voulez apprendre. Réponse en dix jours.',
    },
  },
  {
    id: 'assistant-juridique',
    kind: 'EMPLOI',
    title: 'Assistant juridique à temps partiel',
    org: INSURER,
    publishedOn: school.day(-9),
    deadline: school.day(2),
    facts: { placeLabel: 'Abidjan, Plateau · Hybride', payLabel: '110 000 FCFA par mois' },
    details: {
      durationLabel: '12 heures par semaine',
      places: 1,
      description: 'Classer les sinistres du jour, appeler les assurés, préparer les réponses types.',
      profileText: 'À l’aise au téléphone, disponible deux après-midi par semaine.',
    },
  },
  {
    id: 'stage-greffe',
    kind: 'STAGE_ACADEMIQUE',
    title: 'Stage d’observation au greffe',
    org: REGISTRY,
    publishedOn: school.day(-15),
    deadline: school.day(20),
    facts: { placeLabel: 'Bingerville · Présentiel' },
    details: {
      startsOn: school.day(50),
      audienceLabel: 'Première année de droit',
      description: 'Deux semaines au rythme des audiences : enrôlement, notes d’audience, archives.',
    },
  },
  {
    id: 'stage-permanence',
    kind: 'STAGE_ACADEMIQUE',
    title: 'Accueil de la permanence juridique',
    org: LEGAL_AID,
    publishedOn: school.day(-20),
    deadline: school.day(10),
    facts: { placeLabel: 'Abidjan, Yopougon · Présentiel', payLabel: 'Transport remboursé' },
    details: {
      durationLabel: '1 mois',
      description: 'Recevoir le public, noter sa question et l’orienter vers le bon conseiller.',
    },
  },
  {
    id: 'stage-contentieux',
    kind: 'STAGE_REMUNERE',
    title: 'Stage au service contentieux',
    org: INSURER,
    publishedOn: school.day(-30),
    deadline: school.day(-6),
    facts: { placeLabel: 'Abidjan, Plateau · Présentiel', payLabel: '80 000 FCFA par mois' },
    details: { durationLabel: '2 mois', description: 'Suivre les dossiers, de la réclamation à l’accord.' },
  },
  {
    id: 'alternance-conformite',
    kind: 'ALTERNANCE',
    title: 'Chargé de conformité en alternance',
    org: INSURER,
    publishedOn: school.day(-5),
    deadline: school.day(30),
    facts: { placeLabel: 'Abidjan, Plateau · Hybride', payLabel: '150 000 FCFA par mois' },
    details: {
      durationLabel: '1 an',
      description: 'Trois jours dans l’entreprise et deux à l’université, chaque semaine.',
    },
  },
  {
    id: 'libraire-rentree',
    kind: 'EMPLOI',
    title: 'Vendeur en librairie (samedi)',
    org: BOOKSHOP,
    publishedOn: school.day(-12),
    deadline: school.day(-1),
    facts: { placeLabel: 'Abidjan, Treichville · Présentiel', payLabel: '8 000 FCFA par jour' },
    details: { description: 'Conseiller les familles et tenir la caisse au rayon des manuels.' },
  },
  {
    id: 'inventaire',
    kind: 'EMPLOI',
    title: 'Aide à l’inventaire',
    org: BOOKSHOP,
    publishedOn: school.day(-8),
  },
  {
    id: 'argent-facile',
    kind: 'EMPLOI',
    title: 'Travail à domicile, 500 000 FCFA par mois sans expérience',
    org: UNKNOWN,
    publishedOn: school.day(-4),
    facts: { placeLabel: 'Télétravail', payLabel: '500 000 FCFA par mois' },
    details: { howToApply: 'Envoyez 10 000 FCFA de frais de dossier pour réserver votre place.' },
  },
];
