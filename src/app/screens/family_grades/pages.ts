import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface FamilyGradesPages {
  GradesPage: Page;
}

declare module '../../destinations' {
  interface Destinations extends FamilyGradesPages {}
}

export const pages: FamilyGradesPages = {
  GradesPage: missing('Notes et bulletins'),
};
