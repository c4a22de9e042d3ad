import { type ComponentType, createContext, useContext } from 'react';
import type { AppMode } from '../core/rules/app_mode';
import type { DirectionSpace } from '../core/rules/direction';
import type { JsonObject } from '../core/server/readers';
import type { LocatedAdminPage } from './state/admin_pages';
import type { AppState } from './state/app_state';
import type { DataHosting } from './state/welcome';

interface Screen {
  app: AppState;
}

type Page<Given = object> = ComponentType<Screen & Given>;

/**
 * Every page that one space opens in another, and what it must be given. A space never imports another:
 * `const { SettingsScreen } = useDestinations()`, then `navigator.push(<SettingsScreen app={app} />)`.
 * The pages themselves are listed in `pages.tsx`, each loaded when it is first opened.
 */
export interface Destinations {
  // What the root view chooses among, besides the splash screen.
  ProfileChoiceScreen: Page;
  AddProfileScreen: Page;
  FirstRunFlow: Page<{ fromInside?: boolean }>;
  EnrollScreen: Page;
  LoginScreen: Page;
  AdminLoginScreen: Page<{ located: LocatedAdminPage; pushed?: boolean; username?: string }>;
  GateScreen: Page;
  AcadResponsableHome: Page;
  VacataireHome: Page;
  TeacherHome: Page;
  DirectionHome: Page;
  GuarantorHome: Page;
  ParentHome: Page;
  AcademyStudentHome: Page;
  StudentHome: Page;

  // Connection and sign-in.
  /** Leads heads and administrative staff to their establishment's own sign-in page. */
  AdminEntryScreen: Page;
  SetupScreen: Page<{ onBack?: () => void }>;
  /**
   * Closes with true when the second factor is still to be entered, with false once signed in, and with nothing when
   * the person gave up. `through`: where an account of the administration signs in.
   */
  ActivationScreen: Page<{ username?: string; through?: LocatedAdminPage }>;
  /** Closes as `ActivationScreen` does. */
  ProvisionalPasswordScreen: Page<{ username: string; provisional: string }>;
  /** A dialog. Without `app` it only says whom to ask. Closes with the user name for which a code was sent. */
  ForgotPasswordDialog: ComponentType<{ academy: boolean; app?: AppState; username?: string }>;
  ChangePasswordScreen: Page;
  QuickUnlockScreen: Page;

  // Profiles, settings, welcome and support.
  ProfilesScreen: Page;
  SettingsScreen: Page;
  /** `screenName` tells from where the problem is reported: "Plus", "Paramètres". */
  ReportProblemScreen: Page<{ screenName: string }>;
  /** `banner` confirms what was just sent. */
  MyReportsScreen: Page<{ banner?: string }>;
  QuestionScreen: ComponentType<{ onChoice: (edition: 'SCOLAIRE' | 'ACADEMY') => void; onSkip: () => void }>;
  PresentationScreen: ComponentType<PresentationProps>;

  // The family.
  ChildTimetablePage: Page;
  MeetingsPage: Page;
  FamilyAccessPage: Page;
  GradesPage: Page;
  /** Shows first the child named by `studentId`. */
  PaymentsPage: Page<{ studentId?: string }>;
  ChildServicesPage: Page;
  ServicesPage: Page;
  MyRequestsPage: Page;
  ServiceRequestDetailPage: Page<{ requestId: string }>;
  MotDuJourFamillePage: Page;

  // What every space says and reads.
  AnnouncementsPage: Page;
  /** For a family, or for the pupil. Shows first the child `kid`, and opens the homework entry `pending`. */
  HomeworkPage: Page<{ pupil?: boolean; kid?: string; pending?: string }>;
  /** `parent` opens the places of the parent's home from a notification. */
  NotificationsPage: Page<{ parent?: boolean; urgentFirst?: boolean }>;
  /** Closes with true once the message is sent. */
  NewMessagePage: Page;
  /** A part of a home, which loads the list and reads it again when `onChanged` says so. */
  Conversations: Page<ConversationsProps>;

  // Where notifications lead teachers, students and those who validate.
  EvaluationPage: Page<{ evaluationId: string }>;
  CommonTestsPage: Page;
  AcadValidationPage: Page;
  UeValidationPage: Page<{ direction: DirectionSpace }>;
  AcadPiecesPage: Page;
  AcadFeesPage: Page;
}

export interface ConversationsProps {
  conversations: JsonObject[];
  introduction: string;
  /** Offers "Nouveau message". */
  canWrite: boolean;
  onChanged: () => void;
}

/** The same at the first start and again from the settings: `app.welcome.presentation`, and what follows it. */
export interface PresentationProps {
  academy: boolean;
  hosting: DataHosting;
  /** The role chosen before. */
  role: AppMode | null;
  /** The establishment's name, where it is known. */
  school: string | null;
  onRole: (role: AppMode) => void;
  onDone: () => void;
}

const DestinationsContext = createContext<Destinations | null>(null);

export const DestinationsProvider = DestinationsContext.Provider;

export function useDestinations(): Destinations {
  const destinations = useContext(DestinationsContext);
  if (!destinations) throw new Error('No pages are provided above this component.');
  return destinations;
}
