/*
 * Fills the shared home header with a bell and an avatar for the parent space. The bell leaves the
 * decision to its caller through `onNotifications`, while the avatar pushes the settings itself.
 * The settings screen comes from `useDestinations` rather than an import, and a person without a
 * name is passed to `initials` as empty text.
 */
import { useDestinations } from '../../../destinations';
import { initials } from '../../../format/texts';
import { Bell } from '../../../kit/bell';
import { HomeHeader } from '../../../kit/home/home_header';
import { HeaderAvatar } from '../../../kit/profiles/header_avatar';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PRIMARY } from '../../../theme/palette';

interface ParentHeaderProps {
  app: AppState;
  unreadNotifications: number;
  onNotifications: () => void;
}

/** The top of the home on a phone: the establishment, the notifications and the signed-in person. */
export function ParentHeader({ app, unreadNotifications, onNotifications }: ParentHeaderProps) {
  const navigator = useNavigator();
  const { SettingsScreen } = useDestinations();
  return (
    <HomeHeader app={app} label="Espace Parent">
      <Bell unread={unreadNotifications} onTap={onNotifications} />
      <HeaderAvatar
        app={app}
        initials={initials(app.userName ?? '')}
        color={PRIMARY}
        onTap={() => void navigator.push(<SettingsScreen app={app} />)}
      />
    </HomeHeader>
  );
}
