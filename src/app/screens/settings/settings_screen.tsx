/*
 * Builds the settings page out of sections whose presence depends on the account and the device.
 * Profiles need a configured device, and notifications, security, help and sign-out need a
 * signed-in person, while the look, the guide and the technical page are there for everybody. The
 * page watches the app state and passes it down, so a change made in a section or on a page above
 * shows here. Signing out and erasing run as actions that lock their control while they work and
 * report a failure in a message.
 */
import DarkModeOutlined from '@mui/icons-material/DarkModeOutlined';
import InfoOutlined from '@mui/icons-material/InfoOutlined';
import LightModeOutlined from '@mui/icons-material/LightModeOutlined';
import Logout from '@mui/icons-material/Logout';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { modeLabel } from '../../../core/rules/app_mode';
import { Callout } from '../../kit/notices';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { useNavigator, usePage } from '../../navigation/navigator';
import { WelcomePage } from '../../shared/welcome/welcome_page';
import type { AppState } from '../../state/app_state';
import { dayNight, PK, PRIMARY } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import { VERSION } from '../../version';
import { ApparenceScreen } from './apparence_screen';
import { GuideSection } from './guide_section';
import { HelpSection } from './help_section';
import { HiddenWord } from './hidden_word';
import { ProfilesSection } from './profiles_section';
import { PushDeviceRow } from './push_device_row';
import { SecuritySection } from './security_section';
import { Sec, SetCard, SetRow } from './set_card';
import { apparenceLabel, pendingText, signOutRow } from './settings_texts';
import { TechnicalInfoScreen } from './technical_info_screen';
import { mayWipeDevice, useWipeDevice } from './wipe_device';

/** Everything that a person decides about this device. Each choice takes effect at once. */
export function SettingsScreen({ app }: { app: AppState }) {
  // Reading through useObservable draws the page again when the app announces a change. Sections
  // without a subscription of their own, such as SecuritySection, are refreshed along with it.
  const { appearance, configured, outbox, profiles, notifications, signedIn, tenant, welcome } =
    useObservable(app);
  // When nothing lies beneath this page, onBack receives false instead of a function.
  const page = usePage();
  const navigator = useNavigator();
  // No outbox counts as nothing waiting, and the notice is then left out. The erasure dialog reads
  // another counter, pendingOnDevice, so the two numbers need not agree.
  const waiting = outbox?.pendingCount ?? 0;
  return (
    <WelcomePage
      title="Réglages"
      subtitle={welcome.knownSchoolName ?? tenant ?? undefined}
      onBack={page.canGoBack && (() => void page.back())}
      maxWidth={640}
      padding="0 16px calc(16px + env(safe-area-inset-bottom))"
    >
      {profiles.available && configured && <ProfilesSection app={app} />}
      {signedIn && notifications.push.visible && (
        <>
          <Sec>NOTIFICATIONS</Sec>
          <SetCard>
            <PushDeviceRow app={app} />
          </SetCard>
        </>
      )}
      <Sec>AFFICHAGE</Sec>
      <SetCard>
        <SetRow
          icon={DayOrNight}
          title="Apparence"
          subtitle={apparenceLabel(appearance.look, appearance.darkAtNight)}
          data-testid="open-apparence"
          onTap={() => void navigator.push(<ApparenceScreen app={app} />)}
        />
      </SetCard>
      {signedIn && <HiddenWord app={app} />}
      {signedIn && <SecuritySection app={app} />}
      <GuideSection app={app} />
      {signedIn && <HelpSection app={app} />}
      {waiting > 0 && (
        <Callout kind="surveiller" data-testid="settings-pending">
          {pendingText(waiting)}
        </Callout>
      )}
      {signedIn && <SignOut app={app} />}
      {mayWipeDevice(app) && <WipeLink app={app} />}
      <SetRow
        plain
        icon={InfoOutlined}
        title="Informations techniques"
        subtitle={`${VERSION} · pour l’assistance`}
        data-testid="open-technical-info"
        onTap={() => void navigator.push(<TechnicalInfoScreen app={app} />)}
      />
    </WelcomePage>
  );
}

/** The moon by night, the sun by day: both are there, because the page changes its look without drawing again. */
function DayOrNight() {
  // The order matters: Sky colours the first svg for the day and the last one for the night.
  return (
    <Sky>
      <LightModeOutlined />
      <DarkModeOutlined />
    </Sky>
  );
}

/** The root view then shows the sign-in, and closes every page over it. */
function SignOut({ app }: { app: AppState }) {
  const { academy, api, mode, userName } = app;
  const snack = useSnack();
  // A failed sign-out goes to the message bar. While one is running, onTap becomes false, which
  // disables the row and keeps a second tap from starting another.
  const { busy, run } = useAction(snack.error);
  // A device token changes the words of the row: the title then says that the device stays
  // registered, and the subtitle drops the remark about the identifier.
  const gateDevice = Boolean(api?.deviceToken);
  return (
    <SetCard>
      <SetRow
        danger
        icon={Logout}
        {...signOutRow({ userName, role: mode && modeLabel(mode, academy), gateDevice })}
        data-testid="settings-logout"
        onTap={!busy && (() => void run(() => app.session.logout()))}
      />
    </SetCard>
  );
}

/**
 * Has no condition of its own: the page draws it only if mayWipeDevice agrees. The question, the
 * erasure and the messages are left to useWipeDevice, shared with the technical page.
 */
function WipeLink({ app }: { app: AppState }) {
  const { busy, confirmWipeDevice } = useWipeDevice(app);
  return (
    <Button
      data-testid="settings-wipe"
      disabled={busy}
      onClick={() => void confirmWipeDevice()}
      sx={{ alignSelf: 'flex-start', color: PK.text2, textDecoration: 'underline' }}
    >
      Effacer les données de cet appareil
    </Button>
  );
}

/**
 * Both icons lie in the same grid cell, and the one out of season is transparent. The colour set
 * on each svg wins over the one inherited from the icon's tile.
 */
const Sky = styled('span')({
  display: 'grid',
  '& > svg': { gridArea: '1 / 1' },
  '& > svg:first-of-type': { color: dayNight(PRIMARY, 'transparent') },
  '& > svg:last-of-type': { color: dayNight('transparent', PRIMARY) },
});
