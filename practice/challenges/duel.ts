import { numberOf } from './players';
import type { Question } from './questions';
import { type Challenge, WORTH } from './themes';

/** One of the two players. Only accounts are people: the others play by themselves, or stay away. */
export interface Side {
  student: string;
  plays: 'PERSON' | 'ALONE' | 'AWAY';
  /** A person's, by position. */
  answers: Map<number, Given>;
  /** When a person's device last asked how the duel stands. */
  seenAt?: number;
}

interface Given {
  choice: number;
  at: number;
}

/** Instants are in milliseconds; some are still to come, since whoever plays alone decides at once. */
export interface Duel extends Challenge {
  /** The `operationId` of the invitation. */
  id: string;
  challenger: Side;
  opponent: Side;
  questions: Question[];
  expiresAt: number;
  acceptedAt?: number;
  refusedAt?: number;
  cancelledAt?: number;
  /** When both were there together. */
  startedAt?: number;
}

export const SECONDS = 20;
const PAUSE = 5_000;
const GONE_AFTER = 10_000;
const VICTORY = 10;

export const isPresent = ({ plays, seenAt }: Side, now: number) =>
  plays === 'PERSON' ? now - (seenAt ?? 0) < GONE_AFTER : plays === 'ALONE';

/** Right six times in ten, after a few seconds. */
function givenAlone({ student }: Side, { correctIndex, id }: Question, startsAt: number): Given {
  const luck = (numberOf(student) * 7 + id.length + correctIndex * 3) % 10;
  return { choice: luck < 6 ? correctIndex : (correctIndex + 1) % 4, at: startsAt + 4_000 + luck * 700 };
}

interface Turn {
  position: number;
  question: Question;
  startsAt: number;
  deadline: number;
  /** At the deadline, unless both have answered before it. */
  endsAt: number;
  given: Map<Side, Given>;
}

/** Every question with its time, as far as can be told now. */
export function turnsOf({ questions, challenger, opponent, startedAt }: Duel): Turn[] {
  if (startedAt === undefined) return [];
  let startsAt = startedAt;
  return questions.map((question, position) => {
    const sides = [challenger, opponent];
    const given = new Map(
      sides.flatMap((side) => {
        const one =
          side.plays === 'ALONE' ? givenAlone(side, question, startsAt) : side.answers.get(position);
        return one ? [[side, one] as const] : [];
      }),
    );
    const deadline = startsAt + SECONDS * 1000;
    const endsAt = given.size === 2 ? Math.max(...[...given.values()].map(({ at }) => at)) : deadline;
    const turn = { position, question, startsAt, deadline, endsAt, given };
    startsAt = endsAt + PAUSE;
    return turn;
  });
}

export function isOver(duel: Duel, now: number): boolean {
  const last = turnsOf(duel).at(-1);
  return last !== undefined && last.endsAt <= now;
}

export type DuelStatus = 'INVITE' | 'ACCEPTE' | 'TERMINE' | 'REFUSE' | 'EXPIRE' | 'ANNULE';

export function statusAt(duel: Duel, now: number): DuelStatus {
  const { cancelledAt, refusedAt, acceptedAt, expiresAt } = duel;
  const came = (instant?: number) => instant !== undefined && instant <= now;
  if (came(cancelledAt)) return 'ANNULE';
  if (came(refusedAt)) return 'REFUSE';
  if (came(acceptedAt)) return isOver(duel, now) ? 'TERMINE' : 'ACCEPTE';
  return came(expiresAt) ? 'EXPIRE' : 'INVITE';
}

export const sidesOf = ({ challenger, opponent }: Duel, student: string): [me: Side, them: Side] =>
  challenger.student === student ? [challenger, opponent] : [opponent, challenger];

/** How many right answers were revealed, and how long all answers took. */
export function scoreAt(duel: Duel, side: Side, now: number) {
  const revealed = turnsOf(duel).filter(({ endsAt }) => endsAt <= now);
  const given = revealed.map((turn) => ({ ...turn, mine: turn.given.get(side) }));
  return {
    right: given.filter(({ question, mine }) => mine?.choice === question.correctIndex).length,
    time: given.reduce((sum, { mine, startsAt, deadline }) => sum + (mine?.at ?? deadline) - startsAt, 0),
  };
}

/** What a player has of a duel that is over. */
export function resultOf(duel: Duel, student: string) {
  const [me, them] = sidesOf(duel, student).map((side) => scoreAt(duel, side, Number.POSITIVE_INFINITY));
  const ahead = me!.right - them!.right || them!.time - me!.time;
  const outcome = ahead > 0 ? 'GAGNE' : ahead < 0 ? 'PERDU' : 'EGALITE';
  return {
    outcome,
    me: me!.right,
    them: them!.right,
    byTime: me!.right === them!.right && ahead !== 0,
    xpGained: me!.right * WORTH[duel.level] + (ahead > 0 ? VICTORY : 0),
  };
}
