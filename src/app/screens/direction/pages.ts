/*
 * Registers the head's home among the destinations, with its module imported on demand, and names
 * the pages that go with it offline.
 */
import type { OfflinePages, Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface DirectionPages {
  DirectionHome: Page;
}

declare module '../../destinations' {
  interface Destinations extends DirectionPages {}
}

export const pages: DirectionPages = {
  DirectionHome: page(() => import('./direction_home'), 'DirectionHome'),
};

export const offline: OfflinePages = {
  // Who teaches too calls the roll from here.
  DirectionHome: ['TeacherHome', 'NotificationsPage', 'Thread'],
};
