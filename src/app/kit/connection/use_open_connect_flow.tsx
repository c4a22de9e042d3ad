import { useDestinations } from '../../destinations';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';

/** Lets a person connect the device to another establishment; ends when they come back to this page. */
export function useOpenConnectFlow(app: AppState): () => Promise<void> {
  const navigator = useNavigator();
  const { FirstRunFlow } = useDestinations();
  return () => navigator.push(<FirstRunFlow app={app} fromInside />);
}
