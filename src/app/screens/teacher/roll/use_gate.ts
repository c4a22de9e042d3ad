import { ApiException } from '../../../../core/server/api_exception';
import { rollPrefill } from '../../../../core/server/endpoints/teacher';
import { useAnswer } from '../../../exchange/use_answer';
import type { AppState } from '../../../state/app_state';
import type { HalfDay } from './half_day';

interface AtTheGate {
  /** Pupils whose arrival the gate recorded; null until it is known. */
  seenAtGate: ReadonlySet<unknown> | null;
  /** Why it isn't known. */
  gateNote: string | null;
}

/** Whom the gate has seen: for information, it never changes a mark. `opening` is another one when the sheet starts anew. */
export function useGate(app: AppState, classId: string, { day, slot }: HalfDay, opening: number): AtTheGate {
  const about = slot && `${opening} ${day} ${slot}`;
  const { data, failure } = useAnswer(app, about, (api) => rollPrefill(api, classId, day, slot!));
  const seen = data?.filter(({ seenAtPortalAt }) => seenAtPortalAt != null);
  return {
    seenAtGate: seen ? new Set(seen.map(({ studentId }) => studentId)) : null,
    gateNote: failure === null ? null : `Arrivées au portail : ${reasonOf(failure)}`,
  };
}

function reasonOf(failure: unknown): string {
  if (!(failure instanceof ApiException)) return 'indisponibles.';
  return failure.offline ? 'indisponibles hors ligne.' : failure.message;
}
