/*
 * Works on the absences as data, without any request. withJustification gives a copy in which the
 * sessions of the given days carry a filed justification, so a screen can show it at once;
 * isJustified looks for that same status, DEPOSE, in absences that were read.
 */
import type {
  ElementAbsences,
  MissedSession,
  PortalAbsences,
} from '../../../../core/server/endpoints/portal_absences';
import { object, objects, text } from '../../../../core/server/readers';
import { decisionOf } from '../../../shared/justify/reasons';

/** The absences as they are once this justification has arrived. */
export function withJustification(
  absences: PortalAbsences,
  { fromDay, toDay }: { fromDay: string; toDay: string },
): PortalAbsences {
  const justification = { status: 'DEPOSE', label: decisionOf('DEPOSE').label };
  // Days are compared as text, which is right for YYYY-MM-DD, and both ends count: from 2025-03-03
  // to 2025-03-05 takes the 5th and leaves the 6th.
  const covers = ({ canJustify, date }: MissedSession) =>
    canJustify === true && fromDay <= text(date) && text(date) <= toDay;
  // Sessions are copied, not changed in place. With canJustify now false, a second justification
  // for the same day leaves the session alone.
  const elements = objects<ElementAbsences>(absences.elements).map((element) => ({
    ...element,
    items: objects<MissedSession>(element.items).map((session) =>
      covers(session) ? { ...session, canJustify: false, justification } : session,
    ),
  }));
  return { ...absences, elements };
}

/** Whether a justification waits for the school's decision on an absence of these days. */
export const isJustified = ({ elements }: PortalAbsences, from: string, to: string): boolean =>
  objects<ElementAbsences>(elements)
    .flatMap(({ items }) => objects<MissedSession>(items))
    .some(
      ({ date, justification }) =>
        from <= text(date) &&
        text(date) <= to &&
        object<{ status?: unknown }>(justification).status === 'DEPOSE',
    );
