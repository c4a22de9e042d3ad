import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface WordOfTheDayPages {
  MotDuJourFamillePage: Page;
}

declare module '../../destinations' {
  interface Destinations extends WordOfTheDayPages {}
}

export const pages: WordOfTheDayPages = {
  MotDuJourFamillePage: missing('Le mot du jour'),
};
