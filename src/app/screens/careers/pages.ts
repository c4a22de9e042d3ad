/*
 * Registers the careers home under OppHome, in the shared Destinations type too; a dynamic import
 * loads its screen.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface CareersPages {
  OppHome: Page;
}

declare module '../../destinations' {
  interface Destinations extends CareersPages {}
}

export const pages: CareersPages = {
  OppHome: page(() => import('./home/opp_home'), 'OppHome'),
};
