/*
 * Gathers what concerns the profiles kept on this device: the way to their list, the addition of
 * another school, and two switches. Everything is read from `app.profiles` at render and written
 * back to it directly, so the section holds no copy that could differ. Adding a school goes
 * through `useAction`, which shows a failure as a snack and supplies `busy`.
 */
import AddCircleOutlined from '@mui/icons-material/AddCircleOutlined';
import BadgeOutlined from '@mui/icons-material/BadgeOutlined';
import Group from '@mui/icons-material/Group';
import ListAlt from '@mui/icons-material/ListAlt';
import { useDestinations } from '../../destinations';
import { SwitchRow } from '../../kit/fields/switch_row';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator, useRootNavigator } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { MOST_PROFILES } from '../../state/profiles';
import { Sec, SetCard, SetIcon, SetRow } from './set_card';
import { profilesRow } from './settings_texts';

export function ProfilesSection({ app }: { app: AppState }) {
  const { profiles } = app;
  const { ProfilesScreen } = useDestinations();
  const navigator = useNavigator();
  const root = useRootNavigator();
  const snack = useSnack();
  const { busy, run } = useAction(snack.error);
  // Serves twice: for the words of the first row, and for hiding the addition once the limit is
  // reached.
  const kept = profiles.list.length;

  /** The root view then shows the addition: nothing may stay over it. */
  const addProfile = () =>
    void run(
      () => profiles.beginAdd(),
      () => root.popUntilFirst(),
    );

  // With `MOST_PROFILES` profiles kept, the row for adding is gone rather than disabled. Below
  // that number it stays, but `onTap` is false while an addition is starting, so that a second
  // touch can't begin another.
  return (
    <>
      <Sec>PROFILS</Sec>
      <SetCard>
        <SetRow
          icon={Group}
          {...profilesRow(kept)}
          data-testid="open-profiles"
          onTap={() => void navigator.push(<ProfilesScreen app={app} />)}
        />
        {kept < MOST_PROFILES && (
          <SetRow
            icon={AddCircleOutlined}
            title="Connecter un autre établissement"
            subtitle="QR code ou code de l’établissement"
            data-testid="settings-add-school"
            onTap={!busy && addProfile}
          />
        )}
        <SwitchRow
          start={<SetIcon icon={ListAlt} />}
          title="Choisir le profil à chaque ouverture"
          subtitle="Quand l’appareil garde plusieurs profils. Sinon, le dernier profil utilisé s’ouvre directement."
          data-testid="setting-ask-profile"
          on={profiles.askAtLaunch}
          onChange={(ask) => {
            // A plain assignment, with no request to the school and so no busy state or failure to
            // show. The banner's switch works the same way.
            profiles.askAtLaunch = ask;
          }}
        />
        <SwitchRow
          start={<SetIcon icon={BadgeOutlined} />}
          title="Toujours afficher le bandeau du profil"
          subtitle="Nom, rôle et « Changer » sous l’en-tête. Sinon, seulement après un changement de profil."
          data-testid="setting-profile-banner"
          on={profiles.bannerPermanent}
          onChange={(permanent) => {
            profiles.bannerPermanent = permanent;
          }}
        />
      </SetCard>
    </>
  );
}
