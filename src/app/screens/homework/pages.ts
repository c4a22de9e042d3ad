import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface HomeworkPages {
  /** For a family, or for the pupil. Shows first the child `kid`, and opens the homework entry `pending`. */
  HomeworkPage: Page<{ pupil?: boolean; kid?: string; pending?: string }>;
}

declare module '../../destinations' {
  interface Destinations extends HomeworkPages {}
}

export const pages: HomeworkPages = {
  HomeworkPage: missing('Devoirs'),
};
