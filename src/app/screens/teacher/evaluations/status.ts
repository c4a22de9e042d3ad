import { text } from '../../../../core/server/readers';

const looks: ReadonlyMap<string, { label: string; kind: string }> = new Map([
  ['PLANIFIEE', { label: 'Planifiée', kind: 'info' }],
  ['SAISIE', { label: 'Saisie en cours', kind: 'warning' }],
  ['SOUMISE', { label: 'Soumise au censeur', kind: 'info' }],
  ['VALIDEE', { label: 'Notes validées', kind: 'success' }],
  ['ANNULEE', { label: 'Annulée', kind: 'neutral' }],
]);

/** What the tag of an evaluation says; a status that is not listed reads as the school writes it. */
export function statusLook(status: unknown) {
  return looks.get(text(status)) ?? { label: text(status), kind: 'neutral' };
}
