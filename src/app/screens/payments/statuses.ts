/*
 * Turns the school's status codes into the label and kind of a tag, with one table each for fees,
 * payments and declarations.
 */
import { lookIn } from '../../kit/tag_look';

export const feeStatus = lookIn([
  ['PAYE', { label: 'Payé', kind: 'success' }],
  ['PARTIEL', { label: 'Partiel', kind: 'info' }],
  ['EN_RETARD', { label: 'En retard', kind: 'danger' }],
  ['A_ECHOIR', { label: 'À échoir', kind: '' }],
]);

/**
 * Not interchangeable with the table for declarations: both know 'PENDING', but an approved
 * payment is 'CONFIRMED' and an approved declaration 'ACCEPTED'.
 */
export const paymentStatus = lookIn([
  ['CONFIRMED', { label: 'Confirmé', kind: 'success' }],
  ['PENDING', { label: 'En attente', kind: 'warning' }],
  ['REFUSED', { label: 'Refusé', kind: 'danger' }],
  ['REVERSED', { label: 'Contrepassé', kind: '' }],
]);

export const declarationStatus = lookIn([
  ['PENDING', { label: 'En attente', kind: 'warning' }],
  ['ACCEPTED', { label: 'Validée', kind: 'success' }],
  ['REJECTED', { label: 'Refusée', kind: 'danger' }],
]);
