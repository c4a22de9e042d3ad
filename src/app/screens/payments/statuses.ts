import { ds } from '../../format/texts';

/** A status in a word, and what it means to the reader: what a `Tag` shows. */
interface StatusLook {
  label: string;
  kind: string;
}

type Looks = ReadonlyMap<unknown, StatusLook>;

/** A status that this version doesn't know shows as the school writes it. */
const lookIn = (looks: Looks) => (status: unknown) => looks.get(status) ?? { label: ds(status), kind: '' };

export const feeStatus = lookIn(
  new Map([
    ['PAYE', { label: 'Payé', kind: 'success' }],
    ['PARTIEL', { label: 'Partiel', kind: 'info' }],
    ['EN_RETARD', { label: 'En retard', kind: 'danger' }],
    ['A_ECHOIR', { label: 'À échoir', kind: '' }],
  ]),
);

export const paymentStatus = lookIn(
  new Map([
    ['CONFIRMED', { label: 'Confirmé', kind: 'success' }],
    ['PENDING', { label: 'En attente', kind: 'warning' }],
    ['REFUSED', { label: 'Refusé', kind: 'danger' }],
    ['REVERSED', { label: 'Contrepassé', kind: '' }],
  ]),
);

export const declarationStatus = lookIn(
  new Map([
    ['PENDING', { label: 'En attente', kind: 'warning' }],
    ['ACCEPTED', { label: 'Validée', kind: 'success' }],
    ['REJECTED', { label: 'Refusée', kind: 'danger' }],
  ]),
);
