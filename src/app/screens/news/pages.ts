import type { Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface NewsPages {
  AnnouncementsPage: Page;
  /** `parent` opens the places of the parent's home from a notification. */
  NotificationsPage: Page<{ parent?: boolean; urgentFirst?: boolean }>;
}

declare module '../../destinations' {
  interface Destinations extends NewsPages {}
}

export const pages: NewsPages = {
  AnnouncementsPage: page(() => import('./announcements_page'), 'AnnouncementsPage'),
  NotificationsPage: page(() => import('./notifications_page'), 'NotificationsPage'),
};
