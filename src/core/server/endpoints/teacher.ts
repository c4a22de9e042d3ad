import type { ServerVerbs } from '../api';
import { listOf, objectOf, path } from './request';

export interface Teaching {
  /** A list of `TaughtClass`. */
  classes?: unknown;
  /** A list of `TaughtCourse`. */
  courses?: unknown;
  /** Why there is no course: a `TeachingDiagnostic`. */
  diagnostic?: unknown;
}

export interface TaughtClass {
  id?: unknown;
  /** How many. */
  students?: unknown;
}

export interface TaughtCourse {
  id?: unknown;
  /** The class or group. */
  target?: unknown;
  subjectName?: unknown;
  schoolId?: unknown;
}

export interface TeachingDiagnostic {
  /** Of the staff file. */
  status?: unknown;
  /** How many assignments wait for validation. */
  pending?: unknown;
  /** The day on which the next one begins. */
  upcoming?: unknown;
}

export interface TeacherTimetable {
  /** A list of `TeacherSession`. */
  sessions?: unknown;
}

export interface TeacherSession {
  date?: unknown;
  start?: unknown;
  end?: unknown;
  target?: unknown;
  entryId?: unknown;
  subjectName?: unknown;
  room?: unknown;
  classIds?: unknown;
  /** ANNULE, DEPLACE, SALLE_MODIFIEE, REMPLACEMENT. */
  flags?: unknown;
  /** Who usually gives it, and who gives it this time. */
  holder?: unknown;
  teacher?: unknown;
}

export interface SchoolYear {
  id?: unknown;
  label?: unknown;
  /** OPEN for the one under way. */
  status?: unknown;
  /** A list of `SchoolPeriod`. */
  periods?: unknown;
}

export interface SchoolPeriod {
  id?: unknown;
  name?: unknown;
  startsOn?: unknown;
  endsOn?: unknown;
  /** CLOSED when no grade may be added. */
  status?: unknown;
}

export interface FreeRooms {
  /** Lists of `Room`. */
  free?: unknown;
  busy?: unknown;
  /** `{ book }`: whether this person may book. */
  rights?: unknown;
  /** The slot is already over. */
  past?: unknown;
  /** How many free rooms have too few places. */
  filteredOut?: unknown;
  /** The slot that was searched; `end` may be "24:00". */
  now?: unknown;
  date?: unknown;
  start?: unknown;
  end?: unknown;
  /** How many rooms the establishment has. */
  roomCount?: unknown;
  /** Some occupations don't say what for. */
  limited?: unknown;
  notice?: unknown;
}

export interface Room {
  id?: unknown;
  code?: unknown;
  name?: unknown;
  capacity?: unknown;
  kind?: unknown;
  equipment?: unknown;
  /** Absent when it is free until the end of the day. */
  freeUntil?: unknown;
  /** A list of `Occupation`, where it is taken. */
  occupations?: unknown;
}

export interface Occupation {
  start?: unknown;
  end?: unknown;
  kind?: unknown;
  label?: unknown;
}

interface PrefilledPupil {
  studentId?: unknown;
  /** When the gate read the badge; absent for who was not seen. */
  seenAtPortalAt?: unknown;
}

export interface AppreciationsToWrite {
  total?: unknown;
  /** A list of `AppreciationToWrite`: one for each class and subject. */
  items?: unknown;
  note?: unknown;
}

export interface AppreciationToWrite {
  classCode?: unknown;
  subjectName?: unknown;
  /** How many pupils wait for theirs, among those with grades. */
  toWrite?: unknown;
  withGrades?: unknown;
  periodName?: unknown;
}

export interface LateAndExits {
  /** False on a day without classes; the note may say why. */
  schoolDay?: unknown;
  note?: unknown;
  /** A `LateAndExitsCounters`. */
  counters?: unknown;
  /** A list of `LatePupil`. */
  late?: unknown;
  /** A list of `EarlyExit`. */
  exits?: unknown;
}

export interface LateAndExitsCounters {
  late?: unknown;
  lateStudents?: unknown;
  exits?: unknown;
  exitsUnauthorized?: unknown;
}

interface NamedPupil {
  lastName?: unknown;
  firstNames?: unknown;
  classCode?: unknown;
  time?: unknown;
}

export interface LatePupil extends NamedPupil {
  lateMinutes?: unknown;
  /** PORTAIL, or a roll call. */
  source?: unknown;
}

export interface EarlyExit extends NamedPupil {
  /** SANS_AUTORISATION, or any other. */
  kind?: unknown;
  gateTime?: unknown;
}

export interface Corrections {
  /** A `CopyCounts`, of all papers. */
  totals?: unknown;
  /** A list of `CorrectionAssignment`. */
  items?: unknown;
}

export interface CopyCounts {
  copies?: unknown;
  done?: unknown;
  pending?: unknown;
  toRevise?: unknown;
}

export const myTeaching = (api: ServerVerbs) => objectOf<Teaching>(api.get('/api/v1/me/teaching'));

export const myTimetable = (api: ServerVerbs, week: string) =>
  objectOf<TeacherTimetable>(api.get('/api/v1/me/timetable', { week }));

export const schoolYears = (api: ServerVerbs, schoolId: string) =>
  listOf<SchoolYear>(api.get(path`/api/v1/schools/${schoolId}/years`));

export const rollPrefill = (api: ServerVerbs, classId: string, date: string, slot: string) =>
  listOf<PrefilledPupil>(
    objectOf<{ students?: unknown }>(
      api.get('/api/v1/attendance/rolls/prefill', { classId, date, slot }),
    ).then((answer) => answer.students),
  );

export const myCorrections = (api: ServerVerbs) => objectOf<Corrections>(api.get('/api/v1/me/corrections'));

export const appreciationsToWrite = (api: ServerVerbs, schoolId: string) =>
  objectOf<AppreciationsToWrite>(api.get('/api/v1/me/appreciations-to-write', { schoolId }));

export const lateAndExits = (api: ServerVerbs, schoolId: string) =>
  objectOf<LateAndExits>(api.get('/api/v1/attendance/day/late-and-exits', { schoolId }));

export const freeRooms = (api: ServerVerbs, criteria: Record<string, string>) =>
  objectOf<FreeRooms>(api.get('/api/v1/timetable/free-rooms', criteria));

export const bookRoom = (
  api: ServerVerbs,
  schoolId: string,
  roomId: string,
  day: string,
  startsAt: string,
  endsAt: string,
  purpose: string,
) => objectOf(api.post('/api/v1/room-bookings', { schoolId, roomId, day, startsAt, endsAt, purpose }));
