/*
 * Carries a change of profile from the tap to its effect: it reads the sessions, opens the sheet,
 * waits for the choice and acts on it. `shown()` is asked again after each of the two waits,
 * because the component may have gone meanwhile.
 */
import { useDestinations } from '../../destinations';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { useShown } from '../../use_shown';
import { profileSessions } from './profile_sessions';
import { type ProfileChoice, ProfileSheet } from './profile_sheet';

/**
 * Offers the other profiles of the device, and does what the person chooses: `const openProfileSheet =
 * useOpenProfileSheet(app)`. A gate device has no profiles: nothing opens.
 */
export function useOpenProfileSheet(app: AppState): () => void {
  const navigator = useNavigator();
  const snack = useSnack();
  const shown = useShown();
  const { ProfilesScreen } = useDestinations();
  const { run } = useAction(snack.error);

  const open = async () => {
    if (!app.profiles.available) return;
    const sessions = await profileSessions(app);
    // Without this test, a slow reading of the sessions could open the sheet for a component that
    // is no longer there.
    if (!shown()) return;
    const choice = await navigator.sheet<ProfileChoice>(<ProfileSheet app={app} sessions={sessions} />);
    if (!choice || !shown()) return;
    // The two words are tested first, which leaves an AppProfile with its `id` for the last
    // branch.
    if (choice === 'add') await app.profiles.beginAdd();
    else if (choice === 'manage') await navigator.push(<ProfilesScreen app={app} />);
    else await app.profiles.switchProfile(choice.id);
  };
  return () => void run(open);
}
