import { inTime } from '../../../../core/rules/days';
import type { Evaluation } from '../../../../core/server/endpoints/evaluations';
import { text } from '../../../../core/server/readers';

export type Filter = 'SAISIE' | 'SOUMISE' | 'VALIDEE';

/** What a teacher asks of the list; cancelled evaluations belong to none of these. */
export const filters: readonly { filter: Filter; label: string; statuses: readonly string[] }[] = [
  { filter: 'SAISIE', label: 'À saisir', statuses: ['SAISIE', 'PLANIFIEE'] },
  { filter: 'SOUMISE', label: 'Soumises', statuses: ['SOUMISE'] },
  { filter: 'VALIDEE', label: 'Validées', statuses: ['VALIDEE'] },
];

/** Those of a filter, or all, the newest first. */
export function listed(evaluations: readonly Evaluation[], filter: Filter | null): Evaluation[] {
  const statuses = filters.find((one) => one.filter === filter)?.statuses;
  return evaluations
    .filter(({ status }) => !statuses || statuses.includes(text(status)))
    .sort((one, other) => inTime(text(other.heldOn), text(one.heldOn)));
}
