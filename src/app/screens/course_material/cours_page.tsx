/*
 * Decides what the tab of courses shows: the list, a failure or a wait. It creates the copies kept
 * on the device and hands them to the loading hook and, within the space, to the list below.
 * Pulling down loads again.
 */
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import { useState } from 'react';
import { ApiException } from '../../../core/server/api_exception';
import { LoadFailure } from '../../exchange/load_failure';
import { PullToRefresh } from '../../exchange/pull_to_refresh';
import { Scroll } from '../../kit/layout';
import { EmptyState, Waiting } from '../../kit/notices';
import type { AppState } from '../../state/app_state';
import { CourseCopies } from './course_copies';
import { CourseList } from './course_list';
import { useCourses } from './use_courses';

interface CoursPageProps {
  app: AppState;
  /** Opened by a university student. */
  academy: boolean;
}

/** The documents that teachers publish. Those that were opened once stay readable without network. */
export function CoursPage({ app, academy }: CoursPageProps) {
  // Made once for the life of the page. A new object at each render would read the store again and
  // leave the watchers on the old one.
  const [copies] = useState(() => new CourseCopies(app));
  const { courses, offline, failure, load, retry } = useCourses(app, copies, academy);
  // Courses come before a failure: as long as there is a list, it is shown.
  if (courses) {
    return (
      <PullToRefresh onRefresh={load}>
        <Scroll>
          <CourseList space={{ app, copies, academy }} courses={courses} offline={offline} />
        </Scroll>
      </PullToRefresh>
    );
  }
  return failure ? <Failure failure={failure} onRetry={retry} /> : <Waiting />;
}

function Failure({ failure, onRetry }: { failure: unknown; onRetry: () => void }) {
  // A school that has closed its courses is no breakdown, so this case gets a plain notice without
  // a button to retry.
  if (failure instanceof ApiException && failure.code === 'COURS_DESACTIVE') {
    return (
      <EmptyState
        icon={MenuBook}
        title="Mes cours"
        text="Les documents de cours ne sont pas ouverts par votre établissement pour le moment."
      />
    );
  }
  return <LoadFailure title="Mes cours" failure={failure} onRetry={onRetry} />;
}
