import type { ServerVerbs } from '../../../core/server/api';
import { myAttendance } from '../../../core/server/endpoints/attendance';
import { optional } from '../../exchange/optional_read';

/** The `sex` of each child of the family, by `studentId`, for the faces that stand for them; never fails. */
export async function childSexes(api: ServerVerbs): Promise<ReadonlyMap<unknown, unknown>> {
  const { answer } = await optional(myAttendance(api));
  return new Map((answer ?? []).map(({ studentId, sex }) => [studentId, sex]));
}
