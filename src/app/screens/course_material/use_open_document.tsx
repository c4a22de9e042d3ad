/*
 * Gives back a function that pushes the reader page for a document, with its subject and chapter
 * already turned into labels.
 */
import { text } from '../../../core/server/readers';
import { useNavigator } from '../../navigation/navigator';
import type { CourseSpace } from './course_copies';
import { chapterLabel, type PlacedDocument } from './courses';
import { CoursReader } from './reader/cours_reader';

export function useOpenDocument(space: CourseSpace): (placed: PlacedDocument) => void {
  const navigator = useNavigator();
  return ({ document, group, chapter }) => {
    // renewCopies builds the same pair, so a renewed copy keeps its place.
    const place = { subject: text(group.title), chapter: chapterLabel(chapter, space.academy) };
    void navigator.push(<CoursReader space={space} document={document} {...place} />);
  };
}
