/*
 * Reports the steps of opening an establishment's service and whether it has finished.
 */
import { paths, signedIn } from '../frame';
import { schoolAsked } from './asked';

const STEPS = {
  annee: 'done',
  classes: 'done',
  tarifs: 'done',
  badges: 'todo',
  messagerie: 'todo',
  cantine: 'na',
};

/** How far an establishment is with opening its own service. */
export const setUp = paths();

setUp.get('/mise-en-route', (c) => {
  schoolAsked(c);
  const { quiet } = c.var.school.establishmentOf(signedIn(c));
  const steps = Object.entries(STEPS).map(([key, state]) => ({
    key,
    state: quiet && state === 'todo' ? 'done' : state,
  }));
  return c.json({ steps, finished: quiet === true });
});
