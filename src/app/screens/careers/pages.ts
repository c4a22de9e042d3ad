import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface CareersPages {
  OppHome: Page;
}

declare module '../../destinations' {
  interface Destinations extends CareersPages {}
}

export const pages: CareersPages = {
  OppHome: missing('Opportunités'),
};
