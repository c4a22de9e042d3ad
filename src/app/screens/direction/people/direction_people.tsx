import type { DirectionSpace } from '../../../../core/rules/direction';
import { MissingPage } from '../../../kit/missing_page';
import type { AppState } from '../../../state/app_state';

interface DirectionPeopleProps {
  app: AppState;
  direction: DirectionSpace;
}

export function DirectionPeople(_: DirectionPeopleProps) {
  return <MissingPage name="Élèves" />;
}
