import { isoDay } from '../../../core/rules/days';
import { Online } from '../../exchange/load_frame';
import type { AppState } from '../../state/app_state';
import { useNow } from '../../use_now';
import { loadDay } from './day/load_day';
import { StudentHomeView } from './day/student_home_view';
import type { PupilSection } from './sections';

interface StudentAccueilProps {
  app: AppState;
  open: (section: PupilSection) => void;
}

/** The first section of a pupil's home. It follows the hour, and reads again on another day. */
export function StudentAccueil({ app, open }: StudentAccueilProps) {
  const now = useNow();
  const today = isoDay(now);
  return (
    <Online app={app} title="Accueil" choice={today} load={(api) => loadDay(api, today)}>
      {(answers) => <StudentHomeView {...answers} app={app} now={now} open={open} />}
    </Online>
  );
}
