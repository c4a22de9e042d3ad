import type { Page } from '../../destinations';
import { missing } from '../../missing';

interface NewsPages {
  AnnouncementsPage: Page;
  /** `parent` opens the places of the parent's home from a notification. */
  NotificationsPage: Page<{ parent?: boolean; urgentFirst?: boolean }>;
}

declare module '../../destinations' {
  interface Destinations extends NewsPages {}
}

export const pages: NewsPages = {
  AnnouncementsPage: missing('Annonces'),
  NotificationsPage: missing('Notifications'),
};
