import type { DirectionSpace } from '../../../core/rules/direction';
import type { OfflinePages, Page } from '../../destinations';
import { page } from '../../page_on_demand';
import type { PupilConcerned } from '../../shared/messages/use_first_message';

interface TeacherPages {
  /** With a title, as a page of another space. */
  TeacherHome: Page<{ title?: string }>;
  // Tabs of the home, which other spaces show as pages too.
  TeacherWeekView: Page<{ monday?: string }>;
  TeacherLessonsView: Page;
  TeacherEvaluationsView: Page;

  EvaluationPage: Page<{ evaluationId: string }>;
  /** With a class, on its pupils. */
  TeacherStudentsPage: Page<{ classId?: string }>;
  TeacherMessagesPage: Page;
  /** With a pupil, to the guardians of that one. Closes with the conversations begun. */
  TeacherNewMessagePage: Page<{ pupil?: PupilConcerned }>;
  CommonTestsPage: Page;
  MyCorrectionsPage: Page;
  /** The vacation contracts of a teacher of this school. */
  VacationContractsPage: Page<{ schoolId: string }>;
  SalleLibrePage: Page<{ direction: DirectionSpace }>;
}

declare module '../../destinations' {
  interface Destinations extends TeacherPages {}
}

export const pages: TeacherPages = {
  TeacherHome: page(() => import('./home/teacher_home'), 'TeacherHome'),
  TeacherWeekView: page(() => import('./lessons/week_view'), 'TeacherWeekView'),
  TeacherLessonsView: page(() => import('./lessons/lessons_view'), 'TeacherLessonsView'),
  TeacherEvaluationsView: page(() => import('./evaluations/evaluations_view'), 'TeacherEvaluationsView'),
  EvaluationPage: page(() => import('./evaluations/evaluation_page'), 'EvaluationPage'),
  TeacherStudentsPage: page(() => import('./pupils/pupils_page'), 'TeacherStudentsPage'),
  TeacherMessagesPage: page(() => import('./messages/messages_page'), 'TeacherMessagesPage'),
  TeacherNewMessagePage: page(() => import('./messages/new_message_page'), 'TeacherNewMessagePage'),
  CommonTestsPage: page(() => import('./common_tests/common_tests_page'), 'CommonTestsPage'),
  MyCorrectionsPage: page(() => import('./marking/corrections_page'), 'MyCorrectionsPage'),
  VacationContractsPage: page(() => import('./contracts/vacation_contracts_page'), 'VacationContractsPage'),
  SalleLibrePage: page(() => import('./rooms/salle_libre_page'), 'SalleLibrePage'),
};

export const offline: OfflinePages = {
  TeacherHome: ['NotificationsPage', 'Thread'],
};
