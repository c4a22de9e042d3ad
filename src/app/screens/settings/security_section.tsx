/*
 * Draws the security group of the settings: a row for changing the password and, when the device
 * qualifies, a row for the quick unlock code. A tap pushes the matching page over the settings and
 * hands it the same app state. The section takes no subscription of its own, so it relies on its
 * parent to draw it again when the state changes.
 */
import LockOutlined from '@mui/icons-material/LockOutlined';
import PinOutlined from '@mui/icons-material/PinOutlined';
import { useDestinations } from '../../destinations';
import { useNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { Sec, SetCard, SetRow } from './set_card';

/** What opens the account on this device. */
export function SecuritySection({ app }: { app: AppState }) {
  // The code row needs both an offer and an active profile; with a null id React draws nothing
  // there.
  const { profiles, quickUnlock } = app;
  const { ChangePasswordScreen, QuickUnlockScreen } = useDestinations();
  const navigator = useNavigator();
  return (
    <>
      <Sec>SÉCURITÉ</Sec>
      <SetCard>
        <SetRow
          icon={LockOutlined}
          title="Changer mon mot de passe"
          subtitle="Vos autres appareils seront déconnectés"
          data-testid="open-change-password"
          onTap={() => void navigator.push(<ChangePasswordScreen app={app} />)}
        />
        {quickUnlock.offered && profiles.activeId && (
          <SetRow
            icon={PinOutlined}
            title="Code de déverrouillage"
            subtitle={
              quickUnlock.enrolled
                ? 'Activé sur ce téléphone'
                : 'Ouvrir l’application avec 6 chiffres au lieu du mot de passe'
            }
            data-testid="open-quick-unlock"
            onTap={() => void navigator.push(<QuickUnlockScreen app={app} />)}
          />
        )}
      </SetCard>
    </>
  );
}
