import type { OfflinePages, Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface PupilPages {
  StudentHome: Page;
}

declare module '../../destinations' {
  interface Destinations extends PupilPages {}
}

export const pages: PupilPages = {
  StudentHome: page(() => import('./student_home'), 'StudentHome'),
};

export const offline: OfflinePages = {
  StudentHome: [
    'NotificationsPage',
    'AnnouncementsPage',
    'HomeworkPage',
    'Conversations',
    'NewMessagePage',
    'CoursPage',
    'AnnalesPage',
    'MotDuJourCard',
    'MotDuJourPage',
  ],
};
