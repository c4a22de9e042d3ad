/*
 * Offers each person a short checklist of first tasks and remembers how far they got. stepsOf
 * picks the list from roles, permissions and kind, while progress keeps the finished ids and the
 * two display choices of each person. checklist joins both, and it answers the post as well as the
 * get, so the caller sees the new state at once.
 */
import { type Asked, bodyOf, paths, personal, signedIn } from '../frame';
import type { Person } from '../people';
import { lecturerFile } from '../records/teachings';
import type { SchoolState } from '../state';

/**
 * The id is what the finished set stores, so it must be unique within a list. Renaming one loses
 * the marks made under the old name.
 */
interface Step {
  id: string;
  title: string;
  hint: string;
}

const TEACHER: Step[] = [
  { id: 'semaine', title: 'Voir ma semaine', hint: 'Vos cours, vos salles et leurs changements.' },
  { id: 'appel', title: 'Faire l’appel d’une classe', hint: 'Il fonctionne aussi sans réseau.' },
  { id: 'cahier', title: 'Remplir le cahier de textes', hint: 'Les familles y lisent les devoirs.' },
  { id: 'notes', title: 'Saisir des notes', hint: 'Elles partent à la validation une fois soumises.' },
];

const HEAD: Step[] = [
  {
    id: 'controle',
    title: 'Contrôler l’établissement',
    hint: 'Ce qui va bloquer quelqu’un dans votre équipe.',
  },
  { id: 'absences', title: 'Confirmer les absences du jour', hint: 'Les familles sont prévenues ensuite.' },
  { id: 'impayes', title: 'Relancer les impayés', hint: 'Vous choisissez les familles.' },
];

/**
 * Takes over only the first step of HEAD, the check of the establishment. That step must stay
 * first there, and stepsOf looks for it by its id.
 */
const UNIVERSITY_HEAD: Step[] = [
  ...HEAD.slice(0, 1),
  { id: 'ue', title: 'Valider les inscriptions aux UE', hint: 'Les étudiants les ont préparées.' },
];

const GRADES: Step = {
  id: 'notes',
  title: 'Valider des notes',
  hint: 'Les enseignants de votre mention les transmettent.',
};

/**
 * The step about hours due must stay first, because the list below drops it by position.
 */
const PERMANENT_LECTURER: Step[] = [
  { id: 'service', title: 'Voir mon service', hint: 'Les heures dues, faites et restantes.' },
  { id: 'appel', title: 'Faire l’appel d’une séance', hint: 'Il fonctionne aussi sans réseau.' },
  { id: 'notes', title: 'Saisir des notes', hint: 'Le responsable de mention les valide.' },
];

/**
 * Ends with the roll call and the grades of the permanent lecturers, which makes five steps in
 * all.
 */
const ADJUNCT_LECTURER: Step[] = [
  { id: 'contrat', title: 'Lire mon contrat', hint: 'Les heures prévues et celles déjà faites.' },
  { id: 'seances', title: 'Confirmer mes séances', hint: 'Seules les séances confirmées sont payées.' },
  { id: 'etats', title: 'Suivre mes états de service', hint: 'Un état par mois, étape par étape.' },
  ...PERMANENT_LECTURER.slice(1),
];

/**
 * Partial because some kinds have no list of their own. stepsOf then falls back to an empty one.
 */
type Steps = Partial<Record<Person['kind'], Step[]>>;

/** Of students, and of who answers for them. */
const UNIVERSITY: Steps = {
  STUDENT: [
    { id: 'edt', title: 'Voir mon emploi du temps', hint: 'Vos séances, leurs salles et ce qui change.' },
    { id: 'ue', title: 'Choisir mes UE', hint: 'Les options du semestre, puis l’envoi à la scolarité.' },
    {
      id: 'resultats',
      title: 'Consulter mes résultats',
      hint: 'Ils paraissent après chaque session d’examens.',
    },
  ],
  GUARDIAN: [
    { id: 'accueil', title: 'Voir les frais', hint: 'Ceux des étudiants qui vous y autorisent.' },
    {
      id: 'notifications',
      title: 'Lire mes notifications',
      hint: 'L’université vous y rappelle les échéances.',
    },
  ],
};

/** The first things to do. The last one of families is for a computer. */
const STEPS: Steps = {
  GUARDIAN: [
    {
      id: 'presences',
      title: 'Voir les présences de mon enfant',
      hint: 'L’appel de chaque demi-journée y est confirmé.',
    },
    { id: 'messages', title: 'Écrire à l’établissement', hint: 'Les enseignants répondent ici.' },
    {
      id: 'notes',
      title: 'Consulter les notes',
      hint: 'Elles paraissent dès que l’établissement les valide.',
    },
    {
      id: 'paiements',
      title: 'Vérifier les paiements',
      hint: 'Les échéances et les reçus sont au même endroit.',
    },
    {
      id: 'fiche',
      title: 'Compléter la fiche de famille',
      hint: 'Ayez sous la main le carnet de vaccination.',
    },
  ],
  STUDENT: [
    { id: 'aujourdhui', title: 'Voir ma journée', hint: 'Tes cours, leurs salles et ce qui change.' },
    {
      id: 'notes',
      title: 'Consulter mes notes',
      hint: 'Elles paraissent dès que l’établissement les valide.',
    },
    { id: 'devoirs', title: 'Voir mes devoirs', hint: 'Le travail à faire, avec sa date.' },
  ],
};

/**
 * The two ids marked at the start occur only in the guardians' list outside the university, so
 * those families begin with two steps of five done and everybody else with none. The set is
 * created inside the function so that people do not share one.
 */
const progress = personal(() => ({
  done: new Set(['presences', 'messages']),
  reduced: true,
  closed: false,
}));

/** Those who run a school, whatever else they do there. */
const HEADS = ['DIR', 'PRES', 'DOY', 'SCOLU'];

/**
 * The first match wins, so the order of the tests is a ranking: heads, lecturers, those who
 * validate grades, teachers, then everybody else by kind. Someone who both heads a school and
 * teaches gets the list of heads.
 */
function stepsOf(school: SchoolState, person: Person): Step[] {
  const { kind, permissions, roles } = person;
  const university = school.schoolOf(person).edition === 'ACADEMY';
  if (roles.some(({ role }) => HEADS.includes(role))) {
    const steps = university ? UNIVERSITY_HEAD : HEAD;
    // A head without this permission loses the step about the check. At a university only the
    // enrolments then remain.
    return steps.filter(({ id }) => id !== 'controle' || permissions.includes('establishment.check'));
  }
  if (permissions.includes('academy.service.self')) {
    // A lecturer with no file, or with no hours due in it, gets the list of those paid by the
    // session.
    return lecturerFile(person)?.due ? PERMANENT_LECTURER : ADJUNCT_LECTURER;
  }
  if (permissions.includes('academy.grades.validate')) return [GRADES];
  // Staff with none of these permissions end up with an empty list, which checklist reports as not
  // visible.
  return permissions.includes('teaching.self') ? TEACHER : ((university ? UNIVERSITY : STEPS)[kind] ?? []);
}

function checklist(c: Asked) {
  const { done, reduced, closed } = progress(c);
  const steps = stepsOf(c.var.school, signedIn(c));
  // Hidden once closed, once every step is done, or when there are no steps. A guardian who starts
  // with two of five sees it until the other three are marked. The steps are sent even when it is
  // hidden.
  return {
    visible: !closed && steps.some(({ id }) => !done.has(id)),
    reduced,
    steps: steps.map((step) => ({ ...step, done: done.has(step.id) })),
  };
}

export const firstSteps = paths();

firstSteps.get('/premiers-pas', (c) => c.json(checklist(c)));

firstSteps.post('/premiers-pas/etat', async (c) => {
  // Each field is applied by itself and ignored when it has another type, so a request may send
  // just one. Steps can be marked but not unmarked, and only true is accepted for closing: this
  // route does not reopen the list.
  const { reduced, done, closed } = await bodyOf(c);
  const mine = progress(c);
  if (typeof reduced === 'boolean') mine.reduced = reduced;
  if (typeof done === 'string') mine.done.add(done);
  if (closed === true) mine.closed = true;
  return c.json(checklist(c));
});
