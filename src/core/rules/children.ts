import { object, text, textOrNull } from '../server/readers';
import { plainLetters } from './letters';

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

/** The chosen child or, where none of them is chosen, the first one. */
export function chosenAmong<T extends Child>(children: readonly T[], studentId: unknown): T | undefined {
  return children.find((child) => child.studentId === studentId) ?? children[0];
}

/** KOUASSI Yao Emmanuel */
export function kidLabel({ firstNames, lastName }: Child): string {
  return `${text(lastName).toUpperCase()} ${text(firstNames)}`.trim();
}

/** Yao Emmanuel KOUASSI */
export function childName({ firstNames, lastName, name }: Child): string {
  return `${text(firstNames)} ${(textOrNull(lastName) ?? text(name)).toUpperCase()}`.trim();
}

/** Whether a document that bears this name is about the child: each word of the child's names must stand in it. */
export function isNamed(child: Child, name: unknown): boolean {
  const written = wordsOf(name);
  return namesOf(child).every((word) => {
    const place = written.indexOf(word);
    // A last name may be somebody else's first name: each word counts once.
    return place >= 0 && written.splice(place, 1).length > 0;
  });
}

/** The words of a child's names. Where no last name is told, the first names may be told twice. */
export function namesOf({ firstNames, lastName, name }: Child): string[] {
  const words = [...wordsOf(firstNames), ...wordsOf(lastName ?? name)];
  return textOrNull(lastName) === null ? [...new Set(words)] : words;
}

/** "Jean-Paul" is one; an apostrophe has two ways of being written, and many schools leave accents out. */
const wordsOf = (name: unknown): string[] => plainLetters(text(name)).match(/[\p{L}\p{N}-]+/gu) ?? [];

/**
 * The children for whom the establishment opens something to this family: "presences", "notes", "messages"… What it
 * says nothing about is open.
 */
export function withRight<T extends Child>(children: readonly T[], right: string): T[] {
  return children.filter(({ rights }) => (object(rights)[right] ?? true) === true);
}
