import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';
import type { DeclareProps } from './declare/declare_page';
import type { PayOnlineProps } from './online/pay_online_page';

interface PaymentsPages {
  /** Shows first the child named by `studentId`. */
  PaymentsPage: Page<{ studentId?: string }>;
  /** Closes with what was told of the payment, an `OnlinePayment` each time, the latest at the end. */
  PayOnlinePage: Page<PayOnlineProps>;
  /** Closes with the declarations that have arrived. */
  DeclarePage: Page<DeclareProps>;
}

declare module '../../destinations' {
  interface Destinations extends PaymentsPages {}
}

export const pages: PaymentsPages = {
  PaymentsPage: page(() => import('./payments_page'), 'PaymentsPage'),
  PayOnlinePage: page(() => import('./online/pay_online_page'), 'PayOnlinePage'),
  DeclarePage: page(() => import('./declare/declare_page'), 'DeclarePage'),
};
