/*
 * Serves solo plays: starting, showing, leaving, resuming, answering and the final result. Play
 * routes find the play among the student's own and, except for the result, end in handedOut, which
 * restarts the time of the current question and describes the play. Starting and answering go
 * through once(), so a repeated request has its effect a single time but still gets a full
 * response. The result is computed from the corrections and the student's dated gains.
 */
import { type Asked, bodyOf, once, paths, refuse } from '../frame';
import { badgesOf } from './badges';
import { availableTo } from './catalog';
import { player } from './players';
import { levelAt, pointsOf } from './points';
import { LEVELS, shownQuestion } from './questions';
import {
  answerSolo,
  isFinished,
  isOf,
  type SoloPlay,
  soloCorrection,
  soloCorrections,
  soloPlaysOf,
  startSolo,
} from './solo';
import { type Challenge, findChallenge, QUESTIONS } from './themes';

/**
 * The search covers the player's own plays, so another student's play id gives the same 404 as an
 * unknown one.
 */
function playAsked(c: Asked, asked = c.req.param('id')): SoloPlay {
  const play = soloPlaysOf(c.var.school, player(c).id).find(({ id }) => id === asked);
  return play ?? refuse(404, 'PLAY_NOT_FOUND', 'Cette partie n’existe pas.');
}

/** Hands out the question under way: its time begins. */
function handedOut(c: Asked, play: SoloPlay) {
  const { id, theme, questions, answers } = play;
  // The number of answers is also the index of the next question: after 2 answers it is
  // questions[2]. Past the end it is undefined, and the question is then missing from the
  // response.
  const question = questions[answers.length];
  play.shownAt = c.var.school.now().getTime();
  return {
    id,
    themeTitle: theme.title,
    status: isFinished(play) ? 'TERMINEE' : play.interruptedAt ? 'INTERROMPUE' : 'EN_COURS',
    count: questions.length,
    answered: answers.map((_, position) => position),
    question: question && {
      position: answers.length,
      competence: theme.competence,
      ...shownQuestion(question),
    },
  };
}

/** One that was left only stands in the way of its own challenge. */
function refuseSecondPlay(c: Asked, challenge: Challenge): void {
  // A play still running blocks any new start, while an interrupted one blocks just the same theme
  // and level.
  const begun = soloPlaysOf(c.var.school, player(c).id).find(
    (play) => !isFinished(play) && (!play.interruptedAt || isOf(play, challenge)),
  );
  if (!begun) return;
  const { id, theme, answers, interruptedAt } = begun;
  const message = `« ${theme.title} » vous attend à la question ${answers.length + 1} sur ${QUESTIONS}.`;
  refuse(409, 'DEFI_EN_COURS', message, {
    playId: id,
    interruptedAt: interruptedAt ? new Date(interruptedAt).toISOString() : null,
  });
}

function refuseShortBank(c: Asked, challenge: Challenge): void {
  // A revision skips this check, since it may reuse questions already seen.
  const available = availableTo(c, challenge);
  if (available >= QUESTIONS) return;
  const { theme, level } = challenge;
  const others = LEVELS.filter((one) => one !== level);
  refuse(409, 'BANQUE_INSUFFISANTE', 'Changez de niveau, ou révisez ce que vous avez déjà vu.', {
    needed: QUESTIONS,
    available,
    alternatives: others.map((one) => ({ level: one, available: availableTo(c, { theme, level: one }) })),
  });
}

export const plays = paths();

plays.post('/academy/jeu/plays', async (c) => {
  const { themeCode, level, revision, operationId } = await bodyOf(c);
  // The operation id doubles as the id of the play. A repeated start can thus find the play that
  // the first one made.
  const id = String(operationId);
  // The checks belong inside once(): outside it, a repeated start would be refused because of the
  // very play it had begun.
  await once(c, operationId, () => {
    const challenge = findChallenge(themeCode, level);
    refuseSecondPlay(c, challenge);
    if (revision !== true) refuseShortBank(c, challenge);
    startSolo(c.var.school, { ...challenge, id, student: player(c).id, revision: revision === true });
    return null;
  });
  return c.json(handedOut(c, playAsked(c, id)));
});

plays.get('/academy/jeu/plays/:id', (c) => c.json(handedOut(c, playAsked(c))));

plays.post('/academy/jeu/plays/:id/resume', (c) => {
  const play = playAsked(c);
  // Cleared before handing out, so that the status reads EN_COURS.
  play.interruptedAt = undefined;
  return c.json(handedOut(c, play));
});

plays.post('/academy/jeu/plays/:id/interrupt', (c) => {
  const play = playAsked(c);
  // A finished play keeps its state and is simply shown again.
  if (!isFinished(play)) play.interruptedAt = c.var.school.now().getTime();
  return c.json(handedOut(c, play));
});

plays.post('/academy/jeu/plays/:id/answers', async (c) => {
  const { position, choice, operationId } = await bodyOf(c);
  const play = playAsked(c);
  const asked = Number(position);
  // Positions already answered pass, so that a repeat gets its correction back. After 2 answers, 0
  // to 2 are accepted and 3 is refused. A position that is not a number finds no question and is
  // refused too.
  if (!play.questions[asked] || asked > play.answers.length) {
    refuse(409, 'QUESTION_NOT_ASKED', 'Cette question n’est pas posée.');
  }
  await once(c, operationId, () => {
    answerSolo(c.var.school, play, asked, Number(choice));
    return null;
  });
  // This follows answerSolo because handedOut moves on to the next question and restarts the time.
  return c.json({ correction: soloCorrection(play, asked), state: handedOut(c, play) });
});

plays.get('/academy/jeu/plays/:id/result', (c) => {
  const play = playAsked(c);
  if (!isFinished(play)) refuse(409, 'PLAY_UNFINISHED', 'Cette partie n’est pas terminée.');
  const { school } = c.var;
  const corrections = soloCorrections(play);
  const [first, last] = [corrections[0]!.at, corrections.at(-1)!.at];
  // pointsOf includes gains at the limit itself, so one millisecond is taken off to leave out the
  // first answer. The later level counts up to the last answer, so points won afterwards do not
  // change this result.
  const before = pointsOf(school, play.student, first - 1);
  // Badges are matched by the identity of the play object, which keeps those earned through this
  // very play.
  return c.json({
    themeTitle: play.theme.title,
    correctCount: corrections.filter(({ correct }) => correct).length,
    count: corrections.length,
    revision: play.revision,
    xpGained: corrections.reduce((sum, { points }) => sum + points, 0),
    level0: levelAt(before),
    level1: levelAt(pointsOf(school, play.student, last)),
    newBadges: badgesOf(school, play.student)
      .filter((badge) => badge.play === play)
      .map(({ label, description }) => ({ label, description })),
    corrections: corrections.map(({ correct, correctIndex, explanation, trap }, position) => {
      // Corrections and questions share the same order, so the position links them.
      const { statement, choices } = play.questions[position]!;
      return { correct, statement, choices, correctIndex, explanation, trap };
    }),
  });
});
