import { isNamed } from '../../../../core/rules/children';
import type { DocumentRequest, ServicesOfChild } from '../../../../core/server/endpoints/child_services';
import { text } from '../../../../core/server/readers';
import { lookIn } from '../../../kit/tag_look';

/** The documents that every secretariat delivers. */
export const documentKinds = [
  ['CERT_SCOLARITE', 'Certificat de scolarité'],
  ['ATT_INSCRIPTION', 'Attestation d’inscription'],
  ['ATT_FREQUENTATION', 'Attestation de fréquentation'],
  ['AUTRE', 'Autre demande'],
] as const;

export const documentKind = (code: unknown): string =>
  documentKinds.find(([known]) => known === code)?.[1] ?? text(code);

/** The tag of a document request. */
export const documentStatus = lookIn([
  ['DEPOSEE', { label: 'Déposée', kind: 'info' }],
  ['EN_TRAITEMENT', { label: 'En traitement', kind: 'warning' }],
  ['A_VALIDER', { label: 'En validation', kind: 'warning' }],
  ['PRETE', { label: 'Prête', kind: 'success' }],
  ['REFUSEE', { label: 'Refusée', kind: 'danger' }],
  ['ANNULEE', { label: 'Annulée', kind: '' }],
]);

/** What a family is about to ask for, and for which child. */
export interface DocumentWish {
  studentId: string;
  kind: string;
  message: string;
}

/** Any other document than those of the list must be described. */
export const OTHER = 'AUTRE';

export const mayAsk = ({ kind, message }: DocumentWish): boolean =>
  kind !== OTHER || message.trim().length >= 3;

/**
 * Whether a request that had no answer reached the school: the list has one more of its kind for that child. Null is no
 * list.
 */
export function hasArrived(
  { studentId, kind }: DocumentWish,
  kids: readonly ServicesOfChild[],
  before: readonly DocumentRequest[] | null,
  now: readonly DocumentRequest[] | null,
): boolean {
  if (!before || !now) return false;
  const child = kids.find(({ id }) => id === studentId) ?? {};
  const isFor = ({ studentName }: DocumentRequest) => text(studentName) === '' || isNamed(child, studentName);
  const alike = (requests: readonly DocumentRequest[]) =>
    requests.filter((one) => one.kind === kind && isFor(one)).length;
  return alike(now) > alike(before);
}
