/*
 * Answers the game's home page in a single response, computed anew from the school's state on each
 * request. The helpers take the request context and ask player() who is playing, so someone
 * without the game permission is refused before anything is computed. The recommendations come
 * first because the daily challenge is picked out of them.
 */
import { daysBetween } from '../days';
import { type Asked, paths } from '../frame';
import { catalogFor } from './catalog';
import { statusAt } from './duel';
import { duelsOf } from './known_duels';
import { pauseOf } from './pause';
import { findPlayer, player, shownPlayer } from './players';
import { standingOf } from './points';
import { isFinished, soloPlaysOf } from './solo';

/** What comes after the challenges that were finished; nothing for whoever has finished none. */
function recommendedTo(c: Asked) {
  const finished = soloPlaysOf(c.var.school, player(c).id).filter(isFinished);
  // Holds the themes with at least one finished play. A play that was merely begun does not open
  // its theme for recommendation.
  const begun = new Set(finished.map(({ theme }) => theme.code));
  return catalogFor(c)
    .filter(({ themeCode, status }) => status === 'NOUVEAU' && begun.has(themeCode))
    .slice(0, 5);
}

/** The play that was left last. */
function resumed(c: Asked) {
  const left = soloPlaysOf(c.var.school, player(c).id).filter((play) => !isFinished(play));
  // The latest shownAt wins, and that is rewritten whenever a play's question is handed out. With
  // no unfinished play, last is undefined.
  const [last] = left.toSorted((a, b) => b.shownAt - a.shownAt);
  if (!last) return null;
  const { id, theme, level, answers, questions, interruptedAt } = last;
  return {
    playId: id,
    interruptedAt: interruptedAt ? new Date(interruptedAt).toISOString() : null,
    themeTitle: theme.title,
    level,
    position: answers.length,
    count: questions.length,
    percent: Math.round((100 * answers.length) / questions.length),
  };
}

/**
 * Duels this student sent are left out. The status is taken at the present instant, so an
 * invitation drops out once it is no longer INVITE.
 */
function invitationsTo(c: Asked) {
  const { school } = c.var;
  const { id: me } = player(c);
  return duelsOf(school, me)
    .filter((duel) => duel.opponent.student === me && statusAt(duel, school.now().getTime()) === 'INVITE')
    .map(({ id, challenger, theme, level, questions, expiresAt }) => ({
      duelId: id,
      from: shownPlayer(findPlayer(school, challenger.student)),
      themeTitle: theme.title,
      level,
      questions: questions.length,
      expiresAt: new Date(expiresAt).toISOString(),
    }));
}

export const home = paths();

home.get('/academy/jeu/home', (c) => {
  const { school } = c.var;
  const recommended = recommendedTo(c);
  // The remainder turns the day count into an index: 2192 days and 5 recommendations give index 2.
  // An empty list gives NaN, hence undefined, and dailyChallenge becomes null.
  const daily = recommended[daysBetween('2020-01-01', school.day()) % recommended.length];
  return c.json({
    enabled: true,
    player: standingOf(school, player(c).id),
    resume: resumed(c),
    dailyChallenge: daily ? { themeCode: daily.themeCode, level: daily.level } : null,
    paused: pauseOf(c),
    invitations: invitationsTo(c),
    recommended,
  });
});
