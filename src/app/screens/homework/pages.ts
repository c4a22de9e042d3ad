import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface HomeworkPages {
  /** For a family, or for the pupil. Shows first the child `kid`, and opens the homework entry `pending`. */
  HomeworkPage: Page<{ pupil?: boolean; kid?: string; pending?: string }>;
}

declare module '../../destinations' {
  interface Destinations extends HomeworkPages {}
}

export const pages: HomeworkPages = {
  HomeworkPage: page(() => import('./homework_page'), 'HomeworkPage'),
};
