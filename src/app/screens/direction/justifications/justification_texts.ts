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

/** Whether the school has decided so: what waits for more stays among the others, with what was asked. */
export function isDecided(
  waiting: readonly JustificationToDecide[],
  id: string,
  decision: Decision,
  reason: string,
): boolean {
  const found = waiting.find((one) => one.id === id);
  return decision === 'COMPLEMENT' ? found?.decisionReason === reason : !found;
}

export interface Decided {
  id: string;
  decision: Decision;
  reason: string;
}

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
