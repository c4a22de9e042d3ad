import type { ServerVerbs } from '../api';
import { objectOf } from './request';

export interface AcademyOverview {
  school?: unknown;
  scopeLabel?: unknown;
  /** How many `components` and `programs`. */
  counts?: unknown;
  /** How many are `inForce`, `toApprove`, `drafts`, and programmes `without`. */
  curricula?: unknown;
  /** A list of `id`, `name` and `programs`. */
  byUnit?: unknown;
  /** A list of `AcademyProgram`. */
  programs?: unknown;
  /** A list of `AcademyTask`. */
  tasks?: unknown;
}

export interface AcademyProgram {
  id?: unknown;
  name?: unknown;
  gradeName?: unknown;
  componentId?: unknown;
  orgUnitId?: unknown;
  unitName?: unknown;
  /** Its curriculum, by its `version`. */
  inForce?: unknown;
  /** The one in preparation: `status` "PROPOSEE", "RENVOYEE" or "BROUILLON", and `version`. */
  open?: unknown;
}

export interface AcademyTask {
  /** "ATTENTE", "APPROUVER", "TRAITER", "CORRIGER", "REPRENDRE", "CREER", or another. */
  kind?: unknown;
  title?: unknown;
  sub?: unknown;
  versionId?: unknown;
  programId?: unknown;
  /** Its page on a computer. */
  to?: unknown;
  icon?: unknown;
  /** Whether `headName` may be reminded. */
  canRelance?: unknown;
  canWrite?: unknown;
  headName?: unknown;
}

/** The registrations of a year. */
export interface ScolariteHome {
  /** A `RegistrationFigures`. */
  breakdown?: unknown;
  /** A list of `kind`, `n`, `title` and `sub`. */
  tasks?: unknown;
  /** A list of `key`, `label`, `done` and `total`. */
  pipeline?: unknown;
  /** With `reregistrationUntil`. */
  settings?: unknown;
}

export interface RegistrationFigures {
  registered?: unknown;
  toValidate?: unknown;
  incomplete?: unknown;
  pedValidated?: unknown;
  pedPending?: unknown;
  /** A list of `programId`, `name` and `n`. */
  byProgram?: unknown;
  /** A list of `level` and `n`. */
  byLevel?: unknown;
}

export interface AcademyFinances {
  currency?: unknown;
  /** `netDue`, `paidPct`, `paid` and `billed`. */
  totals?: unknown;
  /** `waivers`, `declarations` and `pendingPayments`. */
  counts?: unknown;
  /** `paid`, in `n` payments. */
  today?: unknown;
  /** Whether they are `enabled`, and how many students are `withoutQuitus`. */
  quitus?: unknown;
}

/** The hours of adjunct lecturers that wait for somebody. */
export interface VacationDashboard {
  /** A list of `key`, `label` and `sub`. */
  tasks?: unknown;
  /** `toConfirm`, `toDept` and `toDir`. */
  kpis?: unknown;
  /** A list of `id`, `name` and `toConfirm`. */
  units?: unknown;
}

export interface AttendanceTracking {
  /** `rate`, `absenceRate`, `absent`, `justified`, and how many `students`. */
  totals?: unknown;
  threshold?: unknown;
  rolls?: unknown;
  justificationsPending?: unknown;
  /** A list of `TrackedStudent`. */
  students?: unknown;
}

export interface TrackedStudent {
  studentId?: unknown;
  lastName?: unknown;
  firstNames?: unknown;
  matricule?: unknown;
  promotion?: unknown;
  absenceRate?: unknown;
  absent?: unknown;
  overThreshold?: unknown;
}

export const academyOverview = (api: ServerVerbs, schoolId: string) =>
  objectOf<AcademyOverview>(api.get('/api/v1/academy/overview', { schoolId }));

export const academyScolariteHome = (api: ServerVerbs, schoolId: string, yearId: string) =>
  objectOf<ScolariteHome>(api.get('/api/v1/academy/scolarite/home', { schoolId, yearId }));

export const academyFinancesHome = (api: ServerVerbs, schoolId: string, yearId: string) =>
  objectOf<AcademyFinances>(api.get('/api/v1/academy/finances/home', { schoolId, yearId }));

export const vacationDashboard = (api: ServerVerbs, schoolId: string) =>
  objectOf<VacationDashboard>(api.get('/api/v1/academy/vacations/dashboard', { schoolId }));

export const attendanceTracking = (api: ServerVerbs, schoolId: string) =>
  objectOf<AttendanceTracking>(api.get('/api/v1/academy/attendance-tracking', { schoolId }));
