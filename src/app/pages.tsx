import type { Destinations } from './destinations';
import { page } from './page_on_demand';

/**
 * The second argument must name an export of the imported module: it is the key read from what the
 * import gives, and a name that isn't there doesn't compile.
 */
const MissingHome = page(() => import('./root/missing_home'), 'MissingHome');
const MissingPage = page(() => import('./kit/missing_page'), 'MissingPage');
/**
 * Same module as the line above, but each page() call keeps its own loaded component: opening one
 * leaves the other to do its own first load, though the module itself is not run twice.
 */
const MissingPart = page(() => import('./kit/missing_page'), 'MissingPart');
/**
 * Called while the table is built, never during a render: a component created in a render would be
 * a new type to React each time, and the page would lose its state. The result ignores the props
 * it is opened with and, unlike what page() returns, has no `load`.
 */
const missing = (name: string) => () => <MissingPage name={name} />;

export const pages: Destinations = {
  EnrollScreen: page(() => import('./screens/gate/enroll_screen'), 'EnrollScreen'),
  AdminEntryScreen: page(() => import('./screens/administration/admin_entry_screen'), 'AdminEntryScreen'),
  AdminLoginScreen: page(() => import('./screens/administration/admin_login_screen'), 'AdminLoginScreen'),
  GateScreen: page(() => import('./screens/gate/gate_screen'), 'GateScreen'),

  FirstRunFlow: page(() => import('./screens/connect/first_run_flow'), 'FirstRunFlow'),
  SetupScreen: page(() => import('./screens/connect/setup_screen'), 'SetupScreen'),

  LoginScreen: page(() => import('./screens/sign_in/login_screen'), 'LoginScreen'),
  ActivationScreen: page(() => import('./screens/sign_in/activation_screen'), 'ActivationScreen'),
  ProvisionalPasswordScreen: page(
    () => import('./screens/sign_in/provisional_password_screen'),
    'ProvisionalPasswordScreen',
  ),
  ForgotPasswordDialog: page(
    () => import('./screens/sign_in/forgot_password_dialog'),
    'ForgotPasswordDialog',
  ),
  ChangePasswordScreen: page(
    () => import('./screens/sign_in/change_password_screen'),
    'ChangePasswordScreen',
  ),
  QuickUnlockScreen: page(() => import('./screens/sign_in/quick_unlock_screen'), 'QuickUnlockScreen'),
  QuestionScreen: page(() => import('./screens/welcome/question_screen'), 'QuestionScreen'),
  PresentationScreen: page(() => import('./screens/welcome/presentation_screen'), 'PresentationScreen'),

  ProfileChoiceScreen: page(() => import('./screens/profiles/profile_choice_screen'), 'ProfileChoiceScreen'),
  AddProfileScreen: page(() => import('./screens/profiles/add_profile_screen'), 'AddProfileScreen'),
  ProfilesScreen: page(() => import('./screens/profiles/profiles_screen'), 'ProfilesScreen'),
  SettingsScreen: page(() => import('./screens/settings/settings_screen'), 'SettingsScreen'),
  ReportProblemScreen: page(() => import('./screens/support/report_problem_screen'), 'ReportProblemScreen'),
  MyReportsScreen: page(() => import('./screens/support/my_reports_screen'), 'MyReportsScreen'),

  ParentHome: page(() => import('./screens/parent/parent_home'), 'ParentHome'),

  ChildTimetablePage: page(() => import('./screens/parent/child_timetable_page'), 'ChildTimetablePage'),
  MeetingsPage: page(() => import('./screens/parent/meetings_page'), 'MeetingsPage'),
  FamilyAccessPage: page(() => import('./screens/parent/family_access_page'), 'FamilyAccessPage'),

  // Spaces still to be built.
  AcadResponsableHome: ({ app }) => <MissingHome app={app} name="Responsable de mention" />,
  // In `enseignant` mode, homeOf comes here when academyTeacher holds and academyResponsable
  // doesn't.
  VacataireHome: ({ app }) => <MissingHome app={app} name="Espace enseignant (université)" />,
  TeacherHome: ({ app }) => <MissingHome app={app} name="Espace enseignant" />,
  // Reached in the same mode when neither academy flag holds and app.direction is set; without it,
  // TeacherHome opens.
  DirectionHome: ({ app }) => <MissingHome app={app} name="Direction" />,
  // For a `parent` session with app.academy set; otherwise homeOf gives ParentHome.
  GuarantorHome: ({ app }) => <MissingHome app={app} name="Garant ou payeur" />,
  AcademyStudentHome: ({ app }) => <MissingHome app={app} name="Espace étudiant" />,
  StudentHome: ({ app }) => <MissingHome app={app} name="Espace élève" />,

  // Pages still to be built.
  GradesPage: missing('Notes et bulletins'),
  PaymentsPage: missing('Paiements et reçus'),
  ChildServicesPage: missing('Services de mon enfant'),
  ServicesPage: missing('Services de mes enfants'),
  MyRequestsPage: missing('Mes demandes'),
  ServiceRequestDetailPage: missing('Ma demande'),
  MotDuJourFamillePage: missing('Le mot du jour'),
  AnnouncementsPage: missing('Annonces'),
  HomeworkPage: missing('Devoirs'),
  NotificationsPage: missing('Notifications'),
  NewMessagePage: missing('Nouveau message'),
  // MissingPart is made by page(), not part(): until its code has come it shows the waiting
  // notice, where a part would show nothing.
  Conversations: () => <MissingPart name="Messages" />,
  EvaluationPage: missing('Saisie des notes'),
  CommonTestsPage: missing('Devoirs communs'),
  AcadValidationPage: missing('Notes à valider'),
  UeValidationPage: missing('Inscriptions aux UE'),
  AcadPiecesPage: missing('Pièces à fournir'),
  AcadFeesPage: missing('Paiements'),
};
