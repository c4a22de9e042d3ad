/*
 * Shows one subject as a page: its head, its teachers, then a card of documents for each chapter.
 * The group comes in as a prop and nothing is fetched here; the space is passed down so that the
 * rows can watch the copies and open documents.
 */
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import { styled } from '@mui/material/styles';
import type { CourseChapter, CourseGroup } from '../../../core/server/endpoints/pupil';
import { objects, text } from '../../../core/server/readers';
import { Scroll } from '../../kit/layout';
import { EmptyState } from '../../kit/notices';
import { PageFrame } from '../../kit/page_frame';
import { PK } from '../../theme/palette';
import { ChapterDocuments, ChapterTitle } from './chapter_documents';
import type { CourseSpace } from './course_copies';
import { CourseCard, CourseHead } from './course_parts';
import { chapterLabel, teacherNames } from './courses';

/** Every document of a subject, chapter by chapter. */
export function CoursGroupPage({ space, group }: { space: CourseSpace; group: CourseGroup }) {
  // Picks the wording: the code of the subject shows above the title only for a university, and
  // chapter 3 reads "Chapitre 3" there but "Leçon 3" in a school.
  const { academy } = space;
  const title = text(group.title);
  // Empty when no teacher has a name, and the paragraph is then left out.
  const teachers = teacherNames(group);
  const chapters = objects<CourseChapter>(group.chapters);
  return (
    <PageFrame title={title}>
      <Scroll>
        <CourseHead kicker={academy ? text(group.code) : ''} title={title} />
        {teachers && <Teachers>{teachers}</Teachers>}
        {chapters.length === 0 && <EmptyState icon={MenuBook} title="Aucun document pour le moment" />}
        {chapters.map((chapter, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a chapter has no other identity than its place
          <section key={index}>
            <ChapterTitle>{chapterLabel(chapter, academy)}</ChapterTitle>
            <CourseCard>
              <ChapterDocuments space={space} group={group} chapter={chapter} />
            </CourseCard>
          </section>
        ))}
      </Scroll>
    </PageFrame>
  );
}

const Teachers = styled('p')({ margin: '0 0 12px', color: PK.muted, fontSize: 14.5 });
