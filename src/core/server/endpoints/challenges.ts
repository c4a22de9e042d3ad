import type { ServerVerbs } from '../api';
import { isObject } from '../readers';
import { invalidAnswer, objectOf, path } from './request';

/* A `level` is DEBUTANT, INTERMEDIAIRE, AVANCE or EXPERT, unless it is said to be a number. */

export interface GameHome {
  /** False where the university has not opened the challenges. */
  enabled?: unknown;
  /** A `GamePlayer`. */
  player?: unknown;
  /** A `GameResume`: the play that was left. */
  resume?: unknown;
  /** By its `themeCode` and `level`. */
  dailyChallenge?: unknown;
  /** Whether the `duels` are, and the `reason`. */
  paused?: unknown;
  /** A list of `DuelInvitation`. */
  invitations?: unknown;
  /** A list of `Challenge`. */
  recommended?: unknown;
}

export interface GamePlayer {
  xp?: unknown;
  xpLevelStart?: unknown;
  xpNextLevel?: unknown;
  /** A number. */
  level?: unknown;
  streakDays?: unknown;
  /** How many are `earned`, of how many in `total`. */
  badges?: unknown;
}

export interface GameResume {
  playId?: unknown;
  interruptedAt?: unknown;
  themeTitle?: unknown;
  level?: unknown;
  /** From 0. */
  position?: unknown;
  count?: unknown;
  percent?: unknown;
}

export interface DuelInvitation {
  duelId?: unknown;
  /** A `GamePerson`. */
  from?: unknown;
  themeTitle?: unknown;
  level?: unknown;
  /** How many. */
  questions?: unknown;
  expiresAt?: unknown;
}

/** Another player, as the school lets this one see them. */
export interface GamePerson {
  name?: unknown;
  initials?: unknown;
}

export interface Challenge {
  themeCode?: unknown;
  themeTitle?: unknown;
  level?: unknown;
  /** EN_COURS, TERMINE, INSUFFISANT, or another for a new one. */
  status?: unknown;
  /** How many. */
  questions?: unknown;
  minutes?: unknown;
  xpMax?: unknown;
  outsideProgram?: unknown;
}

export interface ChallengeDetails extends Challenge {
  /** A `Caution`. */
  caution?: unknown;
  description?: unknown;
  /** Texts. */
  rules?: unknown;
  /** Easier ones: a list of `level` and `done`. */
  prerequisites?: unknown;
  /** Nearly all questions were seen lately. */
  bankShort?: unknown;
  seenRecently?: unknown;
}

export interface GamePlay {
  id?: unknown;
  themeTitle?: unknown;
  /** TERMINEE, or another. */
  status?: unknown;
  count?: unknown;
  /** As many as there were answers. */
  answered?: unknown;
  /** A `GameQuestion`; none remains without it. */
  question?: unknown;
}

export interface GameQuestion {
  position?: unknown;
  competence?: unknown;
  situation?: unknown;
  statement?: unknown;
  /** A list of `GameChoice`. */
  choices?: unknown;
  /** The indexes of those struck out. */
  eliminated?: unknown;
  caution?: unknown;
  /** Where the play has none. */
  themeTitle?: unknown;
  count?: unknown;
  deadlineAt?: unknown;
}

export interface GameChoice {
  index?: unknown;
  letter?: unknown;
  text?: unknown;
}

export interface Correction {
  position?: unknown;
  correct?: unknown;
  correctIndex?: unknown;
  chosen?: unknown;
  timedOut?: unknown;
  points?: unknown;
  explanation?: unknown;
  trap?: unknown;
  source?: unknown;
}

export interface PlayResult {
  themeTitle?: unknown;
  correctCount?: unknown;
  count?: unknown;
  /** Played without points. */
  revision?: unknown;
  xpGained?: unknown;
  /** The player's, before the play and after it. */
  level0?: unknown;
  level1?: unknown;
  /** A list of `GameBadge`. */
  newBadges?: unknown;
  /** A list of `ReviewedAnswer`. */
  corrections?: unknown;
}

export interface GameBadge {
  label?: unknown;
  description?: unknown;
  earnedAt?: unknown;
}

export interface ReviewedAnswer {
  correct?: unknown;
  statement?: unknown;
  /** Texts. */
  choices?: unknown;
  correctIndex?: unknown;
  explanation?: unknown;
  trap?: unknown;
}

export interface GameProgress {
  /** A `GamePlayer`. */
  player?: unknown;
  /** A list of `ThemeProgress`. */
  themes?: unknown;
  /** A list of `GameBadge`. */
  badges?: unknown;
}

export interface ThemeProgress {
  title?: unknown;
  percent?: unknown;
  correct?: unknown;
  answered?: unknown;
  levelReached?: unknown;
}

export interface GameProfile {
  pseudonym?: unknown;
  showName?: unknown;
  acceptsDuels?: unknown;
  displayName?: unknown;
  /** A number. */
  level?: unknown;
  xp?: unknown;
}

export const gameHome = (api: ServerVerbs) => objectOf<GameHome>(api.get('/api/v1/academy/jeu/home'));

export const gameCatalog = (api: ServerVerbs) =>
  objectOf<{ challenges?: unknown }>(api.get('/api/v1/academy/jeu/catalog'));

export const challengeDetails = (api: ServerVerbs, theme: string, level: string) =>
  objectOf<ChallengeDetails>(api.get(path`/api/v1/academy/jeu/challenges/${theme}/${level}`));

interface PlayStart {
  themeCode: string;
  level: string;
  /** Without points. */
  revision?: true;
  operationId: string;
}

export const startGamePlay = (api: ServerVerbs, start: PlayStart) =>
  objectOf<GamePlay>(api.post('/api/v1/academy/jeu/plays', start));

export const gamePlay = (api: ServerVerbs, id: string) =>
  objectOf<GamePlay>(api.get(path`/api/v1/academy/jeu/plays/${id}`));

export const resumeGamePlay = (api: ServerVerbs, id: string) =>
  objectOf<GamePlay>(api.post(path`/api/v1/academy/jeu/plays/${id}/resume`, {}));

export const interruptGamePlay = (api: ServerVerbs, id: string) =>
  objectOf(api.post(path`/api/v1/academy/jeu/plays/${id}/interrupt`, {}));

export interface GameAnswer {
  position: number;
  choice: number;
  operationId: string;
}

/** An answer that can't be read counts as none: the same is sent again. */
export async function answerGamePlay(api: ServerVerbs, id: string, answer: GameAnswer) {
  const { correction, state } = await objectOf(
    api.post(path`/api/v1/academy/jeu/plays/${id}/answers`, answer),
  );
  if (!isObject<Correction>(correction) || !isObject<GamePlay>(state)) throw invalidAnswer();
  return { correction, state };
}

export const gamePlayResult = (api: ServerVerbs, id: string) =>
  objectOf<PlayResult>(api.get(path`/api/v1/academy/jeu/plays/${id}/result`));

export const gameProgress = (api: ServerVerbs) =>
  objectOf<GameProgress>(api.get('/api/v1/academy/jeu/progress'));

export const gameProfile = (api: ServerVerbs) => objectOf<GameProfile>(api.get('/api/v1/academy/jeu/me'));

export const saveGameProfile = (
  api: ServerVerbs,
  profile: { pseudonym: string | null; showName: boolean; acceptsDuels: boolean },
) => api.put('/api/v1/academy/jeu/me', profile);
