import type { ServerVerbs } from '../api';
import type { Correction, GameAnswer, GamePerson } from './challenges';
import { given, listOf, objectOf, path } from './request';

export interface DuelInShort {
  id?: unknown;
  status?: unknown;
  /** CHALLENGER or OPPONENT. */
  mine?: unknown;
  /** A `GamePerson`. */
  opponent?: unknown;
  themeTitle?: unknown;
  level?: unknown;
  /** A `DuelResult`. */
  result?: unknown;
}

export interface Duel {
  /** INVITE, ACCEPTE, TERMINE, REFUSE, EXPIRE or ANNULE. */
  status?: unknown;
  /** The school's clock. */
  serverNow?: unknown;
  deadlineAt?: unknown;
  secondsPerQuestion?: unknown;
  count?: unknown;
  /** A `DuelPlayer`, like the `opponent`. */
  me?: unknown;
  opponent?: unknown;
  /** A `GameQuestion`; none for a while between two of them. */
  question?: unknown;
  /** A list of `DuelReveal`, the oldest first. It only grows. */
  reveals?: unknown;
  /** What can be played alone instead: `themeCode` and `level`. */
  soloProposal?: unknown;
  /** A `DuelResult`, only at the end. */
  result?: unknown;
}

export interface DuelPlayer extends GamePerson {
  score?: unknown;
  /** Known of the student alone: the question under way was answered. */
  locked?: unknown;
  /** Known of the opponent alone. */
  present?: unknown;
}

/** The opponent's answer stands beside the student's. */
export interface DuelReveal extends Correction {
  opponentChosen?: unknown;
  opponentCorrect?: unknown;
}

export interface DuelResult {
  /** GAGNE, PERDU, or another. */
  outcome?: unknown;
  me?: unknown;
  them?: unknown;
  tieBreak?: unknown;
  xpGained?: unknown;
}

export interface Opponent {
  studentId?: unknown;
  name?: unknown;
  initials?: unknown;
  programTitle?: unknown;
  /** A number. */
  level?: unknown;
  sameProgram?: unknown;
}

export interface Fairness {
  explanation?: unknown;
  advantage?: unknown;
  /** `themeCode`, `level` and `themeTitle`. */
  suggested?: unknown;
}

export const duels = (api: ServerVerbs) => listOf<DuelInShort>(api.get('/api/v1/academy/jeu/duels'));

export const opponents = (api: ServerVerbs, search: string) =>
  listOf<Opponent>(api.get('/api/v1/academy/jeu/opponents', given({ q: search || undefined })));

export const duelFairness = (api: ServerVerbs, student: string) =>
  objectOf<Fairness>(api.get(path`/api/v1/academy/jeu/fairness/${student}`));

interface DuelInvite {
  opponentId: unknown;
  themeCode: string;
  level: string;
  operationId: string;
}

export const inviteToDuel = (api: ServerVerbs, invite: DuelInvite) =>
  api.post('/api/v1/academy/jeu/duels', invite);

export const acceptDuel = (api: ServerVerbs, id: string) =>
  objectOf<Duel>(api.post(path`/api/v1/academy/jeu/duels/${id}/accept`, {}));

export const refuseDuel = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/academy/jeu/duels/${id}/refuse`, {});

export const cancelDuel = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/academy/jeu/duels/${id}/cancel`, {});

export const duelState = (api: ServerVerbs, id: string) =>
  objectOf<Duel>(api.direct(path`/api/v1/academy/jeu/duels/${id}/etat`, undefined, 'live'));

export const answerDuel = (api: ServerVerbs, id: string, answer: GameAnswer) =>
  objectOf<Duel>(api.post(path`/api/v1/academy/jeu/duels/${id}/answers`, answer));

export const proposeRematch = (api: ServerVerbs, id: string, operationId: string) =>
  objectOf(api.post(path`/api/v1/academy/jeu/duels/${id}/rematch`, { operationId }));
