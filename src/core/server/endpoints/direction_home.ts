import type { ServerVerbs } from '../api';
import { objectOf } from './request';

/** What a head may want to do today. */
export interface IntentionsHome {
  /** The school’s day. */
  today?: unknown;
  /** A `YearMoment`. */
  moment?: unknown;
  /** Lists of `ProposedTask`. */
  chips?: unknown;
  tasks?: unknown;
  nextTasks?: unknown;
  hasActions?: unknown;
}

/** Where the school year stands. */
export interface YearMoment {
  /** "RENTREE", "EVALUATIONS", "FIN_PERIODE", "FIN_ANNEE", "INSCRIPTIONS", or another. */
  cle?: unknown;
  libelle?: unknown;
  daysLeft?: unknown;
  /** What comes after it: `from` a day, with its own `libelle`. */
  next?: unknown;
}

export interface ProposedTask {
  id?: unknown;
  icon?: unknown;
  label?: unknown;
  /** Its page on a computer. */
  to?: unknown;
  sub?: unknown;
  /** A `TaskCounter`. */
  counter?: unknown;
}

export interface TaskCounter {
  count?: unknown;
  text?: unknown;
  /** A list of `prefix`, `value` and `label`. */
  figures?: unknown;
}

/** What a phrase may mean. */
export interface IntentionsFound {
  /** A list of `ProposedTask`. */
  actions?: unknown;
  /** A list of `FoundStudent`. */
  students?: unknown;
  /** Lists of `ProposedTask`, without an `id`. */
  others?: unknown;
  drafts?: unknown;
  help?: unknown;
}

export interface FoundStudent {
  id?: unknown;
  name?: unknown;
  classCode?: unknown;
  matricule?: unknown;
}

export interface EstablishmentCheck {
  /** A list of `CheckAlert`. */
  alerts?: unknown;
  /** A list of `title` and `reason`. */
  notChecked?: unknown;
  /** How many points have nothing to tell. */
  passed?: unknown;
}

export interface CheckAlert {
  code?: unknown;
  title?: unknown;
  why?: unknown;
  count?: unknown;
  /** Said in place of the count. */
  flag?: unknown;
  /** Texts. */
  samples?: unknown;
  /** How many more there are than the samples. */
  more?: unknown;
}

export interface SchoolDashboard {
  computedAt?: unknown;
  day?: unknown;
  /** Missing before the school has one. */
  year?: unknown;
  /** A list of `code` and `message`. */
  alerts?: unknown;
  /** Blocks, each `available` or not. */
  classes?: unknown;
  staff?: unknown;
  enrollment?: unknown;
  attendance?: unknown;
  finance?: unknown;
}

export interface EnrollmentBlock {
  available?: unknown;
  total?: unknown;
  girls?: unknown;
  boys?: unknown;
  /** A list of `name` and `students`. */
  byLevel?: unknown;
  /** A list of `classCode`, `enrolled` and `capacity`. */
  overCapacity?: unknown;
}

export interface AttendanceBlock {
  available?: unknown;
  schoolDay?: unknown;
  noClassReason?: unknown;
  /** `classesWithRoll`, `attended`, `enrolled` and `attendanceRate`. */
  students?: unknown;
  absentProposed?: unknown;
  toVerify?: unknown;
  justificationsPending?: unknown;
  /** A list of `day`, `recorded` and `presenceRate`. */
  trend?: unknown;
}

export interface FinanceBlock {
  available?: unknown;
  remaining?: unknown;
  /** A code, or an object with its `code`. */
  currency?: unknown;
  yearRecoveryRate?: unknown;
  netDue?: unknown;
  collectedOnDue?: unknown;
  collectedToday?: unknown;
  receiptsToday?: unknown;
  overdue?: unknown;
  studentsWithOverdue?: unknown;
  /** Of the cash desk: how many are `open`, and `toValidate`. */
  sessions?: unknown;
}

export interface DashboardTasks {
  /** A list of `DashboardTask`. */
  items?: unknown;
}

export interface DashboardTask {
  code?: unknown;
  count?: unknown;
  priority?: unknown;
  link?: unknown;
}

export interface Activity {
  available?: unknown;
  /** Why it may not be shown. */
  reason?: unknown;
  /** A list of `JournalEntry`, the newest first. */
  items?: unknown;
}

export interface JournalEntry {
  actor?: unknown;
  action?: unknown;
  entity?: unknown;
  at?: unknown;
  /** What it is about, by its `label`. */
  subject?: unknown;
}

/** How far the establishment is with its first settings. */
export interface SchoolSetUp {
  /** Each with its `state`: "todo", "done", "na". */
  steps?: unknown;
  doneCount?: unknown;
  total?: unknown;
  finished?: unknown;
  finishedAt?: unknown;
}

export const intentionsHome = (api: ServerVerbs, schoolId: string) =>
  objectOf<IntentionsHome>(api.get('/api/v1/intentions/accueil', { schoolId }));

export const intentions = (api: ServerVerbs, schoolId: string, q: string) =>
  objectOf<IntentionsFound>(api.get('/api/v1/intentions', { schoolId, q }));

export const establishmentCheck = (api: ServerVerbs, schoolId: string) =>
  objectOf<EstablishmentCheck>(api.get('/api/v1/controle-etablissement', { schoolId }));

export const schoolDashboard = (api: ServerVerbs, schoolId: string) =>
  objectOf<SchoolDashboard>(api.get('/api/v1/dashboard/school', { schoolId }));

export const dashboardActivity = (api: ServerVerbs, schoolId: string, limit = 3) =>
  objectOf<Activity>(api.get('/api/v1/dashboard/school/activity', { schoolId, limit: String(limit) }));

export const dashboardTasks = (api: ServerVerbs, schoolId: string) =>
  objectOf<DashboardTasks>(api.get('/api/v1/dashboard/school/tasks', { schoolId }));

export const schoolOnboarding = (api: ServerVerbs, schoolId: string) =>
  objectOf<SchoolSetUp>(api.get('/api/v1/mise-en-route', { schoolId }));
