/*
 * Registers the screens of a university student and of a guarantor so that other code can reach
 * them by name, each imported on demand. The interface types both the registry and the shared
 * destinations.
 */
import type { OfflinePages, Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface UniversityStudentPages {
  AcademyStudentHome: Page;
  GuarantorHome: Page;
  AcadPiecesPage: Page;
  AcadFeesPage: Page;
  AcadMessagesPage: Page;
}

/**
 * Merges these names into the shared Destinations type; a page added to the interface must also be
 * added to pages.
 */
declare module '../../destinations' {
  interface Destinations extends UniversityStudentPages {}
}

export const pages: UniversityStudentPages = {
  AcademyStudentHome: page(() => import('./academy_student_home'), 'AcademyStudentHome'),
  GuarantorHome: page(() => import('./guarantor_home/guarantor_home'), 'GuarantorHome'),
  AcadPiecesPage: page(() => import('./pieces/acad_pieces_page'), 'AcadPiecesPage'),
  AcadFeesPage: page(() => import('./fees/acad_fees_page'), 'AcadFeesPage'),
  AcadMessagesPage: page(() => import('./messages/acad_messages_page'), 'AcadMessagesPage'),
};

/**
 * Lists further pages by name under each home; some, such as Conversations, are registered
 * elsewhere.
 */
export const offline: OfflinePages = {
  AcademyStudentHome: [
    'NotificationsPage',
    'AcadMessagesPage',
    'Conversations',
    'CoursPage',
    'MotDuJourCard',
    'MotDuJourPage',
  ],
  GuarantorHome: ['NotificationsPage'],
};
