import { lookIn } from '../../kit/tag_look';

/** Why somebody was or will be absent, in the order in which it is offered. */
export const reasons = [
  ['MALADIE', 'Raison de santé'],
  ['FAMILLE', 'Raison familiale'],
  ['TRANSPORT', 'Transport'],
  ['RELIGIEUX', 'Fête religieuse'],
  ['CONVOCATION', 'Convocation officielle'],
  ['AUTRE', 'Autre motif'],
] as const;

export type Reason = (typeof reasons)[number][0];

/** What the establishment made of a justification, by its status. */
export const decisionOf = lookIn([
  ['DEPOSE', { label: 'En cours d’examen', kind: 'warning' }],
  ['VALIDE', { label: 'Validé', kind: 'success' }],
  ['REFUSE', { label: 'Refusé', kind: 'danger' }],
  ['COMPLEMENT_DEMANDE', { label: 'Complément demandé', kind: 'info' }],
]);
