import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface PaymentsPages {
  /** Shows first the child named by `studentId`. */
  PaymentsPage: Page<{ studentId?: string }>;
}

declare module '../../destinations' {
  interface Destinations extends PaymentsPages {}
}

export const pages: PaymentsPages = {
  PaymentsPage: missing('Paiements et reçus'),
};
