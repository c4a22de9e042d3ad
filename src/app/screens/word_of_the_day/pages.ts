import type { Page } from '../../destinations';
import { missing } from '../../missing';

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
  MotDuJourFamillePage: missing('Le mot du jour'),
  MotDuJourPage: missing('Le mot du jour'),
  // The home stands without it until there are words to show.
  MotDuJourCard: () => null,
};
