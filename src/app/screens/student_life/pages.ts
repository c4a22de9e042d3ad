import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface StudentLifePages {
  /** `tab`: the one that it opens on, the first unless told otherwise. */
  VieSpace: Page<{ tab?: number }>;
  /** One mission, to play. `onAnother`: shows the missions again, once it has closed; otherwise they open in its place. */
  VieMissionPage: Page<{ code: string; onAnother?: () => void }>;
  /** To whom a student can turn. */
  VieSupportPage: Page;
}

declare module '../../destinations' {
  interface Destinations extends StudentLifePages {}
}

export const pages: StudentLifePages = {
  VieSpace: page(() => import('./vie_space'), 'VieSpace'),
  VieMissionPage: page(() => import('./mission/vie_mission_page'), 'VieMissionPage'),
  VieSupportPage: page(() => import('./support/vie_support_page'), 'VieSupportPage'),
};
