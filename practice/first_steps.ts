/*
 * Shows each person a short list of first things to do and remembers how far they are. `progress`
 * holds one object per person that the POST changes in place, and both paths answer through
 * `checklist`, so the reply to a change already shows it.
 */
import { type Asked, bodyOf, paths, personal, signedIn } from './frame';
import type { Person } from './people';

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

/** The first things to do. The last one of families is for a computer. */
const STEPS: Partial<Record<Person['kind'], Step[]>> = {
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
};

/**
 * Guardians start with two of their five steps ticked. Neither identifier is in the teachers'
 * list, so teachers start with none.
 */
const progress = personal(() => ({
  done: new Set(['presences', 'messages']),
  reduced: false,
  closed: false,
}));

function stepsOf({ kind, permissions }: Person): Step[] {
  // The permission goes before the kind; a kind without a list gets no steps, which also keeps the
  // checklist hidden.
  return permissions.includes('teaching.self') ? TEACHER : (STEPS[kind] ?? []);
}

function checklist(c: Asked) {
  const { done, reduced, closed } = progress(c);
  const steps = stepsOf(signedIn(c));
  return {
    visible: !closed && steps.some(({ id }) => !done.has(id)),
    reduced,
    steps: steps.map((step) => ({ ...step, done: done.has(step.id) })),
  };
}

export const firstSteps = paths();

firstSteps.get('/premiers-pas', (c) => c.json(checklist(c)));

firstSteps.post('/premiers-pas/etat', async (c) => {
  const { reduced, done, closed } = await bodyOf(c);
  const mine = progress(c);
  // Members of another type are passed over. A step can be ticked but not unticked, and closing is
  // final, while `reduced` goes both ways.
  if (typeof reduced === 'boolean') mine.reduced = reduced;
  if (typeof done === 'string') mine.done.add(done);
  if (closed === true) mine.closed = true;
  return c.json(checklist(c));
});
