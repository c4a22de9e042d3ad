import type { OfflinePages, Page } from '../../destinations';
import { missingHome } from '../../missing';

interface PupilPages {
  StudentHome: Page;
}

declare module '../../destinations' {
  interface Destinations extends PupilPages {}
}

export const pages: PupilPages = {
  StudentHome: missingHome('Espace élève'),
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
  ],
};
