import type { CvChoice, CvContent, CvDocument, CvEntry } from '../../../../../core/server/endpoints/careers';
import { isObject, numberOrNull, object, objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { type EntrySection, entrySections } from './cv_sections';

/** Short names, added one at a time. */
export type NameSection = 'skills' | 'interests';
type ListSection = EntrySection | NameSection | 'languages';

/**
 * What the student changes, until it is saved. Nothing in it is changed in place, so what this application doesn't know
 * of the content goes back to the school as it came.
 */
export interface CvDraft {
  title: string;
  template: string;
  color: string;
  showResults: boolean;
  content: CvContent;
  /** What stands in the fields that add a name. */
  typed: Readonly<Partial<Record<NameSection, string>>>;
}

export const asWritten = ({ title, template, color, showResults, content }: CvDocument): CvDraft => ({
  title: ds(title),
  template: ds(template, 'CLASSIQUE'),
  color: ds(color, 'ARDOISE'),
  showResults: showResults === true,
  content,
  typed: {},
});

/** What a save sends. */
export const savedAs = ({ typed: _, ...draft }: CvDraft, { rowVersion }: CvDocument) => ({
  ...draft,
  title: draft.title.trim(),
  rowVersion,
});

/**
 * Whether both read the same once saved: the school may arrange the members its own way, and cut blanks around texts. A
 * name that is typed and not added yet counts, as a save adds it; what was emptied is as good as never written.
 */
export const readsAlike = (one: CvDraft, other: CvDraft): boolean =>
  JSON.stringify(one, plain) === JSON.stringify(other, plain);

function plain(_: string, part: unknown): unknown {
  if (typeof part === 'string') return part.trim() || undefined;
  if (!isObject(part)) return part ?? undefined;
  return Object.fromEntries(Object.entries(part).sort(([a], [b]) => (a < b ? -1 : 1)));
}

/** How many entries a section may have. */
export function mostIn({ limits }: Pick<CvDocument, 'limits'>, section: ListSection): number {
  if (section === 'languages') return 8;
  const most = numberOrNull(object(limits)[section]);
  return most === null ? (section in entrySections ? 10 : 12) : Math.trunc(most);
}

let lastId = 0;

/** Names what is added here: m, then microseconds. The clock counts none, so two in a row are kept apart. */
export function newEntryId(): string {
  lastId = Math.max(lastId + 1, Date.now() * 1000);
  return `m${lastId.toString(36)}`;
}

export function newEntry(section: EntrySection): CvEntry {
  const fields = entrySections[section].fields.map(({ key }) => [key, '']);
  const kind = section === 'experiences' && { kind: 'STAGE' };
  return { id: newEntryId(), ...Object.fromEntries(fields), ...kind };
}

/** Adds the name that is typed, unless the section is full: it then stays typed. */
export function withTyped(draft: CvDraft, section: NameSection, most: number): CvDraft {
  const name = (draft.typed[section] ?? '').trim();
  const names = objects<CvEntry>(draft.content[section]);
  if (name === '' || names.length >= most) return draft;
  return {
    ...draft,
    content: { ...draft.content, [section]: [...names, { id: newEntryId(), name }] },
    typed: { ...draft.typed, [section]: '' },
  };
}

/** What a list of the document lets choose: codes and their labels. */
export type Choices = readonly (readonly [code: string, label: string])[];

export const choicesIn = (choices: unknown): Choices =>
  objects<CvChoice>(choices).map(({ code, label }) => [ds(code), ds(label)]);

export const movedUp = <T>(list: readonly T[], place: number): T[] =>
  list.with(place - 1, list[place]!).with(place, list[place - 1]!);
