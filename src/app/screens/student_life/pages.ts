import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface StudentLifePages {
  VieSpace: Page;
}

declare module '../../destinations' {
  interface Destinations extends StudentLifePages {}
}

export const pages: StudentLifePages = {
  VieSpace: missing('Le jeu de la vie'),
};
