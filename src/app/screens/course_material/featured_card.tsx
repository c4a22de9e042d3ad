import { Fragment } from 'react';
import type { CourseGroup } from '../../../core/server/endpoints/pupil';
import { ChapterDocuments, ChapterTitle } from './chapter_documents';
import type { CourseSpace } from './course_copies';
import { CourseCard } from './course_parts';
import { chapterLabel, renewedChapters } from './courses';
import { GroupRow } from './group_row';

interface FeaturedCardProps {
  space: CourseSpace;
  group: CourseGroup;
  /** In the whole list. */
  place: number;
  onTap: () => void;
}

/** A subject with the chapters in which there is something new. */
export function FeaturedCard({ space, group, place, onTap }: FeaturedCardProps) {
  return (
    <CourseCard>
      <GroupRow header group={group} place={place} onTap={onTap} />
      {renewedChapters(group).map((chapter, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a chapter has no other identity than its place
        <Fragment key={index}>
          <ChapterTitle sx={{ m: 0, p: '14px 14px 8px' }}>
            {chapterLabel(chapter, space.academy)}
          </ChapterTitle>
          <ChapterDocuments space={space} group={group} chapter={chapter} />
        </Fragment>
      ))}
    </CourseCard>
  );
}
