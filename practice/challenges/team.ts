import { numberOf } from './players';
import type { Question } from './questions';
import { type Challenge, WORTH } from './themes';

export const ROLES = ['ANALYSTE', 'JURISTE', 'STRATEGE', 'PORTE_PAROLE'] as const;
export type Role = (typeof ROLES)[number];

export interface Member {
  student: string;
  role: Role;
  /** Proposes without anybody behind a device. */
  alone: boolean;
}

interface Lock {
  choice: number;
  at: number;
}

/** Instants are in milliseconds, positions from 0. */
export interface Team extends Challenge {
  id: string;
  name: string;
  members: Member[];
  questions: Question[];
  startedAt?: number;
  cancelled?: boolean;
  /** Those of people, by position, then by student. */
  proposals: Map<number, Map<string, number>>;
  /** The answers that a person locked for the team, by position. */
  locks: Map<number, Lock>;
}

/** The first four seconds after the question, then one every three seconds. */
function proposedAlone({ members }: Team, { correctIndex, id }: Question, startsAt: number) {
  return members
    .filter(({ alone }) => alone)
    .map(({ student }, rank) => {
      const luck = (numberOf(student) + id.length + correctIndex) % 3;
      return { student, choice: (correctIndex + (luck ? 0 : 1)) % 4, at: startsAt + 4_000 + rank * 3_000 };
    });
}

/** Of three questions, those who play alone lock the last one when nobody else does. */
function lockedAlone(team: Team, position: number, startsAt: number): Lock | undefined {
  const [first] = proposedAlone(team, team.questions[position]!, startsAt);
  return first && position % 3 === 2 ? { choice: first.choice, at: startsAt + 30_000 } : undefined;
}

interface Turn {
  position: number;
  question: Question;
  startsAt: number;
  /** None while the team thinks. */
  answer?: Lock;
}

/** The questions asked up to now. */
export function teamTurns(team: Team, now: number): Turn[] {
  const turns: Turn[] = [];
  let startsAt = team.startedAt;
  for (const [position, question] of team.questions.entries()) {
    if (startsAt === undefined) break;
    const lock = team.locks.get(position) ?? lockedAlone(team, position, startsAt);
    const answer = lock && lock.at <= now ? lock : undefined;
    turns.push({ position, question, startsAt, answer });
    startsAt = answer?.at;
  }
  return turns;
}

export const turnUnderWay = (team: Team, now: number) =>
  teamTurns(team, now).find(({ answer }) => answer === undefined);

export function proposalsAt(team: Team, { position, question, startsAt }: Turn, now: number) {
  const ofPeople = team.proposals.get(position) ?? new Map<string, number>();
  const alone = proposedAlone(team, question, startsAt).filter(({ at }) => at <= now);
  return [...alone, ...Array.from(ofPeople, ([student, choice]) => ({ student, choice }))];
}

export function canLock(team: Team, now: number): boolean {
  const turn = turnUnderWay(team, now);
  return turn !== undefined && proposalsAt(team, turn, now).length >= team.members.length / 2;
}

export function teamStatus(team: Team, now: number) {
  if (team.cancelled) return 'ANNULEE';
  if (team.startedAt === undefined) return 'FORMATION';
  return turnUnderWay(team, now) ? 'EN_COURS' : 'TERMINEE';
}

/** What a right answer brings to the team: as much to each member as if they had played alone. */
export const teamWorth = ({ members, level }: Team) => members.length * WORTH[level];
