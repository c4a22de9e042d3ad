/*
 * Serves the home page's suggestions and the search by phrase. Both start from actionsFor, so
 * nobody is offered, or finds, an action beyond their rights. The home page sorts actions by
 * moment; the search matches the phrase against actions, the entries beside them and, in a school,
 * its pupils.
 */
import type { School } from '../establishments';
import { type Asked, paths, signedIn } from '../frame';
import { fullName, matriculeOf } from '../pupils';
import { type Action, actionsFor, BESIDE } from './actions';
import { schoolAsked } from './asked';
import { counterOf, matching, named } from './phrases';

/**
 * Takes the request and school first so that the result can be passed straight to map. Fields are
 * picked by name, which keeps the right, the search words and the functions out of the answer.
 */
const shownIn = (c: Asked, place: School) => (action: Action) => {
  const { id, icon, label, sub, to } = action;
  return { id, icon, label, sub, to, counter: counterOf(c.var.school, place, action) };
};

/** What can be done now, and what a phrase means. */
export const intentions = paths();

intentions.get('/intentions/accueil', (c) => {
  const { school } = c.var;
  const place = schoolAsked(c);
  const actions = actionsFor(place.edition, signedIn(c).permissions);
  // Spreading false adds nothing, so for this one establishment daysLeft is absent, not null.
  const endless = signedIn(c).establishment === 'manguiers';
  return c.json({
    today: school.day(),
    moment: {
      cle: 'EVALUATIONS',
      libelle: 'Évaluations',
      ...(!endless && { daysLeft: 12 }),
      next: {
        from: school.day(13),
        libelle: place.edition === 'ACADEMY' ? 'Délibérations' : 'Conseils de classe',
      },
    },
    chips: actions
      .filter(({ moment }) => moment !== 'next')
      .map(({ id, icon, label }) => ({ id, icon, label })),
    tasks: actions.filter(({ moment }) => moment === 'now').map(shownIn(c, place)),
    nextTasks: actions
      .filter(({ moment }) => moment === 'next')
      .map(({ id, icon, label }) => ({ id, icon, label })),
    hasActions: actions.length > 0,
  });
});

const MOST_PUPILS = 20;

function pupilsNamed(c: Asked, phrase: string) {
  const { establishment } = signedIn(c);
  // Narrowed to the person's establishment before matching, so pupils from elsewhere can't appear
  // or take up one of the 20 places.
  const pupils = c.var.school.pupils.filter((one) => one.establishment === establishment);
  return named(phrase, pupils)
    .slice(0, MOST_PUPILS)
    .map((pupil) => ({
      id: pupil.id,
      name: fullName(pupil),
      classCode: pupil.classCode,
      matricule: pupil.classCode && matriculeOf(pupil),
    }));
}

intentions.get('/intentions', (c) => {
  const place = schoolAsked(c);
  const phrase = c.req.query('q') ?? '';
  const actions = matching(phrase, actionsFor(place.edition, signedIn(c).permissions));
  // Builds pairs of name and matches, which Object.fromEntries turns into the fields others,
  // drafts and help. A key added to BESIDE becomes a field of the answer.
  const beside = Object.entries(BESIDE).map(([name, all]) => [
    name,
    matching(phrase, all).map(({ words: _, ...found }) => found),
  ]);
  return c.json({
    actions: actions.map(shownIn(c, place)),
    students: place.edition === 'SCOLAIRE' ? pupilsNamed(c, phrase) : [],
    ...Object.fromEntries(beside),
  });
});
