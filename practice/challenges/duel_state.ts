/*
 * Turns a duel into what one of its players may be told. sidesOf first settles who is "me" and who
 * is "them"; the turns are then split into revealed ones and the current one by the school's
 * clock. Scores and corrections come from revealed turns alone, so polling gives nothing away
 * early.
 */
import { usualName } from '../pupils';
import type { SchoolState } from '../state';
import { type Duel, isPresent, resultOf, SECONDS, scoreAt, sidesOf, statusAt, turnsOf } from './duel';
import { findPlayer, shownPlayer } from './players';
import { correctionOf, shownQuestion } from './questions';
import { WORTH } from './themes';

const instant = (at: number) => new Date(at).toISOString();

/**
 * Meant for a duel that is over, because resultOf counts every turn whatever the time.
 */
export function shownResult(school: SchoolState, duel: Duel, student: string) {
  const { byTime, ...result } = resultOf(duel, student);
  const [, them] = sidesOf(duel, student);
  // Used only when time decided. At 3 right each, 40 s against 52 s, the first player wins and
  // reads "vous avez"; the other reads the winner's name.
  const faster =
    result.outcome === 'GAGNE' ? 'vous avez' : `${usualName(findPlayer(school, them.student))} a`;
  return {
    ...result,
    tieBreak: byTime ? `Autant de bonnes réponses : ${faster} répondu plus vite.` : undefined,
  };
}

/** The duel as this player may see it now: an answer stays hidden until its question is revealed. */
export function shownDuel(school: SchoolState, duel: Duel, student: string) {
  const now = school.now().getTime();
  const [me, them] = sidesOf(duel, student);
  const status = statusAt(duel, now);
  const turns = turnsOf(duel);
  // A turn is revealed from the very instant it ends, and is current only before that, so it is
  // never both. If both answered by second 4, the next starts at second 9, and in between question
  // is null.
  const revealed = turns.filter(({ endsAt }) => endsAt <= now);
  // Its given map may already hold the choice of an opponent who plays alone, so only this
  // player's own lock is passed on.
  const current = turns.find(({ startsAt, endsAt }) => startsAt <= now && now < endsAt);
  const present = isPresent(them, now);
  return {
    status,
    serverNow: instant(now),
    deadlineAt: current ? instant(current.deadline) : null,
    secondsPerQuestion: SECONDS,
    count: duel.questions.length,
    me: {
      name: usualName(findPlayer(school, me.student)),
      score: scoreAt(duel, me, now).right,
      locked: current?.given.has(me) ?? false,
    },
    opponent: {
      ...shownPlayer(findPlayer(school, them.student)),
      present,
      score: revealed.length > 0 ? scoreAt(duel, them, now).right : undefined,
    },
    question: current ? { position: current.position, ...shownQuestion(current.question) } : null,
    reveals: revealed.map(({ position, question, given }) => {
      // Choice 0 is a real answer, so a missing one is told by undefined and not by falsiness.
      const [mine, theirs] = [me, them].map((side) => given.get(side)?.choice);
      return {
        position,
        ...correctionOf(question, mine, WORTH[duel.level]),
        timedOut: mine === undefined,
        opponentChosen: theirs,
        opponentCorrect: theirs === question.correctIndex,
      };
    }),
    soloProposal:
      status === 'ACCEPTE' && !present ? { themeCode: duel.theme.code, level: duel.level } : undefined,
    result: status === 'TERMINE' ? shownResult(school, duel, student) : undefined,
  };
}
