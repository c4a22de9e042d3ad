/*
 * Holds the wording of the lesson pages in two sets, one for schools and one for universities. The
 * edition picks the set: 'ACADEMY' gets the university's, any other the school's, so a new edition
 * reads as a school until it is given its own.
 */
import type { Edition } from '../../../../core/rules/edition';

const SCHOOL = {
  log: 'Cahier de textes',
  unavailable: 'Classes indisponibles',
  noCourse:
    'Le cahier de textes s’écrit pour les classes de vos affectations validées ou de vos remplacements.',
  course: 'Classe et matière',
  readers:
    'La séance est visible par la classe et les familles dès sa publication ; une séance visée ne se modifie plus que par erratum.',
  published: 'Séance publiée : visible par la classe et les familles.',
};

/**
 * Typed after `SCHOOL`, so a text added there but forgotten here does not compile.
 */
const UNIVERSITY: typeof SCHOOL = {
  log: 'Contenu des séances',
  unavailable: 'Promotions indisponibles',
  noCourse:
    'Le contenu des séances s’écrit pour les promotions de vos affectations validées ou de vos remplacements.',
  course: 'Promotion et enseignement',
  readers:
    'La séance est visible par les étudiants de la promotion dès sa publication ; une séance visée ne se modifie plus que par erratum.',
  published: 'Séance publiée : visible par les étudiants de la promotion.',
};

/** A university says some things otherwise. */
export const lessonWords = (edition: Edition) => (edition === 'ACADEMY' ? UNIVERSITY : SCHOOL);
