/*
 * Reads and rewrites one section's state inside the nested answer about family access: children,
 * then persons, then sections. One function builds the answer as it looks after a change, the
 * other tells whether a given answer already shows it, so both must match links and sections
 * alike.
 */
import type {
  ChildAccess,
  FamilyAccess,
  PersonAccess,
  SectionAccess,
} from '../../../../core/server/endpoints/family_access';
import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** The same answer of the school, with one section opened or closed to one person. */
export function withAccess(access: FamilyAccess, linkId: string, name: string, open: boolean): FamilyAccess {
  const inSection = (section: SectionAccess) =>
    ds(section.section) === name ? { ...section, authorized: open } : section;
  // Persons with another link keep their very object; only the matching one is copied.
  const inPerson = (person: PersonAccess) =>
    ds(person.linkId) === linkId
      ? { ...person, sections: objects<SectionAccess>(person.sections).map(inSection) }
      : person;
  const inChild = (child: ChildAccess) => ({
    ...child,
    others: objects<PersonAccess>(child.others).map(inPerson),
  });
  // New objects along the path leave the `access` passed in untouched.
  return { ...access, children: objects<ChildAccess>(access.children).map(inChild) };
}

/** Whether a person may see this section of a child's data. */
export function isOpen(access: FamilyAccess, linkId: string, name: string): boolean {
  const people = objects<ChildAccess>(access.children).flatMap(({ others }) => objects<PersonAccess>(others));
  const person = people.find((one) => ds(one.linkId) === linkId);
  const sections = objects<SectionAccess>(person?.sections);
  // Only an exact `true` counts as open; an unlisted section is closed.
  return sections.some(({ section, authorized }) => ds(section) === name && authorized === true);
}
