import type { DirectionSpace } from '../../../core/rules/direction';
import type { OfflinePages, Page } from '../../destinations';
import { page } from '../../page_on_demand';

interface UniversityStaffPages {
  AcadResponsableHome: Page;
  VacataireHome: Page;
  /** The evaluations of a lecturer, a tab of a home. */
  AcadNotesView: Page;
  AcadValidationPage: Page;
  /** Registrations to teaching units. `embedded`: a tab of a home, rather than a page of its own. */
  UeValidationPage: Page<{ direction: DirectionSpace; embedded?: boolean }>;
  /** Who teaches what. */
  QuiEnseigneQuoiPage: Page<{ direction: DirectionSpace }>;
}

declare module '../../destinations' {
  interface Destinations extends UniversityStaffPages {}
}

export const pages: UniversityStaffPages = {
  AcadResponsableHome: page(() => import('./validation/acad_responsable_home'), 'AcadResponsableHome'),
  VacataireHome: page(() => import('./lecturer/vacataire_home'), 'VacataireHome'),
  AcadNotesView: page(() => import('./grades/acad_notes_view'), 'AcadNotesView'),
  AcadValidationPage: page(() => import('./validation/acad_validation_page'), 'AcadValidationPage'),
  UeValidationPage: page(() => import('./registrations/ue_validation_page'), 'UeValidationPage'),
  QuiEnseigneQuoiPage: page(() => import('./teachings/qui_enseigne_quoi_page'), 'QuiEnseigneQuoiPage'),
};

export const offline: OfflinePages = {
  AcadResponsableHome: ['NotificationsPage'],
  // The teacher's home, whose roll call by class works without network too, and what that home needs.
  VacataireHome: ['TeacherHome', 'NotificationsPage', 'Thread'],
};
