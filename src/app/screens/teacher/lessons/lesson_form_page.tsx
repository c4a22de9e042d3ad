/*
 * Loads the courses that the teacher may write for, then shows the form. Until they are there, a
 * waiting or failure notice with a retry takes its place.
 */
import { lessonCourses } from '../../../../core/server/endpoints/lesson_log';
import { NotYet } from '../../../exchange/not_yet';
import { useAnswer } from '../../../exchange/use_answer';
import { CenteredList } from '../../../kit/layout';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { NoCourse } from '../no_course/no_course';
import { LessonForm } from './lesson_form';
import { lessonWords } from './lesson_words';

/** Writes down a lesson; closes with the list of what was written. */
export function LessonFormPage({ app }: { app: AppState }) {
  const { data: courses, failure, retry } = useAnswer(app, 'cours', lessonCourses);
  const words = lessonWords(app.teacherEdition);
  // The order matters: `courses` has no length before it is loaded, and the form needs at least
  // one course, so an empty list is turned away with an explanation first.
  return (
    <PageFrame title="Nouvelle séance">
      {!courses ? (
        <NotYet title={words.unavailable} failure={failure} onRetry={retry} />
      ) : courses.length === 0 ? (
        <NoCourse app={app} text={words.noCourse} />
      ) : (
        <CenteredList maxWidth={560}>
          <LessonForm app={app} courses={courses} />
        </CenteredList>
      )}
    </PageFrame>
  );
}
