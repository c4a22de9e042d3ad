/*
 * Typed calls for the team quiz, the tournaments and the leaderboard of the game, over the
 * `ServerVerbs` that the caller passes in. A team is created or joined with a role, started, then
 * played through proposals and answers, and each of these calls gives a `GameTeam` again, so the
 * caller can go on from the reply. Nothing is kept here between calls. Every field is `unknown`,
 * so a reader must check its type before use, lists included.
 */
import type { ServerVerbs } from '../api';
import type { GameAnswer } from './challenges';
import { given, listOf, objectOf, path } from './request';

export interface GameTeam {
  id?: unknown;
  name?: unknown;
  /** FORMATION, EN_COURS, TERMINEE or ANNULEE. */
  status?: unknown;
  themeTitle?: unknown;
  level?: unknown;
  count?: unknown;
  score?: unknown;
  /** A list of `TeamMember`. */
  members?: unknown;
  /** Their codes. */
  freeRoles?: unknown;
  /** A list of `TeamProposal`. */
  proposals?: unknown;
  canLock?: unknown;
  /** A list of `Correction`. */
  answered?: unknown;
  /** A `GameQuestion`, its `position` from 1. */
  question?: unknown;
}

export interface TeamMember {
  name?: unknown;
  /** ANALYSTE, JURISTE, STRATEGE or PORTE_PAROLE. */
  role?: unknown;
  me?: unknown;
}

/**
 * One member's choice, with the name and role of whoever made it.
 */
export interface TeamProposal extends TeamMember {
  choice?: unknown;
}

export interface Tournament {
  id?: unknown;
  name?: unknown;
  /** INSCRIPTIONS, EN_COURS, TERMINE or ANNULE. */
  status?: unknown;
  registrationClosesAt?: unknown;
  startsAt?: unknown;
  themeTitle?: unknown;
  level?: unknown;
  registered?: unknown;
  maxPlayers?: unknown;
  /** Whether the student takes part. */
  me?: unknown;
  reward?: unknown;
  /** A list of `TournamentRound`, only for one read alone. */
  rounds?: unknown;
}

export interface TournamentRound {
  round?: unknown;
  label?: unknown;
  /** A list of `TournamentMatch`. */
  matches?: unknown;
}

/**
 * `winner` gives a side, not a player: with "A", the one to show is in `a`.
 */
export interface TournamentMatch {
  id?: unknown;
  a?: unknown;
  b?: unknown;
  bye?: unknown;
  /** A or B. */
  winner?: unknown;
  duelId?: unknown;
  mine?: unknown;
}

export interface Leaderboard {
  /** A list of `RankedPlayer`. */
  rows?: unknown;
  /** The student's own place: `rank`, `total` and `xp`. */
  me?: unknown;
  top?: unknown;
  note?: unknown;
}

export interface RankedPlayer {
  rank?: unknown;
  name?: unknown;
  initials?: unknown;
  xp?: unknown;
  me?: unknown;
}

export const gameTeams = (api: ServerVerbs) => listOf<GameTeam>(api.get('/api/v1/academy/jeu/teams'));

export const createGameTeam = (
  api: ServerVerbs,
  team: { name: string; themeCode: string; level: string; role: string },
) => objectOf<GameTeam>(api.post('/api/v1/academy/jeu/teams', team));

/**
 * Goes through `direct`, unlike the other reads here: the other members change the team too, so a
 * kept copy could show an old question or miss a proposal.
 */
export const gameTeamState = (api: ServerVerbs, id: string) =>
  objectOf<GameTeam>(api.direct(path`/api/v1/academy/jeu/teams/${id}/etat`, undefined, 'live'));

export const joinGameTeam = (api: ServerVerbs, id: string, role: string) =>
  objectOf<GameTeam>(api.post(path`/api/v1/academy/jeu/teams/${id}/join`, { role }));

export const startGameTeam = (api: ServerVerbs, id: string) =>
  objectOf<GameTeam>(api.post(path`/api/v1/academy/jeu/teams/${id}/start`, {}));

/**
 * `position` says which question the choice is for, counted as in the team's `question`: the first
 * is 1, not 0.
 */
export const proposeToTeam = (api: ServerVerbs, id: string, proposal: { position: number; choice: number }) =>
  objectOf<GameTeam>(api.post(path`/api/v1/academy/jeu/teams/${id}/proposals`, proposal));

/**
 * Posts to `answers`, apart from the `proposals` of single members.
 */
export const lockTeamAnswer = (api: ServerVerbs, id: string, answer: GameAnswer) =>
  objectOf<GameTeam>(api.post(path`/api/v1/academy/jeu/teams/${id}/answers`, answer));

export const tournaments = (api: ServerVerbs) =>
  listOf<Tournament>(api.get('/api/v1/academy/jeu/tournaments'));

export const tournament = (api: ServerVerbs, id: string) =>
  objectOf<Tournament>(api.get(path`/api/v1/academy/jeu/tournaments/${id}`));

/**
 * The reply isn't read as a `Tournament`, here or on withdrawal: whether the student now takes
 * part is in `me`, on the next read.
 */
export const registerForTournament = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/academy/jeu/tournaments/${id}/register`, {});

export const withdrawFromTournament = (api: ServerVerbs, id: string) =>
  api.post(path`/api/v1/academy/jeu/tournaments/${id}/withdraw`, {});

export const leaderboard = (api: ServerVerbs, scope: string, period: string) =>
  objectOf<Leaderboard>(api.get('/api/v1/academy/jeu/leaderboard', given({ scope, period })));
