import { memory } from '../frame';
import type { Person } from '../people';
import type { SchoolState } from '../state';

/** What the school lets a family see of a child. */
export type Right = 'notes' | 'presences' | 'finances' | 'messages';

export type Rights = Record<Right, boolean>;

export const EVERY_RIGHT: Rights = { notes: true, presences: true, finances: true, messages: true };

/** What the guardians have opened to the other persons attached to their children, by person and child. */
const opened = memory(() => new Map<string, Rights>());

/** At first a relative only sees whether the child is at school. */
export function openedTo(school: SchoolState, relative: Person, studentId: string): Rights {
  const key = `${relative.id} ${studentId}`;
  const rights = opened(school).get(key) ?? {
    notes: false,
    presences: true,
    finances: false,
    messages: false,
  };
  opened(school).set(key, rights);
  return rights;
}
