/*
 * Turns the status of a queued operation into a French label and a colour. Both tables are typed
 * over all of `OpStatus`, so a new status doesn't compile until it has an entry in each.
 */
import type { OpStatus, QueuedOp } from '../../../core/sync/queued_op';

/**
 * The label needs these three fields alone, so callers can pass less than a whole operation.
 */
type Decided = Pick<QueuedOp, 'status' | 'code' | 'conflictRef'>;

const labels: Readonly<Record<OpStatus, (operation: Decided) => string>> = {
  EN_ATTENTE: () => 'En attente d’envoi',
  // Any other code, an empty one or null included, reads as received.
  ACCEPTEE: ({ code }) => (code === 'DEJA_ENREGISTRE' ? 'Déjà enregistré' : 'Reçu par le serveur'),
  DEJA_RECUE: () => 'Déjà reçu',
  // A missing or empty reference leaves out the separator as well.
  CONFLIT: ({ conflictRef }) => (conflictRef ? `À arbitrer · ${conflictRef}` : 'À arbitrer'),
  REFUSEE: () => 'Refusé',
};

export function opStatusLabel(operation: Decided): string {
  return labels[operation.status](operation);
}

/** By day; the palette finds the night. */
export const opStatusTones: Readonly<Record<OpStatus, string>> = {
  EN_ATTENTE: '#8A6D1F',
  ACCEPTEE: '#1E7A46',
  DEJA_RECUE: '#1E7A46',
  CONFLIT: '#B4561B',
  REFUSEE: '#B42318',
};
