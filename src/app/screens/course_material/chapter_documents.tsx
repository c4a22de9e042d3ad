/*
 * Turns the documents of one chapter into tappable rows, and gives the heading that callers put
 * above them. A row is marked as kept when the index of the copies holds its identifier. A tap
 * hands on the document together with its group and chapter.
 */
import { styled } from '@mui/material/styles';
import type { CourseChapter, CourseDocument, CourseGroup } from '../../../core/server/endpoints/pupil';
import { objects } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { PK } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import type { CourseSpace } from './course_copies';
import { DocumentRow } from './document_row';
import { useOpenDocument } from './use_open_document';

interface ChapterDocumentsProps {
  space: CourseSpace;
  group: CourseGroup;
  chapter: CourseChapter;
}

/** A row for each document of a chapter. */
export function ChapterDocuments({ space, group, chapter }: ChapterDocumentsProps) {
  // CourseCopies puts a new map here after each reading of its index and then notifies, so the
  // marks follow copies that come or go.
  const kept = useObservable(space.copies).all;
  const openDocument = useOpenDocument(space);
  return objects<CourseDocument>(chapter.documents).map((document) => (
    <DocumentRow
      key={ds(document.id)}
      document={document}
      kept={kept.has(ds(document.id))}
      onTap={() => openDocument({ document, group, chapter })}
    />
  ));
}

export const ChapterTitle = styled('h3')({
  margin: '0 0 8px',
  color: PK.ink,
  fontSize: 15.5,
  fontWeight: 700,
});
