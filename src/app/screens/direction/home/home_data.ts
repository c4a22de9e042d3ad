/*
 * Describes what the loaders hand to the two homes. Each part is an `OptionalRead`, holding its
 * own answer or problem, so one missing part does not take the others away.
 */
import type {
  Activity,
  DashboardTasks,
  EstablishmentCheck,
  IntentionsHome,
  SchoolDashboard,
  SchoolSetUp,
} from '../../../../core/server/endpoints/direction_home';
import type { Evaluation } from '../../../../core/server/endpoints/evaluations';
import type { SchoolYear } from '../../../../core/server/endpoints/teacher';
import type {
  AcademyFinances,
  AcademyOverview,
  ScolariteHome,
  VacationDashboard,
} from '../../../../core/server/endpoints/university_dashboard';
import type { OptionalRead } from '../../../exchange/optional_read';

/** What both homes of a head are told. What was not asked for, since the person may not know it, reads as refused. */
interface CommonData {
  /**
   * Its `today` also sets the date of the home.
   */
  home: OptionalRead<IntentionsHome>;
  activity: OptionalRead<Activity>;
  check: OptionalRead<EstablishmentCheck>;
  years: OptionalRead<SchoolYear[]>;
}

export interface SchoolHomeData extends CommonData {
  dashboard: OptionalRead<SchoolDashboard>;
  tasks: OptionalRead<DashboardTasks>;
  onboarding: OptionalRead<SchoolSetUp>;
  evaluations: OptionalRead<Evaluation[]>;
}

/**
 * Which parts are asked for depends on the profile: `finances` and `check` are for the presidency,
 * and `vacations` is left out for `SCOLARITE`.
 */
export interface AcademyHomeData extends CommonData {
  overview: OptionalRead<AcademyOverview>;
  scolarite: OptionalRead<ScolariteHome>;
  finances: OptionalRead<AcademyFinances>;
  vacations: OptionalRead<VacationDashboard>;
}
