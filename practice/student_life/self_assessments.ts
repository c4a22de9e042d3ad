/*
 * Hands out the statements of a theme's self-assessment and stores the answers sent back. Both
 * routes look the theme up through assessed, so a student reaches only themes that themesFor
 * offers them. The stored record does not say who answered, and a body with extra fields is
 * refused.
 */
import { type Asked, bodyOf, paths, refuse, signedIn } from '../frame';
import { lifeAnswers } from '../records/life_answers';
import { themesFor } from './themes';

const SCALE = ['Pas encore', 'Un peu', 'Plutôt bien', 'Tout à fait'];
const VERSION = 1;

function assessed(c: Asked, themeCode: unknown) {
  const theme = themesFor(signedIn(c)).find(({ code }) => code === themeCode);
  // Refuses an unknown theme and one without statements; an empty list is truthy and passes.
  if (!theme?.statements) refuse(404, 'AUTOEVAL_NOT_FOUND', 'Ce thème n’a pas d’auto-évaluation.');
  return { title: theme.title, items: theme.statements };
}

export const selfAssessments = paths();

selfAssessments.get('/academy/jeu/life/autoeval/:theme', (c) => {
  const { title, items } = assessed(c, c.req.param('theme'));
  return c.json({ enabled: true, version: VERSION, theme: { title }, items, scale: SCALE });
});

selfAssessments.post('/academy/jeu/life/autoeval', async (c) => {
  const { themeCode, version, moment, answers, ...others } = await bodyOf(c);
  const { items } = assessed(c, themeCode);
  if (Object.keys(others).length > 0) {
    refuse(400, 'NOT_ANONYMOUS', 'Une auto-évaluation ne porte rien d’autre que ses réponses.');
  }
  // Anything but an array counts as no answers, and then fails the length check below unless the
  // theme has no items.
  const given = Array.isArray(answers) ? answers.map(Number) : [];
  const inScale = given.every((one) => Number.isInteger(one) && one >= 0 && one <= SCALE.length);
  if (version !== VERSION || (moment !== 'AVANT' && moment !== 'APRES') || given.length !== items.length) {
    refuse(400, 'INVALID_BODY', 'Ces réponses ne sont pas celles de l’auto-évaluation.');
  }
  if (!inScale) refuse(400, 'INVALID_BODY', 'Une réponse sort de l’échelle.');
  lifeAnswers(c.var.school).push({ themeCode: String(themeCode), version, moment, answers: given });
  return c.json({});
});
