import type { VieAction } from '../../../../core/store/vie_records';

/** The five that were chosen last, the newest first, and an older one while the home still asks to try it. */
export function listedActions(actions: VieAction[], current: VieAction | null): VieAction[] {
  const newest = actions.slice(-5).reverse();
  const older = current && !newest.some(({ id }) => id === current.id);
  return older ? [...newest, current] : newest;
}

/** What was listed stays so as long as the device keeps it: nothing may move under the finger that ticks. */
export const stillListed = (listed: VieAction[], actions: VieAction[]): VieAction[] =>
  listed.flatMap(({ id }) => actions.find((action) => action.id === id) ?? []);

const moments = new Map([
  ['aujourdhui', 'Aujourd’hui'],
  ['semaine', 'Cette semaine'],
]);

/** When the student meant to try it. */
export const momentName = (when: string): string => moments.get(when) ?? 'Sans date';
