import { isNamed } from '../../../../core/rules/children';
import type { DocumentRequest, ServicesOfChild } from '../../../../core/server/endpoints/child_services';
import { text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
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

/** What a family asks for, and for which child. */
export interface DocumentWish {
  studentId: string;
  kind: string;
  message: string;
}

/** What the school gets. */
export interface SentWish extends Omit<DocumentWish, 'message'> {
  message: string | null;
}

/** While it is written, and until the school has it. */
export interface WrittenWish extends DocumentWish {
  /** The references that stood in the list before it was sent; null where that could not be read. */
  before: readonly string[] | null;
}

/** Under which it is kept, and what of it is only chosen. */
export const WISH = 'document';
export const WISH_MEMBERS = { choices: ['studentId'] } as const;

/** Without a choice, the first child and the first document are chosen. */
export const NO_WISH: WrittenWish = { studentId: '', kind: '', message: '', before: null };

/** Any other document than those of the list must be described. */
export const OTHER = 'AUTRE';

export const mayAsk = ({ kind, message }: DocumentWish): boolean =>
  kind !== OTHER || message.trim().length >= 3;

export const referencesOf = (requests: readonly DocumentRequest[]) => requests.map(({ ref }) => ds(ref));

/**
 * What the school made of a request that had no answer: the list has a new one of its kind for that child. It doesn't tell
 * what was said in words: such a one may be the other parent's.
 */
export function madeOf(
  { studentId, kind, message }: SentWish,
  kids: readonly ServicesOfChild[],
  before: WrittenWish['before'],
  now: readonly DocumentRequest[],
): DocumentRequest | null {
  if (!before || message) return null;
  const child = kids.find(({ id }) => id === studentId) ?? {};
  const isFor = ({ studentName }: DocumentRequest) => text(studentName) === '' || isNamed(child, studentName);
  const isOpen = ({ status, ref }: DocumentRequest) => status !== 'ANNULEE' && !before.includes(ds(ref));
  return now.find((one) => one.kind === kind && isFor(one) && isOpen(one)) ?? null;
}
