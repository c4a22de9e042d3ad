import type { DirectionSpace } from '../../../../core/rules/direction';
import type { IntentionsHome } from '../../../../core/server/endpoints/direction_home';
import { MissingPage } from '../../../kit/missing_page';
import type { OptionalRead } from '../../../kit/optional_read';
import type { AppState } from '../../../state/app_state';

interface IntentionsPageProps {
  app: AppState;
  direction: DirectionSpace;
  /** What the home has read already. */
  home: OptionalRead<IntentionsHome>;
}

export function IntentionsPage(_: IntentionsPageProps) {
  return <MissingPage name="Que voulez-vous faire ?" />;
}
