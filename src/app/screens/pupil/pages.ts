/*
 * Ties each pupil destination to a dynamic import of its module, adds the two names to the shared
 * Destinations interface by declaration merging, and lists under StudentHome the page names that
 * go with it offline.
 */
import type { OfflinePages, Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface PupilPages {
  StudentHome: Page;
  PupilMessagesPage: Page;
}

declare module '../../destinations' {
  interface Destinations extends PupilPages {}
}

export const pages: PupilPages = {
  StudentHome: page(() => import('./student_home'), 'StudentHome'),
  PupilMessagesPage: page(() => import('./messages_page'), 'PupilMessagesPage'),
};

export const offline: OfflinePages = {
  StudentHome: [
    'NotificationsPage',
    'AnnouncementsPage',
    'HomeworkPage',
    'PupilMessagesPage',
    'Conversations',
    'NewMessagePage',
    'CoursPage',
    'AnnalesPage',
    'MotDuJourCard',
    'MotDuJourPage',
  ],
};
