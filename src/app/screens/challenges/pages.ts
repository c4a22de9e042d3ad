/*
 * Adds `DefisSpace` to the app's destinations, its module imported only through the function given
 * to `page`.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface ChallengesPages {
  DefisSpace: Page;
}

declare module '../../destinations' {
  interface Destinations extends ChallengesPages {}
}

export const pages: ChallengesPages = {
  DefisSpace: page(() => import('./defis_space'), 'DefisSpace'),
};
