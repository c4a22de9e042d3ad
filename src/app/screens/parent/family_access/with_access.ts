import { type JsonObject, objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';

/** The same answer of the school, with one section opened or closed to one person. */
export function withAccess(access: JsonObject, linkId: string, name: string, open: boolean): JsonObject {
  const inSection = (section: JsonObject) =>
    ds(section.section) === name ? { ...section, authorized: open } : section;
  const inPerson = (person: JsonObject) =>
    ds(person.linkId) === linkId ? { ...person, sections: objects(person.sections).map(inSection) } : person;
  const inChild = (child: JsonObject) => ({ ...child, others: objects(child.others).map(inPerson) });
  return { ...access, children: objects(access.children).map(inChild) };
}
