import type { OfflinePages, Page } from '../../destinations';
import { missing, missingHome } from '../../missing';

interface TeacherPages {
  TeacherHome: Page;
  EvaluationPage: Page<{ evaluationId: string }>;
  CommonTestsPage: Page;
}

declare module '../../destinations' {
  interface Destinations extends TeacherPages {}
}

export const pages: TeacherPages = {
  TeacherHome: missingHome('Espace enseignant'),
  EvaluationPage: missing('Saisie des notes'),
  CommonTestsPage: missing('Devoirs communs'),
};

export const offline: OfflinePages = {
  TeacherHome: ['NotificationsPage', 'AnnouncementsPage', 'Conversations', 'NewMessagePage'],
};
