/*
 * Serves a pupil's course documents: the folders with their chapters, the details of one document,
 * and its file. Each route goes through `mine`, which refuses a pupil without a class and takes
 * the folders of that pupil, so a document is looked for only there. Asking for the details
 * records the version in `opened`, and the list then stops showing it as new; fetching the file
 * records nothing.
 */
import { establishment, isUniversity } from '../establishments';
import { type Asked, file, paths, personal, refuse } from '../frame';
import { type CourseDocument, courseFolders, documentsIn, fileOf } from '../records/course_documents';
import { ANNOUNCED } from '../records/course_documents_given';
import { myself } from './myself';

/** The versions that each person has opened. */
const opened = personal(() => new Set<string>());

/**
 * The version is part of the key, so having opened `d 1` does not count for `d 2`.
 */
const versionOf = ({ id, version }: CourseDocument) => `${id} ${version}`;

function mine(c: Asked) {
  const { studentId, classCode } = myself(c);
  if (!classCode) {
    refuse(403, 'COURS_DESACTIVE', 'Les documents de cours ne sont pas ouverts par votre établissement.');
  }
  return { classCode, folders: courseFolders(c.var.school, studentId) };
}

function demandDocument(c: Asked): CourseDocument {
  const all = mine(c).folders.flatMap(documentsIn);
  // A lost document gets the same 404 as an identifier that does not exist.
  const found = all.find(({ id, lost }) => id === c.req.param('id') && !lost);
  if (!found) refuse(404, 'NOT_FOUND', 'Ce document n’existe plus.');
  return found;
}

/** In one establishment it leads to a document that was taken away. */
function bannerOf({ folders }: ReturnType<typeof mine>, place: string) {
  // The banner depends on an exact title: without such a document in the pupil's folders there is
  // none.
  const announced = folders.flatMap(documentsIn).find(({ title }) => title === ANNOUNCED);
  if (!announced) return null;
  return {
    title: 'Devoir de mathématiques la semaine prochaine',
    text: 'La fiche de révision est prête.',
    documentId: place === 'savanes' ? 'document-retire' : announced.id,
  };
}

export const courseDocuments = paths();

courseDocuments.get('/me/cours', (c) => {
  const place = establishment(c.var.session.person.establishment);
  const shown = mine(c);
  const { classCode, folders } = shown;
  // Only universities use the two parts: `L1 Droit privé` gives level `L1` and programme `Droit
  // privé`. Schools show the code whole.
  const [level, ...programme] = classCode.split(' ');
  const seen = opened(c);
  const isNew = (document: CourseDocument) => document.isNew && !seen.has(versionOf(document));
  return c.json({
    current: true,
    banner: bannerOf(shown, place.code),
    ...(folders.length === 0 && { message: 'Les premiers documents paraîtront la semaine prochaine.' }),
    ...(isUniversity(place)
      ? { levelLabel: level, programName: programme.join(' ') }
      : { className: classCode }),
    groups: folders.map((folder) => {
      const { id, code, subject, chapters } = folder;
      // `lastAddedAt` below sorts the dates as text, which follows time only while they share one
      // ISO form. An empty folder gives null, since JSON would drop an undefined member.
      const documents = documentsIn(folder);
      return {
        id,
        title: subject.subjectName,
        ...(code && { code }),
        teachers: [subject.teacher],
        documents: documents.length,
        newCount: documents.filter(isNew).length,
        lastAddedAt:
          documents
            .map(({ publishedAt }) => publishedAt)
            .sort()
            .at(-1) ?? null,
        chapters: chapters.map((chapter) => ({
          ...chapter,
          documents: chapter.documents.map((document) => {
            // Named one by one so that the other fields stay out of the list, and so that `isNew`
            // tells what this person has yet to open instead of the document's own mark.
            const { id, title, version, updatedAt, publishedAt, kindLabel } = document;
            return { id, title, version, updatedAt, publishedAt, kindLabel, isNew: isNew(document) };
          }),
        })),
      };
    }),
  });
});

courseDocuments.get('/me/cours/documents/:id', (c) => {
  const document = demandDocument(c);
  opened(c).add(versionOf(document));
  const { id, title, version, updatedAt, changeNote, pages, author, message, allowDownload } = document;
  // Measured on the same file that the next route sends.
  const size = fileOf(document).length;
  return c.json({ id, title, version, updatedAt, changeNote, pages, size, author, message, allowDownload });
});

courseDocuments.get('/me/cours/documents/:id/file', (c) => {
  const document = demandDocument(c);
  // Where downloading is disabled, `mode=view` still gets the file; any other mode, or none, is
  // refused.
  if (!document.allowDownload && c.req.query('mode') !== 'view') {
    refuse(403, 'DOWNLOAD_DISABLED', 'Le professeur a désactivé le téléchargement.');
  }
  return file(fileOf(document), `${document.title}.pdf`, 'application/pdf');
});
