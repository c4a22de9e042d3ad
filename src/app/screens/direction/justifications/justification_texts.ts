import type { JustificationToDecide } from '../../../../core/server/endpoints/absences';
import { text } from '../../../../core/server/readers';
import { withChanged } from '../../../exchange/with_changed';
import { dateFr } from '../../../format/dates';

/** le 12/03/2025, or du 10/03/2025 au 12/03/2025 */
export function periodOf({ fromDay, toDay }: JustificationToDecide): string {
  const [from, to] = [dateFr(text(fromDay)), dateFr(text(toDay))];
  return from === to ? `le ${from}` : `du ${from} au ${to}`;
}

export type Decision = 'VALIDER' | 'REFUSER' | 'COMPLEMENT';

const SHORTEST = 5;

/** Whether a decision has the reason that it owes. */
export const isReasoned = (decision: Decision, reason: string) =>
  decision === 'VALIDER' || reason.trim().length >= SHORTEST;

export interface Decided {
  id: string;
  decision: Decision;
  reason: string;
}

/**
 * Whether the school shows that very decision: only what lacks something waits on, with what was asked. Of any other that
 * waits no longer nobody can tell what was decided, and by whom.
 */
export const isShown = (
  waiting: readonly JustificationToDecide[],
  { id, decision, reason }: Decided,
): boolean =>
  decision === 'COMPLEMENT' &&
  waiting.some(
    (one) => one.id === id && one.status === 'COMPLEMENT_DEMANDE' && one.decisionReason === reason,
  );

/** What then waits for a decision: what lacks something waits on. */
export const withDecision = (
  waiting: JustificationToDecide[],
  { id, decision, reason }: Decided,
): JustificationToDecide[] =>
  decision === 'COMPLEMENT'
    ? withChanged(waiting, { id, status: 'COMPLEMENT_DEMANDE', decisionReason: reason })
    : waiting.filter((one) => one.id !== id);

const done: Record<Decision, string> = {
  VALIDER: 'Justificatif validé.',
  REFUSER: 'Justificatif refusé.',
  COMPLEMENT: 'Complément demandé à l’étudiant.',
};

/** What is said of a decision, with what the school adds to it. */
export const decidedLine = (decision: Decision, warning: unknown) =>
  [done[decision], text(warning)].filter(Boolean).join(' ');
