/*
 * Answers the school check with what needs attention, what wasn't checked and what passed. The
 * contents are fixed tables, and the only choice is whether the establishment is quiet. The school
 * and the right are checked before anything is returned.
 */
import { paths, signedIn } from '../frame';
import { demandRight, schoolAsked } from './asked';

/**
 * An alert has either a count with samples or a flag. Where the samples don't show everything,
 * more gives the rest: 3 names and 6 more make 9.
 */
const ALERTS = [
  {
    code: 'CLASSES_SANS_PP',
    title: 'classes sans professeur principal',
    why: 'Personne ne prépare leur conseil de classe.',
    count: 2,
    samples: ['5e B', '3e C'],
  },
  {
    code: 'FAMILLES_SANS_TELEPHONE',
    title: 'familles sans téléphone',
    why: 'Elles ne reçoivent ni absence ni relance.',
    count: 9,
    samples: ['GNAHORÉ Désiré', 'YÉO Théo', 'SORO Inès'],
    more: 6,
  },
  {
    code: 'SAUVEGARDE',
    title: 'la sauvegarde n’a pas été vérifiée',
    why: 'Une panne ferait perdre le travail de la semaine.',
    flag: true,
  },
];

const NOT_CHECKED = [{ title: 'Emploi du temps', reason: 'il est en cours de modification' }];
const PASSED = ['effectifs', 'comptes', 'droits', 'badges', 'calendrier', 'tarifs', 'matières', 'salles'];

/** What will stop somebody on the staff. */
export const check = paths();

check.get('/controle-etablissement', (c) => {
  schoolAsked(c);
  demandRight(c, 'establishment.check');
  // A quiet establishment has no alerts and nothing left unchecked, but the passed list is the
  // same.
  const { quiet } = c.var.school.establishmentOf(signedIn(c));
  return c.json(
    quiet
      ? { alerts: [], notChecked: [], passed: PASSED }
      : { alerts: ALERTS, notChecked: NOT_CHECKED, passed: PASSED },
  );
});
