import type { ProposedTask, TaskCounter } from '../../../../core/server/endpoints/direction_home';
import { object } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** How much waits, or else what the action is for. */
export function taskLine({ counter, sub }: ProposedTask): string {
  return ds(object<TaskCounter>(counter).text) || ds(sub);
}
