import type { OfflinePages, Page } from '../../destinations';
import { missingHome } from '../../missing';

interface DirectionPages {
  DirectionHome: Page;
}

declare module '../../destinations' {
  interface Destinations extends DirectionPages {}
}

export const pages: DirectionPages = {
  DirectionHome: missingHome('Direction'),
};

export const offline: OfflinePages = {
  DirectionHome: ['NotificationsPage', 'AnnouncementsPage', 'Conversations', 'NewMessagePage'],
};
