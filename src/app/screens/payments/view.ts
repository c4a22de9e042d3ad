import type { AppState } from '../../state/app_state';
import type { FamilyAccount } from './family_account';
import type { Paying } from './use_paying';

/** The places of a tablet's tabs. */
export const TABS = { children: 0, kinds: 1, history: 2, receipts: 3, remote: 4 } as const;

/** What the person has chosen on the page, which turning the device keeps. */
export interface PaymentsView {
  /** The child whose fees show: the first one until another is chosen. */
  child?: string;
  /** On a tablet the fees of that child are folded away. */
  folded?: boolean;
  /** One of `TABS`. */
  tab: number;
}

/** What the page is drawn from, on a phone and on a tablet. */
export interface LayoutProps {
  app: AppState;
  family: FamilyAccount;
  paying: Paying;
  view: PaymentsView;
  onView: (changed: Partial<PaymentsView>) => void;
}
