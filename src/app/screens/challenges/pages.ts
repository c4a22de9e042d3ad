import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface ChallengesPages {
  DefisSpace: Page;
}

declare module '../../destinations' {
  interface Destinations extends ChallengesPages {}
}

export const pages: ChallengesPages = {
  DefisSpace: missing('Défis'),
};
