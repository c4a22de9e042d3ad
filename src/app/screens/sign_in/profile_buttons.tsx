/*
 * Offers one button at most under the sign-in form: to give up adding a profile, or to go to the
 * profiles kept on this device.
 */
import SwitchAccount from '@mui/icons-material/SwitchAccountOutlined';
import Button from '@mui/material/Button';
import { useDestinations } from '../../destinations';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';

/** The way to the other accounts of this device. */
export function ProfileButtons({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const snack = useSnack();
  const { ProfilesScreen } = useDestinations();
  const { profiles } = app;
  // Tested first, so that an addition under way can be cancelled whatever the list holds.
  if (profiles.adding) {
    return (
      <Button
        data-testid="login-cancel-add"
        onClick={() => void profiles.cancelAdd().catch(snack.error)}
        sx={{ alignSelf: 'center' }}
      >
        Annuler l’ajout du profil
      </Button>
    );
  }
  // `every` is true of an empty list, so the button is missing there too, as when the active
  // profile is the only one.
  if (!profiles.available || profiles.list.every(({ id }) => id === profiles.activeId)) return null;
  return (
    <Button
      startIcon={<SwitchAccount />}
      data-testid="login-switch-profile"
      onClick={() => void navigator.push(<ProfilesScreen app={app} />)}
      sx={{ alignSelf: 'center' }}
    >
      Utiliser un autre profil de cet appareil
    </Button>
  );
}
