/*
 * Answers with the places where a student can get help, chosen by the kind of establishment they
 * attend. The two lists are fixed data; the route picks one and adds the school's name and the
 * advice for emergencies.
 */
import { isUniversity } from '../establishments';
import { paths, signedIn } from '../frame';

/**
 * Entries may lack description or hours, as the social service does, so a reader of the answer
 * must cope with their absence.
 */
const AT_UNIVERSITY = [
  {
    id: 'ecoute',
    icon: 'heart-handshake',
    title: 'Service d’écoute',
    description: 'Une psychologue vous reçoit, en confidence et sans frais.',
    place: 'Bâtiment C, rez-de-chaussée',
    hours: 'Du lundi au vendredi, de 8 h à 17 h',
    contact: 'Sans rendez-vous le matin',
  },
  {
    id: 'sante',
    icon: 'stethoscope',
    title: 'Centre de santé',
    description: 'Pour le corps comme pour le sommeil.',
    place: 'Derrière la bibliothèque',
    hours: 'Tous les jours, de 7 h 30 à 19 h',
    contact: 'À l’accueil du centre',
  },
  {
    id: 'social',
    icon: 'hand-heart',
    title: 'Service social',
    place: 'Maison des étudiants, bureau 4',
    contact: 'Au guichet, ou par la messagerie de la scolarité',
  },
];

const AT_SCHOOL = [
  {
    id: 'infirmerie',
    icon: 'stethoscope',
    title: 'Infirmerie',
    description: 'Pour une douleur, une inquiétude, ou un moment au calme.',
    place: 'Près de la cour',
    hours: 'Les jours de classe, de 7 h 30 à 17 h',
    contact: 'Frappez à la porte',
  },
];

/** Who can help; nobody learns who asked. */
export const support = paths();

support.get('/academy/jeu/life/support', (c) => {
  const { school } = c.var;
  const me = signedIn(c);
  const place = school.establishmentOf(me);
  const resources = isUniversity(place) ? AT_UNIVERSITY : AT_SCHOOL;
  // The account etudiant.debutant gets an empty list whatever its establishment, while the texts
  // on a trusted person and on emergencies are still sent.
  return c.json({
    enabled: true,
    schoolName: school.schoolOf(me).name,
    resources: me.username === 'etudiant.debutant' ? [] : resources,
    trustedPerson:
      'Un proche, un enseignant, un ami : choisissez quelqu’un avec qui vous vous sentez en sécurité.',
    emergency: 'si vous ou quelqu’un d’autre êtes en danger, appelez les secours ou allez au poste de garde.',
  });
});
