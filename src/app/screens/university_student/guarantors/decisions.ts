import type { GuarantorLink, PortalGuarantors } from '../../../../core/server/endpoints/guarantors';
import { objects } from '../../../../core/server/readers';
import { withChanged } from '../../../exchange/with_changed';

export type Decision = 'accept' | 'refuse' | 'revoke';

/** What is said once a decision is taken, and what becomes of the access until the school tells it in its own words. */
export const decisions: Record<Decision, { done: string; status: string; statusLabel: string }> = {
  accept: { done: 'Accès autorisé', status: 'ACCORDE', statusLabel: 'Autorisé' },
  refuse: { done: 'Proposition refusée', status: 'REFUSE', statusLabel: 'Refusé' },
  revoke: { done: 'Accès retiré', status: 'RETIRE', statusLabel: 'Retiré' },
};

/** With what the student has just decided on one of them. */
export function withDecision(read: PortalGuarantors, id: unknown, decision: Decision): PortalGuarantors {
  const { status, statusLabel } = decisions[decision];
  return { ...read, links: withChanged(objects<GuarantorLink>(read.links), { id, status, statusLabel }) };
}

export const isDecided = (id: unknown, decision: Decision) => (read: PortalGuarantors) =>
  objects<GuarantorLink>(read.links).some(
    (link) => link.id === id && link.status === decisions[decision].status,
  );
