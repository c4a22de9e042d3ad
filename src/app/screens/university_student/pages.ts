import type { OfflinePages, Page } from '../../destinations';
import { missing, missingHome } from '../../missing';
import { page } from '../../page_on_demand';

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
  AcademyStudentHome: page(() => import('./academy_student_home'), 'AcademyStudentHome'),
  GuarantorHome: missingHome('Garant ou payeur'),
  AcadPiecesPage: missing('Pièces à fournir'),
  AcadFeesPage: missing('Paiements'),
};

export const offline: OfflinePages = {
  AcademyStudentHome: ['NotificationsPage', 'Conversations', 'CoursPage'],
  GuarantorHome: ['NotificationsPage'],
};
