/*
 * Declares the pages of the parent space, how they are loaded, and which page names go with the
 * home for offline use. The imports stand inside functions, so a page's module isn't loaded with
 * this list.
 */
import type { OfflinePages, Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface ParentPages {
  ParentHome: Page;
  ChildTimetablePage: Page;
  MeetingsPage: Page;
  FamilyAccessPage: Page;
}

/**
 * Merges these names into the shared `Destinations`, so a new page belongs in `ParentPages` and in
 * `pages` alike.
 */
declare module '../../destinations' {
  interface Destinations extends ParentPages {}
}

export const pages: ParentPages = {
  ParentHome: page(() => import('./parent_home'), 'ParentHome'),
  ChildTimetablePage: page(() => import('./child_timetable_page'), 'ChildTimetablePage'),
  MeetingsPage: page(() => import('./meetings_page'), 'MeetingsPage'),
  FamilyAccessPage: page(() => import('./family_access_page'), 'FamilyAccessPage'),
};

export const offline: OfflinePages = {
  ParentHome: [
    'NotificationsPage',
    'AnnouncementsPage',
    'HomeworkPage',
    'Conversations',
    'NewMessagePage',
    'GradesPage',
    'PaymentsPage',
    'ChildServicesPage',
    'ServicesPage',
    'MyRequestsPage',
    'ServiceRequestDetailPage',
    'MotDuJourFamillePage',
  ],
};
