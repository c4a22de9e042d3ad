import { isUniversity } from '../establishments';
import { memory } from '../frame';

/** What somebody says to have paid at a distance for a pupil. */
export interface Declaration {
  studentId: string;
  /** Who sent it. */
  personId: string;
  amount: number;
  operator: string;
  operatorLabel?: string;
  reference: string;
  paidOn: string;
  status: 'PENDING' | 'ACCEPTED' | 'REJECTED';
  rejectReason?: string;
}

/** The newest first. One in every status for the busiest pupil, and one from his uncle; one of a student. */
export const declarations = memory((school) =>
  school.establishments.flatMap((place): Declaration[] => {
    const { code, prefix, quiet } = place;
    const sent = (username: string, ago: number) => ({
      studentId: `${prefix}-el-1`,
      personId: school.find(code, username)!.id,
      paidOn: school.day(-ago),
    });
    if (isUniversity(place)) {
      const mobile = { amount: 12_000, operator: 'MOOV', reference: 'MV-80412' };
      return [{ ...sent('etudiant', 2), ...mobile, status: 'PENDING' }];
    }
    const all: Declaration[] = [
      {
        ...sent('parent', 1),
        amount: 15_000,
        operator: 'MTN',
        reference: 'MP260301.1148',
        status: 'PENDING',
      },
      {
        ...sent('parent.proche', 3),
        amount: 5000,
        operator: 'MOOV',
        reference: 'MV-77120',
        status: 'PENDING',
      },
      {
        ...sent('parent', 14),
        amount: 40_000,
        operator: 'AUTRE',
        operatorLabel: 'Monnaie des Lagunes',
        reference: 'TX-99812',
        status: 'ACCEPTED',
      },
      {
        ...sent('parent', 32),
        amount: 100_000,
        operator: 'BANQUE',
        reference: 'VIR 2026/014',
        status: 'REJECTED',
        rejectReason: 'Aucun virement de ce montant n’a été reçu.',
      },
    ];
    return all.filter(({ status }) => !quiet || status !== 'PENDING');
  }),
);
