import type { ServerVerbs } from '../../../../core/server/api';
import { isOffline } from '../../../../core/server/api_exception';
import { finishLifePlay, type LifeFinish } from '../../../../core/server/endpoints/life_game';
import type { VieLocal } from '../../../../core/store/vie_local';
import { refusalOf } from '../flush';

/** What became of the end of a mission. */
export type Ending =
  | { state: 'recorded'; finish: LifeFinish }
  /** The device keeps it for later. */
  | { state: 'waiting'; offline: boolean }
  | { state: 'refused'; failure: unknown };

/** Tells the university that a play is finished, or keeps that for later. What was chosen there is then forgotten. */
export async function finishPlay(
  api: ServerVerbs,
  local: VieLocal,
  play: string,
  mission: string,
): Promise<Ending> {
  let finish: LifeFinish;
  try {
    finish = await finishLifePlay(api, play);
  } catch (failure) {
    if (refusalOf(failure) === 'never') return { state: 'refused', failure };
    await local.addPendingFinish(play, mission);
    return { state: 'waiting', offline: isOffline(failure) };
  }
  await local.clearChoices(play);
  return { state: 'recorded', finish };
}

/** A small thing that the student wants to try, and when. */
export interface SmallAction {
  text: string;
  when: 'aujourdhui' | 'semaine' | 'sans';
  remind: boolean;
}
