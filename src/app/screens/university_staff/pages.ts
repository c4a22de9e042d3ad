import type { DirectionSpace } from '../../../core/rules/direction';
import type { OfflinePages, Page } from '../../destinations';
import { missing, missingHome } from '../../missing';

interface UniversityStaffPages {
  AcadResponsableHome: Page;
  VacataireHome: Page;
  AcadValidationPage: Page;
  UeValidationPage: Page<{ direction: DirectionSpace }>;
}

declare module '../../destinations' {
  interface Destinations extends UniversityStaffPages {}
}

export const pages: UniversityStaffPages = {
  AcadResponsableHome: missingHome('Responsable de mention'),
  VacataireHome: missingHome('Espace enseignant (université)'),
  AcadValidationPage: missing('Notes à valider'),
  UeValidationPage: missing('Inscriptions aux UE'),
};

export const offline: OfflinePages = {
  AcadResponsableHome: ['NotificationsPage', 'AnnouncementsPage', 'Conversations', 'NewMessagePage'],
  VacataireHome: ['NotificationsPage', 'AnnouncementsPage', 'Conversations', 'NewMessagePage'],
};
