import type { Page } from '../../destinations';
import { page, part } from '../../page_on_demand';

interface WordOfTheDayPages {
  MotDuJourFamillePage: Page;
  /** The word of the day, its week and favourites. `school`: of a pupil, not of a student. */
  MotDuJourPage: Page<{ school: boolean }>;
  /** A card of the home of pupils, and of students. */
  MotDuJourCard: Page<{ school: boolean }>;
}

declare module '../../destinations' {
  interface Destinations extends WordOfTheDayPages {}
}

export const pages: WordOfTheDayPages = {
  MotDuJourFamillePage: page(() => import('./family/mot_du_jour_famille_page'), 'MotDuJourFamillePage'),
  MotDuJourPage: page(() => import('./mot_du_jour_page'), 'MotDuJourPage'),
  MotDuJourCard: part(() => import('./mot_du_jour_card'), 'MotDuJourCard'),
};
