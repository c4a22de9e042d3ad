import type { GameChoice, GameQuestion } from '../../../../core/server/endpoints/challenges';
import type { Duel, DuelReveal } from '../../../../core/server/endpoints/duels';
import { numberOrNull, object, objects, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { gameFailure } from '../../../shared/game/game_failure';
import { questionOf } from '../solo/play';
import { answerNow, type DuelView, isLocked } from './duel_view';

/** Question 2 sur 5 */
export function questionPlace(duel: Duel): string {
  const total = Math.max(0, whole(duel.count)) || whole(questionOf(duel)?.count);
  const place = Math.min(objects(duel.reveals).length + 1, Math.max(total, 1));
  return `Question ${place} sur ${total}`;
}

/** Why an answer was refused; once its question has passed, with the place of that. */
export function refusalOf({ duel, refused }: DuelView): string | null {
  if (!duel || !refused) return null;
  const why = gameFailure(refused.failure);
  const { position } = refused;
  const question = questionOf(duel);
  if (question && whole(question.position) === position) return why;
  const reveals = objects<DuelReveal>(duel.reveals);
  const place = reveals.findIndex((reveal) => whole(reveal.position) === position) + 1;
  return `Question ${place || reveals.length + 1} : ${why}`;
}

/** How each choice of the question under way stands. */
export function duelChoices(view: DuelView) {
  const locked = view.duel !== null && isLocked(view.duel);
  const answer = answerNow(view);
  // What another device of the student locked may be another choice.
  const mine = locked && answer?.fate === 'chosen' ? undefined : answer?.choice;
  return objects<GameChoice>(object<GameQuestion>(view.duel?.question).choices).map((choice) => {
    const index = whole(choice.index);
    return {
      index,
      letter: ds(choice.letter),
      text: ds(choice.text),
      selected: !locked && index === mine,
      locked: locked && index === mine,
      dimmed: locked && index !== mine,
      note: locked && index === mine ? 'Votre réponse est verrouillée' : null,
    };
  });
}

/** How each choice of a revealed question stands, and who made it; none where the question was never seen here. */
export function revealedChoices({ questions }: DuelView, reveal: DuelReveal, opponent: string) {
  const question = questions.get(whole(reveal.position));
  return objects<GameChoice>(question?.choices).map((choice) => {
    const index = whole(choice.index);
    const by = [reveal.chosen === index && 'Vous', reveal.opponentChosen === index && opponent];
    return {
      index,
      letter: ds(choice.letter),
      text: ds(choice.text),
      correct: reveal.correctIndex === index,
      wrong: reveal.chosen === index && reveal.correct !== true,
      note: by.filter(Boolean).join(' · '),
    };
  });
}

/** For a question that was never seen here: the letter of its right choice. */
export const rightLetter = ({ correctIndex }: DuelReveal): string =>
  ['A', 'B', 'C', 'D'][numberOrNull(correctIndex) ?? -1] ?? '?';
