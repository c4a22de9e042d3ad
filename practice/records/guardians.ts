import { localId, type Pupil } from '../pupils';
import type { SchoolState } from '../state';

/** Who answers for a pupil. */
export interface Guardian {
  id: string;
  name: string;
  /** Reads messages: has an account, and has activated it. */
  canWrite: boolean;
}

const WITHOUT_GUARDIAN = 'el-9';

/** Those who have an account; the other pupils have one whom the school reaches by telephone. */
export function guardiansOf(school: SchoolState, { id, lastName }: Pupil): Guardian[] {
  if (localId(id) === WITHOUT_GUARDIAN) return [];
  const known = school.people.filter(({ children, relative }) => children.includes(id) && !relative);
  if (known.length === 0) return [{ id: `famille-${id}`, name: `Mme ${lastName}`, canWrite: false }];
  return known.map((person) => ({ id: person.id, name: person.name, canWrite: !person.signIn.activation }));
}
