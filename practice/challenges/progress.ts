/*
 * Answers the student's progress page in one request, from solo plays, points and badges. The
 * plays are read once, then split by theme; each theme's answers are corrected again through
 * soloCorrections, so no separate tally has to be kept in step. Nothing is written here.
 */
import { paths, signedIn } from '../frame';
import { badgesOf, endOf } from './badges';
import { player } from './players';
import { standingOf } from './points';
import { LEVELS } from './questions';
import { isFinished, soloCorrections, soloPlaysOf } from './solo';
import { themesFor } from './themes';

export const progress = paths();

progress.get('/academy/jeu/progress', (c) => {
  const { school } = c.var;
  const { id } = player(c);
  const plays = soloPlaysOf(school, id);
  const badges = badgesOf(school, id);
  return c.json({
    player: {
      ...standingOf(school, id),
      badges: { earned: badges.filter(({ play }) => play).length, total: badges.length },
    },
    themes: themesFor(signedIn(c)).flatMap(({ code, title }) => {
      const played = plays.filter(({ theme }) => theme.code === code);
      const answers = played.flatMap(soloCorrections);
      // A theme without an answer is left out. Elsewhere, unfinished plays add to the answers but
      // not to the percentage: 5 answers at DEBUTANT and 2 of 5 at INTERMEDIAIRE give 7 answered
      // and 25 percent.
      if (answers.length === 0) return [];
      const reached = LEVELS.filter((level) => played.some((one) => one.level === level && isFinished(one)));
      return {
        title,
        percent: (100 * reached.length) / LEVELS.length,
        correct: answers.filter(({ correct }) => correct).length,
        answered: answers.length,
        levelReached: reached.at(-1),
      };
    }),
    badges: badges.map(({ label, description, play }) => ({
      label,
      description,
      earnedAt: play ? new Date(endOf(play)).toISOString() : null,
    })),
  });
});
