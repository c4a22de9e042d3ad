import { lookIn } from '../../../kit/tag_look';

/** What the tag of an evaluation says. */
export const statusLook = lookIn([
  ['PLANIFIEE', { label: 'Planifiée', kind: 'info' }],
  ['SAISIE', { label: 'Saisie en cours', kind: 'warning' }],
  ['SOUMISE', { label: 'Soumise au censeur', kind: 'info' }],
  ['VALIDEE', { label: 'Notes validées', kind: 'success' }],
  ['ANNULEE', { label: 'Annulée', kind: '' }],
]);
