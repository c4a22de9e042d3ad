import { onAccountChange } from '../../account_caches';
import { ds } from '../../format/texts';

const EVERY_CHILD = '';

/** When something of what waits for a family was last done, by child. */
const times = new Map<string, number>();

onAccountChange(() => times.clear());

/** What waits for this child is read anew when it next shows; for every child where the school names none. */
export const todoDone = (studentId?: unknown): void => void times.set(ds(studentId, EVERY_CHILD), Date.now());

export const todoDoneAt = (studentId: string): number =>
  Math.max(times.get(studentId) ?? 0, times.get(EVERY_CHILD) ?? 0);
