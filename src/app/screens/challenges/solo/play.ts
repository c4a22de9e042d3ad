import type {
  Correction,
  GameChoice,
  GamePlay,
  GameQuestion,
} from '../../../../core/server/endpoints/challenges';
import { isObject, list, objects, whole } from '../../../../core/server/readers';
import { ds, joined } from '../../../format/texts';

/** What is under way; null once no question remains. */
export const questionOf = (play: { question?: unknown }): GameQuestion | null =>
  isObject<GameQuestion>(play.question) ? play.question : null;

export const answeredIn = (play: GamePlay): number => list(play.answered).length;

/** How many questions a play has, at least the one that shows. */
export const questionsIn = (play: GamePlay, question: GameQuestion | null): number =>
  Math.max(1, whole(play.count) || whole(question?.count));

/** Nothing is left to answer. */
export const isOver = (play: GamePlay): boolean => play.status === 'TERMINEE' || questionOf(play) === null;

/** Calcul des coûts · question 2 sur 5 */
export function playSubtitle(play: GamePlay, question: GameQuestion, corrected: boolean): string {
  const total = questionsIn(play, question);
  const place = Math.min(Math.max(answeredIn(play) + (corrected ? 0 : 1), 1), total);
  return joined(ds(question.competence), `question ${place} sur ${total}`);
}

/** How each choice of a question stands, before its correction and with it. */
export function choicesOf(question: GameQuestion, chosen: number | null, correction: Correction | null) {
  const struckOut = list(question.eliminated);
  return objects<GameChoice>(question.choices).map((choice) => {
    const index = whole(choice.index);
    return {
      index,
      letter: ds(choice.letter),
      text: ds(choice.text),
      selected: !correction && chosen === index,
      dimmed: !correction && struckOut.includes(index),
      correct: correction?.correctIndex === index,
      wrong: !!correction && correction.correct !== true && correction.chosen === index,
    };
  });
}
