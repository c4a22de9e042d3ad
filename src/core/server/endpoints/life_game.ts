import type { ServerVerbs } from '../api';
import { objectOf, path } from './request';

export interface LifeHome {
  /** False where the university has not opened the game. */
  enabled?: unknown;
  /** A `LifeResume`: the mission under way. */
  resume?: unknown;
  /** A list of `LifeTheme`. */
  themes?: unknown;
}

export interface LifeResume {
  code?: unknown;
  themeCode?: unknown;
  title?: unknown;
  /** From 1. */
  position?: unknown;
  total?: unknown;
  minutesLeft?: unknown;
}

export interface LifeTheme {
  code?: unknown;
  short?: unknown;
  title?: unknown;
  /** Chosen among a few names. */
  icon?: unknown;
  color?: unknown;
  bg?: unknown;
}

export interface LifeCatalog {
  enabled?: unknown;
  /** A list of `LifeCatalogTheme`. */
  themes?: unknown;
}

export interface LifeCatalogTheme extends LifeTheme {
  sensitive?: unknown;
  /** Has a self-assessment. */
  autoeval?: unknown;
  optional?: unknown;
  /** A list of `LifeMissionInShort`. */
  missions?: unknown;
}

export interface LifeMissionInShort {
  code?: unknown;
  title?: unknown;
  minutes?: unknown;
  fromUniversity?: unknown;
  /** "NOUVELLE", "EN_COURS", "TERMINEE", or another. */
  status?: unknown;
}

export interface LifeMission {
  enabled?: unknown;
  available?: unknown;
  code?: unknown;
  title?: unknown;
  minutes?: unknown;
  /** How many. */
  decisions?: unknown;
  /** By its `title`. */
  theme?: unknown;
  /** Whether it is `highlighted`, and the `banner` that leads to it. */
  support?: unknown;
  /** A `LifePlay`, only while one is under way. */
  play?: unknown;
  /** What can be played instead: a list of `LifeMissionInShort`. */
  others?: unknown;
  /** A `LifeContent`. */
  content?: unknown;
}

export interface LifePlay {
  id?: unknown;
  position?: unknown;
  /** "INTERROMPUE", or another. */
  status?: unknown;
  interruptedAt?: unknown;
}

export interface LifeContent {
  situation?: unknown;
  lienVieReelle?: unknown;
  rappelSoutien?: unknown;
  /** The lesson: `titre`, `texte` and `points`. */
  retour?: unknown;
  /** With its `texte`. */
  questionReflexion?: unknown;
  /** Texts. */
  actionsProposees?: unknown;
  /** A list of `LifeStep`. */
  etapes?: unknown;
}

export interface LifeStep {
  code?: unknown;
  situation?: unknown;
  question?: unknown;
  noteChoix?: unknown;
  /** A list of `LifeChoice`. */
  choix?: unknown;
}

export interface LifeChoice {
  code?: unknown;
  texte?: unknown;
  detail?: unknown;
  retourChoix?: unknown;
  /** Texts. */
  consequencesPossibles?: unknown;
  /** From a thought to what is learnt: `pensee`, `emotion`, `decision`, `action`, `consequence`, `apprentissage`. */
  chaine?: unknown;
}

export interface LifeFinish {
  points?: unknown;
  alreadyRewarded?: unknown;
  alreadyFinished?: unknown;
  /** A list of `icon` and `label`. */
  newBadges?: unknown;
  /** How many `themesDiscovered` by this finish. */
  stats?: unknown;
}

export interface LifeProgress {
  enabled?: unknown;
  /** `finished`, `themesDiscovered` and `themesTotal`. */
  stats?: unknown;
  /** A list of `LifeTheme`. */
  themes?: unknown;
  /** A list of `LifePlayed`. */
  history?: unknown;
}

export interface LifePlayed {
  themeCode?: unknown;
  title?: unknown;
  /** With its time. */
  date?: unknown;
  /** "TERMINEE", or another where it was left before its end. */
  status?: unknown;
}

export interface LifeAutoeval {
  enabled?: unknown;
  version?: unknown;
  /** By its `title`. */
  theme?: unknown;
  /** A list of `texte` and `court`. */
  items?: unknown;
  /** Texts. */
  scale?: unknown;
}

export interface LifeSupport {
  enabled?: unknown;
  schoolName?: unknown;
  trustedPerson?: unknown;
  emergency?: unknown;
  /** A list of `LifeResource`. */
  resources?: unknown;
}

export interface LifeResource {
  id?: unknown;
  icon?: unknown;
  title?: unknown;
  description?: unknown;
  place?: unknown;
  hours?: unknown;
  contact?: unknown;
}

/* Read as they are now: the client keeps no copy of the game. */

export const lifeHome = (api: ServerVerbs) => objectOf<LifeHome>(api.get('/api/v1/academy/jeu/life/home'));

export const lifeCatalog = (api: ServerVerbs) =>
  objectOf<LifeCatalog>(api.get('/api/v1/academy/jeu/life/catalog'));

export const lifeMission = (api: ServerVerbs, code: string) =>
  objectOf<LifeMission>(api.get(path`/api/v1/academy/jeu/life/missions/${code}`));

export const lifeProgress = (api: ServerVerbs) =>
  objectOf<LifeProgress>(api.get('/api/v1/academy/jeu/life/progress'));

export const lifeAutoeval = (api: ServerVerbs, theme: string) =>
  objectOf<LifeAutoeval>(api.get(path`/api/v1/academy/jeu/life/autoeval/${theme}`));

export const lifeSupport = (api: ServerVerbs) =>
  objectOf<LifeSupport>(api.get('/api/v1/academy/jeu/life/support'));

/** A mission under way gives its play again. */
export const startLifePlay = (api: ServerVerbs, missionCode: string, operationId: string) =>
  objectOf<LifePlay>(api.post('/api/v1/academy/jeu/life/plays', { missionCode, operationId }));

export const restartLifePlay = (api: ServerVerbs, playId: string) =>
  objectOf<LifePlay>(api.post(path`/api/v1/academy/jeu/life/plays/${playId}/restart`, {}));

export const saveLifePosition = (api: ServerVerbs, playId: string, position: number) =>
  objectOf(api.post(path`/api/v1/academy/jeu/life/plays/${playId}/position`, { position }));

export const interruptLifePlay = (api: ServerVerbs, playId: string) =>
  objectOf(api.post(path`/api/v1/academy/jeu/life/plays/${playId}/interrupt`, {}));

/** Always under the same identifier: it counts once however often it is sent. */
export const finishLifePlay = (api: ServerVerbs, playId: string) =>
  objectOf<LifeFinish>(
    api.post(path`/api/v1/academy/jeu/life/plays/${playId}/finish`, { operationId: `vie-fin-${playId}` }),
  );

/** Without a name: nothing in it tells whose answers these are. */
export const sendLifeAutoeval = (api: ServerVerbs, answers: object) =>
  objectOf(api.post('/api/v1/academy/jeu/life/autoeval', answers));
