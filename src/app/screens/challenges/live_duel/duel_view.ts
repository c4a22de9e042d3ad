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
  /** Once sent it can't be changed, unless a state of afterwards tells that it is not locked. */
  fate: 'chosen' | 'sending' | 'sent';
  /** What its sending failed with, where nobody knows whether it arrived. */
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
  /** The last answer that the school would not have, until another one is sent. */
  refused: { position: number; failure: unknown } | null;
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

export const unknownDuel: DuelView = {
  duel: null,
  ahead: null,
  questions: new Map(),
  answer: null,
  refused: null,
  read: 0,
};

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
      return answer
        ? { ...view, answer: { ...answer, fate: 'sending', failure: null }, refused: null }
        : view;
    case 'sent':
      return sent(view, event.position, event.failure);
    case 'read':
      return { ...view, read: view.read + 1 };
  }
}

function sent(view: DuelView, position: number, failure: unknown): DuelView {
  const { answer } = view;
  const refused = isRefusal(failure) ? { position, failure } : null;
  // The next question may have come meanwhile.
  const current = answer?.position === position;
  return {
    ...view,
    answer: current
      ? { ...answer, fate: refused ? 'chosen' : 'sent', failure: refused ? null : failure }
      : answer,
    refused: refused ?? view.refused,
  };
}

function told(view: DuelView, duel: Duel, now: number): DuelView {
  const question = questionOf(duel);
  const { answer } = view;
  const locked = isLocked(duel);
  return {
    ...view,
    duel,
    ahead: clockAhead(view.ahead, duel.serverNow, now),
    questions: question ? new Map(view.questions).set(whole(question.position), question) : view.questions,
    answer: answer && {
      ...answer,
      fate: answer.fate === 'sent' && !locked ? 'chosen' : answer.fate,
      // "Not locked" is no longer true, or can't be mended any more.
      failure: locked || !question ? null : answer.failure,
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
