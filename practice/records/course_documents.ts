/*
 * Gives each class its folders of course documents, and lets a new version of a document be
 * published. foldersOf turns the given chapters into dated documents with identifiers, and
 * `folders` holds them for the school. publishVersion changes those same objects in place, so what
 * courseFolders returns afterwards shows the new version. fileOf makes the PDF of a document from
 * its current version.
 */
import { moment } from '../days';
import { establishment } from '../establishments';
import { pdf } from '../files';
import { memory } from '../frame';
import type { SchoolClass } from '../pupils';
import type { SchoolState } from '../state';
import { GIVEN, GIVEN_IN_A_FULL_YEAR, type GivenChapter, type GivenFolder } from './course_documents_given';

/** What a teacher publishes for a class. */
export interface CourseDocument {
  id: string;
  title: string;
  kindLabel: string;
  version: number;
  publishedAt: string;
  updatedAt?: string;
  changeNote?: string;
  pages: number;
  author: string;
  message?: string;
  allowDownload: boolean;
  /** Until a pupil has opened this version. */
  isNew: boolean;
  /** Listed still, but taken away. */
  lost: boolean;
}

interface Chapter extends Omit<GivenChapter, 'documents'> {
  documents: CourseDocument[];
}

/** All that a class has been given in one subject. */
interface Folder extends Omit<GivenFolder, 'chapters'> {
  id: string;
  classId: string;
  chapters: Chapter[];
}

function foldersOf(school: SchoolState, one: SchoolClass): Folder[] {
  const { id: classId, code } = one;
  const { fullYear } = establishment(one.establishment);
  // In a full year each class gets the same large set, whatever its code. Otherwise a class whose
  // code has no entry gets no folders.
  const given = fullYear ? GIVEN_IN_A_FULL_YEAR : (GIVEN[code] ?? []);
  return given.map(({ chapters, ...folder }, place) => {
    const id = `matiere-${classId}-${place + 1}`;
    // The defaults stand before the spread so that a given kind, version or page count replaces
    // them, while the id and author come after it. `updated` is compared with undefined because 0
    // is a real value, meaning today. The update is stamped ten minutes after the publication
    // hour, so a document with both at 0 days still reads as changed after it was published.
    const documentsOf = ({ documents }: GivenChapter, chapter: number) =>
      documents.map(
        ({ ago, updated, readOnly, isNew = false, lost = false, ...document }, rank): CourseDocument => ({
          kindLabel: 'Cours',
          version: 1,
          pages: 2,
          ...document,
          id: `document-${classId}-${place + 1}-${chapter + 1}-${rank + 1}`,
          author: folder.subject.teacher,
          publishedAt: moment(school.day(-ago), '00:10'),
          ...(updated !== undefined && { updatedAt: moment(school.day(-updated), '00:20') }),
          allowDownload: !readOnly,
          isNew,
          lost,
        }),
      );
    return {
      ...folder,
      id,
      classId,
      chapters: chapters.map((chapter, index) => ({ ...chapter, documents: documentsOf(chapter, index) })),
    };
  });
}

const folders = memory((school) => school.classes.flatMap((one) => foldersOf(school, one)));

export function courseFolders(school: SchoolState, studentId: string): Folder[] {
  const schoolClass = school.classOf(studentId);
  return folders(school).filter(({ classId }) => classId === schoolClass?.id);
}

export const documentsIn = ({ chapters }: Folder) => chapters.flatMap(({ documents }) => documents);

/** In every class that has the document. */
export function publishVersion(school: SchoolState, title: string, changeNote: string): void {
  // Found by title and not by id, since each class has its own copy with its own id. A title that
  // matches nothing changes nothing.
  for (const document of folders(school).flatMap(documentsIn)) {
    if (document.title !== title) continue;
    const updatedAt = school.now().toISOString();
    // Goes up from the version that this copy has: the announced sheet, given at 2, becomes 3 and
    // counts as new again.
    Object.assign(document, { version: document.version + 1, updatedAt, changeNote, isNew: true });
  }
}

/** Each page says which version it belongs to. */
export function fileOf({ title, version, pages, author }: CourseDocument) {
  const page = [author, `Version ${version}`];
  return pdf(
    title,
    Array.from({ length: pages }, () => page),
  );
}
