import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface CourseMaterialPages {
  /** The documents of the courses that somebody follows. They are parts of a home, without a frame of their own. */
  CoursPage: Page<{ academy: boolean }>;
  /** Past exam papers, likewise. */
  AnnalesPage: Page<{ university: boolean }>;
}

declare module '../../destinations' {
  interface Destinations extends CourseMaterialPages {}
}

export const pages: CourseMaterialPages = {
  CoursPage: page(() => import('./cours_page'), 'CoursPage'),
  AnnalesPage: page(() => import('./annales_page'), 'AnnalesPage'),
};
