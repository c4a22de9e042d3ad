/*
 * Lists the solo challenges, one for each pair of theme and level, as they stand for the player
 * who asks. Status and remaining questions are worked out on each request from the player's plays
 * and the questions already seen. The detail route starts from the same catalogue entry and adds
 * rules, prerequisites and counts.
 */
import { type Asked, paths, signedIn } from '../frame';
import { studiesOf } from '../records/registrations';
import { player } from './players';
import { LEVELS } from './questions';
import { isFinished, isOf, seenBy, soloPlaysOf } from './solo';
import { type Challenge, findChallenge, QUESTIONS, themesFor, WORTH } from './themes';

const MINUTES = { DEBUTANT: 4, INTERMEDIAIRE: 5, AVANCE: 6, EXPERT: 8 };

const RULES = [
  'Cinq questions, une seule bonne réponse à chacune.',
  'Chaque réponse est corrigée et expliquée aussitôt.',
  'Prenez votre temps : seule la justesse rapporte des points.',
];

/** How many questions of a level would still earn points. */
export function availableTo(c: Asked, challenge: Challenge): number {
  const { theme, level } = challenge;
  return theme.questions[level].length - seenBy(c.var.school, player(c).id, challenge).size;
}

function statusFor(c: Asked, challenge: Challenge): string {
  // The order of the checks decides: an unfinished play wins over a lack of questions, and that
  // lack wins over having finished before. With no plays, every() is true and the checks go on.
  const plays = soloPlaysOf(c.var.school, player(c).id).filter((play) => isOf(play, challenge));
  if (!plays.every(isFinished)) return 'EN_COURS';
  // A bank of QUESTIONS + 3 with 4 already seen leaves QUESTIONS - 1, one too few for a full
  // challenge.
  if (availableTo(c, challenge) < QUESTIONS) return 'INSUFFISANT';
  return plays.length > 0 ? 'TERMINE' : 'NOUVEAU';
}

export function inCatalog(c: Asked, challenge: Challenge) {
  const { theme, level } = challenge;
  // Stays undefined for a player without studies; each theme tied to a programme then counts as
  // outside, while a theme without one never does.
  const followed = studiesOf(c.var.school, player(c))?.programme.name;
  return {
    themeCode: theme.code,
    themeTitle: theme.title,
    level,
    status: statusFor(c, challenge),
    questions: QUESTIONS,
    minutes: MINUTES[level],
    xpMax: QUESTIONS * WORTH[level],
    outsideProgram: theme.programme !== undefined && theme.programme !== followed,
  };
}

export const catalogFor = (c: Asked) =>
  themesFor(signedIn(c)).flatMap((theme) => LEVELS.map((level) => inCatalog(c, { theme, level })));

export const catalog = paths();

catalog.get('/academy/jeu/catalog', (c) => c.json({ challenges: catalogFor(c) }));

catalog.get('/academy/jeu/challenges/:theme/:level', (c) => {
  const challenge = findChallenge(c.req.param('theme'), c.req.param('level'));
  const { theme, level } = challenge;
  const finished = soloPlaysOf(c.var.school, player(c).id).filter(isFinished);
  // Relies on LEVELS running from easiest to hardest. The first level gets an empty list, the
  // third gets two entries. They are only reported here and do not change the status.
  const easier = LEVELS.slice(0, LEVELS.indexOf(level));
  const shown = inCatalog(c, challenge);
  return c.json({
    ...shown,
    caution: theme.caution,
    description: theme.description,
    rules: RULES,
    prerequisites: easier.map((one) => ({
      level: one,
      done: finished.some((play) => isOf(play, { theme, level: one })),
    })),
    bankShort: shown.status === 'INSUFFISANT',
    seenRecently: seenBy(c.var.school, player(c).id, challenge).size,
  });
});
