import { object, text, textOrNull } from '../server/readers';

/** A child of the family, as the answers of the school describe one: no member is certain. */
export interface Child {
  studentId?: unknown;
  firstNames?: unknown;
  lastName?: unknown;
  /** Both names at once, in the answers that don't tell them apart. */
  name?: unknown;
  sex?: unknown;
  className?: unknown;
  seriesCode?: unknown;
  classCode?: unknown;
  rights?: unknown;
  /** The school day, in the answers about attendance. */
  today?: unknown;
}

/** KOUASSI Yao Emmanuel */
export function kidLabel({ firstNames, lastName }: Child): string {
  return `${text(lastName).toUpperCase()} ${text(firstNames)}`.trim();
}

/** Yao Emmanuel KOUASSI */
export function childName({ firstNames, lastName, name }: Child): string {
  return `${text(firstNames)} ${(textOrNull(lastName) ?? text(name)).toUpperCase()}`.trim();
}

/**
 * The children for whom the establishment opens something to this family: "presences", "notes", "messages"… What it
 * says nothing about is open.
 */
export function withRight<T extends Child>(children: readonly T[], right: string): T[] {
  return children.filter(({ rights }) => (object(rights)[right] ?? true) === true);
}
