import type { DirectionSpace } from '../../../../core/rules/direction';
import { DPage } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { DirectionPeople } from './direction_people';

/** The search of a university's students, opened from its home. */
export function StudentsPage(props: { app: AppState; direction: DirectionSpace }) {
  return (
    <DPage title="Étudiants">
      <DirectionPeople {...props} />
    </DPage>
  );
}
