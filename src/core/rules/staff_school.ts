import type { ServerVerbs } from '../server/api';
import { me, type Permission, schools } from '../server/endpoints/session';
import type { TaughtCourse, Teaching } from '../server/endpoints/teacher';
import { list, objects, textOrNull } from '../server/readers';

/** The school where a member of the staff works: of a course, else of a right, else the first of the establishment. */
export async function staffSchool(api: ServerVerbs, teaching: Teaching | null): Promise<string | null> {
  const taughtIn = objects<TaughtCourse>(teaching?.courses).map(({ schoolId }) => textOrNull(schoolId));
  const course = taughtIn.find((id) => id !== null);
  if (course) return course;
  const rights = objects<Permission>((await me(api)).permissions);
  const named = rights.flatMap((right) => list(right.schools))[0];
  return textOrNull(named ?? (await schools(api))[0]?.id);
}
