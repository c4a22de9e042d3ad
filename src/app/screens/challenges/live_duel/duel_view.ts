import { isRefusal } from '../../../../core/server/api_exception';
import type { GameQuestion } from '../../../../core/server/endpoints/challenges';
import type { Duel, DuelPlayer, DuelReveal } from '../../../../core/server/endpoints/duels';
import { object, objects, whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { questionOf } from '../solo/play';
import { clockAhead } from './duel_clock';

/** What the student chose for one question. */
interface DuelAnswer {
  position: number;
  choice: number;
  /** Once sent it can't be changed, until a state of afterwards tells whether it is locked. */
  fate: 'chosen' | 'sending' | 'sent';
  /** Why it was not locked, as far as is known. */
  failure: unknown;
}

/** A duel as this device has followed it. */
export interface DuelView {
  /** As the school last told; null before. */
  duel: Duel | null;
  /** By how much the school's clock is ahead of the device's, in milliseconds. */
  ahead: number | null;
  /** Those seen here, by position: a reveal names its question so. */
  questions: ReadonlyMap<number, GameQuestion>;
  answer: DuelAnswer | null;
  /** How many reveals were read, or are older than this page. */
  read: number;
}

export type DuelEvent =
  | { type: 'told'; duel: Duel; now: number }
  | { type: 'chosen'; choice: number }
  | { type: 'sending' }
  /** The answer to a question was sent; `failure` is null when the school took it. */
  | { type: 'sent'; position: number; failure: unknown }
  | { type: 'read' };

export const unknownDuel: DuelView = { duel: null, ahead: null, questions: new Map(), answer: null, read: 0 };

export function duelAfter(view: DuelView, event: DuelEvent): DuelView {
  const { duel, answer } = view;
  const question = duel && questionOf(duel);
  switch (event.type) {
    case 'told':
      return told(view, event.duel, event.now);
    case 'chosen': {
      if (!question || !canChoose(view)) return view;
      const failure = answerNow(view)?.failure ?? null;
      const position = whole(question.position);
      return { ...view, answer: { position, choice: event.choice, fate: 'chosen', failure } };
    }
    case 'sending':
      return answer ? { ...view, answer: { ...answer, fate: 'sending', failure: null } } : view;
    case 'sent': {
      // The next question has come meanwhile.
      if (answer?.position !== event.position) return view;
      const { failure } = event;
      return { ...view, answer: { ...answer, fate: isRefusal(failure) ? 'chosen' : 'sent', failure } };
    }
    case 'read':
      return { ...view, read: view.read + 1 };
  }
}

function told(view: DuelView, duel: Duel, now: number): DuelView {
  const question = questionOf(duel);
  const { answer } = view;
  // "Not locked" is no longer true, or can't be mended any more.
  const settled = isLocked(duel) || !question;
  return {
    duel,
    ahead: clockAhead(view.ahead, duel.serverNow, now),
    questions: question ? new Map(view.questions).set(whole(question.position), question) : view.questions,
    answer: answer && {
      ...answer,
      fate: answer.fate === 'sent' ? 'chosen' : answer.fate,
      failure: settled && !isRefusal(answer.failure) ? null : answer.failure,
    },
    read: view.duel ? view.read : objects(duel.reveals).length,
  };
}

const ENDS = ['TERMINE', 'REFUSE', 'EXPIRE', 'ANNULE'];

export const isEnded = (duel: Duel): boolean => ENDS.includes(ds(duel.status));

export const isLocked = (duel: Duel): boolean => object<DuelPlayer>(duel.me).locked === true;

/** What was chosen for the question under way, or for the last one while none is. */
export function answerNow({ duel, answer }: DuelView): DuelAnswer | null {
  const question = duel && questionOf(duel);
  return question && whole(question.position) !== answer?.position ? null : answer;
}

export function canChoose(view: DuelView): boolean {
  const fate = answerNow(view)?.fate ?? 'chosen';
  return view.duel !== null && !isLocked(view.duel) && fate === 'chosen';
}

/** The oldest question that was revealed and not read yet. */
export const revealNow = ({ duel, read }: DuelView): DuelReveal | null =>
  objects<DuelReveal>(duel?.reveals)[read] ?? null;
