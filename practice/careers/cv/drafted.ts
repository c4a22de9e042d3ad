/*
 * Builds the three CVs that one sample student starts with, newest first, dated relative to the
 * school's current day. They cover different cases for the page and the printer: a short CV with a
 * photo, a long one in the compact template with a hidden section, and one without content. The
 * long content is spread from the short one, and newVersion fills in whatever a draft leaves out,
 * such as the template, the colour or the first rowVersion.
 */
import { moment } from '../../days';
import { portrait } from '../../portrait';
import type { SchoolState } from '../../state';
import { type Content, emptyContent, newVersion, type Version } from './version';

/**
 * The empty content comes first so that sections not given here remain empty arrays, which the
 * printer needs in order to map over them. Each line break in details becomes a separate dashed
 * point under its entry, so the work placement prints one line and two points. The long content
 * below inherits the headline, summary, contact, skills, languages and ticked degree, so a change
 * to those shows in both CVs.
 */
const SHORT: Content = {
  ...emptyContent(['baccalaureat']),
  headline: 'Recherche un stage en étude notariale',
  summary:
    'Étudiante en droit, je cherche à comprendre comment un acte se prépare, du rendez-vous à la signature.',
  contact: { email: 'fatou.diarra@courriel.example', phone: '07 08 01 41 07', city: 'Abidjan' },
  experiences: [
    {
      id: 'exp-1',
      kind: 'STAGE',
      role: 'Stagiaire à l’accueil',
      org: 'Mairie de Bingerville',
      place: 'Bingerville',
      start: 'juillet 2026',
      end: 'août 2026',
      details: 'Orienté une quarantaine de personnes par jour\nClassé les demandes d’actes de naissance',
    },
  ],
  skills: ['Recherche juridique', 'Rédaction', 'Tableur'].map((name, index) => ({
    id: `comp-${index}`,
    name,
  })),
  languages: [
    { id: 'langue-1', name: 'Français', level: 'MATERNELLE' },
    { id: 'langue-2', name: 'Dioula', level: 'C1' },
    { id: 'langue-3', name: 'Anglais', level: 'B1' },
  ],
};

/** Too much for its one page, with a sign that no PDF shows. */
const LONG: Content = {
  ...SHORT,
  order: [
    'experiences',
    'education',
    'projects',
    'skills',
    'languages',
    'commitments',
    'certifications',
    'interests',
  ],
  hidden: ['certifications'],
  education: [
    {
      id: 'etude-1',
      title: 'Baccalauréat série A',
      school: 'Lycée moderne de Cocody',
      place: 'Abidjan',
      start: '2023',
      end: '2026',
      details: 'Option espagnol\nDéléguée de classe en terminale',
    },
  ],
  experiences: [
    ...SHORT.experiences,
    {
      id: 'exp-2',
      kind: 'EMPLOI',
      role: 'Vendeuse le samedi',
      org: 'Papeterie du Marché',
      place: 'Abidjan',
      start: 'septembre 2025',
      end: '',
      details:
        'Conseillé les familles sur les listes de fournitures, en français et en dioula\n' +
        'Tenu la caisse et préparé le compte du soir avec la gérante\nRefait le rayon des cahiers à chaque rentrée',
    },
    {
      id: 'exp-3',
      kind: 'BENEVOLAT',
      role: 'Aide aux devoirs',
      org: 'Centre social de Yopougon',
      place: 'Abidjan',
      start: 'octobre 2024',
      end: 'juin 2025',
      details: 'Accompagné six collégiens deux soirs par semaine\nPréparé des fiches de révision en français',
    },
  ],
  projects: [
    {
      id: 'projet-1',
      name: 'Guide du locataire étudiant',
      context: 'Cours de méthodes',
      date: '2026',
      details:
        'Interrogé vingt étudiants sur leur bail\nRésumé la loi en huit pages illustrées, distribuées sur le campus',
    },
  ],
  commitments: [
    {
      id: 'engagement-1',
      role: 'Trésorière',
      org: 'Association des étudiants en droit',
      start: '2026',
      end: '',
      details: 'Suivi un budget de 400 000 FCFA',
    },
  ],
  certifications: [{ id: 'certif-1', name: 'Premiers secours', issuer: 'Croix verte', date: '2025' }],
  interests: ['Théâtre', 'Photographie 📷', 'Course à pied'].map((name, index) => ({
    id: `gout-${index}`,
    name,
  })),
};

/**
 * No degree is ticked, but verified.formation is still true: this CV prints the current programme
 * under the education heading if the registration is validated, and otherwise comes out as one
 * page without lines.
 */
const EMPTY = emptyContent();

/** Those of a student who applies here and there: one is ready, one overflows, one was only named. */
export const draftedBy = (school: SchoolState): Version[] => [
  newVersion({
    id: 'cv-3',
    title: 'CV stage notariat',
    color: 'BLEU',
    content: SHORT,
    photo: portrait,
    updatedAt: moment(school.day(-1), '21:05'),
  }),
  newVersion({
    id: 'cv-2',
    title: 'CV complet',
    template: 'COMPACT',
    showResults: true,
    content: LONG,
    updatedAt: moment(school.day(-14), '17:45'),
  }),
  newVersion({
    id: 'cv-1',
    title: 'Pour la bourse',
    content: EMPTY,
    updatedAt: moment(school.day(-30), '09:00'),
  }),
];
