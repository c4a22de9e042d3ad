import { isoDay } from '../../../core/rules/days';
import type {
  CourseBanner,
  CourseChapter,
  CourseDocument,
  CourseGroup,
  Courses,
} from '../../../core/server/endpoints/pupil';
import { count, list, objects, text } from '../../../core/server/readers';
import { schoolClock } from '../../../core/server/school_clock';
import { dateFr, readIso } from '../../format/dates';
import { ds, joined, plural } from '../../format/texts';

/** One document, and where it stands in the list. */
export interface PlacedDocument {
  document: CourseDocument;
  group: CourseGroup;
  chapter: CourseChapter;
}

/** A whole number, which schools also write as a text; 0 for anything else. */
export function wholeNumber(value: unknown): number {
  const written = typeof value === 'string' && /^[+-]?\d+$/.test(value.trim());
  return count(Math.trunc(written ? Number(value) : count(value)));
}

export function placedDocuments(courses: Courses): PlacedDocument[] {
  return objects<CourseGroup>(courses.groups).flatMap((group) =>
    objects<CourseChapter>(group.chapters).flatMap((chapter) =>
      objects<CourseDocument>(chapter.documents).map((document) => ({ document, group, chapter })),
    ),
  );
}

/** Leçon 3 · Les fractions */
export function chapterLabel({ no, title }: CourseChapter, academy: boolean): string {
  return joined(ds(no) && `${academy ? 'Chapitre' : 'Leçon'} ${ds(no)}`, text(title));
}

/** Whose courses these are: a class, or a level and its programme. */
export function coursesKicker(courses: Courses, academy: boolean): string {
  if (academy) return [text(courses.levelLabel), text(courses.programName)].filter(Boolean).join(' ');
  const name = text(courses.className);
  return name === '' || name.toLowerCase().startsWith('classe') ? name : `Classe de ${name}`;
}

export const teacherNames = ({ teachers }: CourseGroup): string =>
  list(teachers)
    .map((name) => ds(name))
    .filter(Boolean)
    .join(', ');

/** M. Koné · 3 documents */
export function groupFacts(group: CourseGroup): string {
  const documents = wholeNumber(group.documents);
  return joined(teacherNames(group), `${documents} document${plural(documents)}`);
}

/** The subject of a school with the latest new documents. */
export function featuredGroup(courses: Courses, academy: boolean): CourseGroup | null {
  const renewed = objects<CourseGroup>(courses.groups).filter(({ newCount }) => wholeNumber(newCount) > 0);
  const [first = null, ...others] = academy ? [] : renewed;
  return others.reduce(
    (latest, group) => (text(group.lastAddedAt) > text(latest?.lastAddedAt) ? group : latest),
    first,
  );
}

/** Only the chapters that hold something new, but those whole. */
export const renewedChapters = ({ chapters }: CourseGroup): CourseChapter[] =>
  objects<CourseChapter>(chapters).filter(({ documents }) =>
    objects<CourseDocument>(documents).some(({ isNew }) => isNew === true),
  );

/** What the announcement leads to, if it is still in the list. */
export function bannerTarget({ documentId }: CourseBanner, courses: Courses): PlacedDocument | undefined {
  const id = ds(documentId);
  return id ? placedDocuments(courses).findLast(({ document }) => ds(document.id) === id) : undefined;
}

/** Cours · mis à jour le 05/03/2025 */
export function documentFacts({ kindLabel, updatedAt, publishedAt }: CourseDocument): string {
  const updated = text(updatedAt);
  return joined(
    text(kindLabel),
    updated ? `mis à jour le ${dateFr(updated)}` : publishedDay(text(publishedAt)),
  );
}

function publishedDay(instant: string): string {
  const time = readIso(instant);
  return time && isoDay(time) === isoDay(schoolClock.now()) ? 'aujourd’hui' : dateFr(instant);
}
