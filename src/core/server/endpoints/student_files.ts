import type { BrindeloApi, ServerVerbs } from '../api';
import { objectOf, path } from './request';

export interface PupilFile {
  lastName?: unknown;
  firstNames?: unknown;
  sex?: unknown;
  birthDate?: unknown;
  /** "INSCRIT", or one of five more. */
  status?: unknown;
  matricule?: unknown;
  /** A list of `Enrollment`. */
  enrollments?: unknown;
  /** A list of `FiledGuardian`. */
  guardians?: unknown;
}

export interface Enrollment {
  /** "ACTIVE" for the class of today. */
  status?: unknown;
  classCode?: unknown;
  year?: unknown;
  startsOn?: unknown;
}

export interface FiledGuardian {
  lastName?: unknown;
  firstNames?: unknown;
  relationship?: unknown;
  isPayer?: unknown;
  phone?: unknown;
}

export interface StudentsFound {
  /** A list of `StudentRow`. */
  rows?: unknown;
}

export interface StudentRow {
  /** Missing before the first registration is validated. */
  studentId?: unknown;
  id?: unknown;
  name?: unknown;
  programName?: unknown;
  level?: unknown;
  matricule?: unknown;
  transferred?: unknown;
}

export interface StudentFile {
  /** `lastName`, `firstNames`, `sex`, `status`, `matricule` and `birthDate`. */
  student?: unknown;
  /** With a `phone`. */
  profile?: unknown;
  /** A list of `AdministrativeRegistration`. */
  registrations?: unknown;
  /** A list of `yearId`, `semester`, `credits` and `statusLabel`. */
  pedRegistrations?: unknown;
  /** Its `links`: a list of `name` and `isPayer`. */
  guarantor?: unknown;
  /** A `StudentCard`. */
  badge?: unknown;
  canPrintCard?: unknown;
}

export interface AdministrativeRegistration {
  /** "VALIDEE", "ANNULEE", or another. */
  status?: unknown;
  yearId?: unknown;
  level?: unknown;
  levelLabel?: unknown;
  programName?: unknown;
  validatedAt?: unknown;
}

export interface StudentCard {
  id?: unknown;
  number?: unknown;
  /** "DESACTIVE", "PERDU", "REMPLACE", or another for one in use. */
  status?: unknown;
}

export interface OutgoingTransfer {
  /** A `Transfer`. */
  transfer?: unknown;
}

export interface Transfer {
  effectiveOn?: unknown;
  destination?: unknown;
  destinationCity?: unknown;
  destinationCountry?: unknown;
  reason?: unknown;
  decidedAt?: unknown;
  decidedBy?: unknown;
  /** What was still owed. */
  remainingAtDecision?: unknown;
  /** A list of `number` and `status`. */
  attestations?: unknown;
}

export const academyStudents = (api: ServerVerbs, schoolId: string, yearId: string, q: string) =>
  objectOf<StudentsFound>(api.get('/api/v1/academy/students', { schoolId, yearId, q, limit: '20' }));

export const student = (api: ServerVerbs, studentId: string) =>
  objectOf<PupilFile>(api.get(path`/api/v1/students/${studentId}`));

export const academyStudent = (api: ServerVerbs, studentId: string) =>
  objectOf<StudentFile>(api.get(path`/api/v1/academy/students/${studentId}`));

export const outgoingTransfer = (api: ServerVerbs, studentId: string) =>
  objectOf<OutgoingTransfer>(api.get(path`/api/v1/academy/students/${studentId}/outgoing-transfer`));

/** The card to print, and the batch to confirm once it is printed. */
export const printStudentCard = async (api: Pick<BrindeloApi, 'postFile'>, badgeId: string) => {
  const { file, headers } = await api.postFile({ badgeIds: [badgeId], layout: 'SINGLE', verso: true });
  return { file, batchId: headers['x-print-batch-id'] ?? null };
};

export const confirmBadgePrint = (api: ServerVerbs, batchId: string) =>
  objectOf(api.post(path`/api/v1/badge-prints/${batchId}/confirm`));
