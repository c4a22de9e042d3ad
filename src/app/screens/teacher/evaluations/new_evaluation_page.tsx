/*
 * Loads the teacher's courses and periods, then shows the form for a new evaluation, or a notice
 * while there is no data or no course.
 */
import { NotYet } from '../../../exchange/not_yet';
import { useAnswer } from '../../../exchange/use_answer';
import { CenteredList } from '../../../kit/layout';
import { PageFrame } from '../../../kit/page_frame';
import type { AppState } from '../../../state/app_state';
import { NoCourse } from '../no_course/no_course';
import { readCourses } from './evaluation_plan';
import { PlanForm } from './plan_form';

/** Plans an evaluation; closes with the list of what was planned. */
export function NewEvaluationPage({ app }: { app: AppState }) {
  const { data, failure, retry } = useAnswer(app, 'cours', readCourses);
  // The order of the cases matters: PlanForm takes the first course as its default, so an empty
  // list must be caught before it is drawn.
  return (
    <PageFrame title="Nouvelle évaluation">
      {!data ? (
        <NotYet title="Cours indisponibles" failure={failure} onRetry={retry} />
      ) : data.courses.length === 0 ? (
        <NoCourse app={app} text="Les évaluations se créent pour les cours de vos affectations validées." />
      ) : (
        <CenteredList maxWidth={560}>
          <PlanForm app={app} {...data} />
        </CenteredList>
      )}
    </PageFrame>
  );
}
