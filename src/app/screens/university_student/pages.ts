import type { OfflinePages, Page } from '../../destinations';
import { missing, missingHome } from '../../missing';

interface UniversityStudentPages {
  AcademyStudentHome: Page;
  GuarantorHome: Page;
  AcadPiecesPage: Page;
  AcadFeesPage: Page;
}

declare module '../../destinations' {
  interface Destinations extends UniversityStudentPages {}
}

export const pages: UniversityStudentPages = {
  AcademyStudentHome: missingHome('Espace étudiant'),
  GuarantorHome: missingHome('Garant ou payeur'),
  AcadPiecesPage: missing('Pièces à fournir'),
  AcadFeesPage: missing('Paiements'),
};

export const offline: OfflinePages = {
  AcademyStudentHome: ['NotificationsPage', 'AnnouncementsPage', 'Conversations', 'NewMessagePage'],
  GuarantorHome: ['NotificationsPage', 'AnnouncementsPage', 'Conversations', 'NewMessagePage'],
};
