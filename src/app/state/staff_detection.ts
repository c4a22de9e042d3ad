import { type DirectionSpace, directionSpaceOf } from '../../core/rules/direction';
import type { LecturerRecord } from '../../core/server/endpoints/lecturer';
import type { Permission, Role, School, SignedInUser } from '../../core/server/endpoints/session';
import { object, objects, text } from '../../core/server/readers';
import type { AcademyStaff } from './device_facts';

/** What a member of staff is, beyond a teacher of a school: it chooses the home. */
export interface StaffRole {
  direction: DirectionSpace | null;
  staff: AcademyStaff | null;
}

/** The two reads that the answer may need. */
interface StaffReads {
  schools(): Promise<School[]>;
  /** The lecturer's record in a university: `teacher.category`. Null when the server refuses it. */
  lecturer(schoolId: string): Promise<LecturerRecord | null>;
}

/** Reads the role of the account described by `me`. A failed read is passed on: the question then stays open. */
export async function detectStaffRole(me: SignedInUser, reads: StaffReads): Promise<StaffRole> {
  const permissions = objects<Permission>(me.permissions);
  const service = permissions.find((entry) => entry.permission === 'academy.service.self');
  const validation = permissions.find((entry) => entry.permission === 'academy.grades.validate');
  const roles = objects<Role>(me.roles);
  if (!service && !validation && roles.length === 0) return { direction: null, staff: null };

  const schools = await reads.schools();
  const direction = directionSpaceOf(roles, schools);
  const school = schools.find((candidate) => isUniversityOf(candidate, service ?? validation));
  if (!school) return { direction, staff: null };

  const place = { schoolId: text(school.id), schoolName: text(school.shortName ?? school.name) };
  if (!service) return { direction, staff: { ...place, validate: true, responsable: true } };
  const record = await reads.lecturer(text(school.id));
  if (!record) return { direction, staff: null };
  const category = text(object<{ category?: unknown }>(record.teacher).category);
  return {
    direction,
    staff: { ...place, category: category || null, ...(validation && { validate: true }) },
  };
}

function isUniversityOf(school: School, entry: Permission | undefined): boolean {
  if (school.edition !== 'ACADEMY' || !entry) return false;
  return entry.schools === 'ALL' || (Array.isArray(entry.schools) && entry.schools.includes(text(school.id)));
}
