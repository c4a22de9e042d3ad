/*
 * Declares the grades page as a destination with an optional `studentId`, and loads its code by a
 * dynamic import, apart from this small module.
 */
import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface FamilyGradesPages {
  /** Shows first the child named by `studentId`. */
  GradesPage: Page<{ studentId?: string }>;
}

declare module '../../destinations' {
  interface Destinations extends FamilyGradesPages {}
}

export const pages: FamilyGradesPages = {
  GradesPage: page(() => import('./grades_page'), 'GradesPage'),
};
